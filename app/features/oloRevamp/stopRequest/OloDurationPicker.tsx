import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { DurationSteps } from '@/components/dates/DurationSteps';
import { getFormattedTime } from '@/components/dates/duration';
import { Touchable } from '@/components/Touchable';
import { AppConstants } from '@/core/constants';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { type Draft, useField } from '@/state/drafts';
import { DurationWheels } from './DurationWheels';
import type { StopForm } from './stopRequest';

export const LIMITS = {
  shortest: AppConstants.OLO_CREATE_REQ_MIN_DURATION,
  longest: AppConstants.OLO_CREATE_REQ_MAX_DURATION,
  step: AppConstants.OLO_CREATE_REQ_MIN_MINS_TO_ADD,
};
const TITLE = getText('resumeChannelAfter');

/**
 * How long the channels stay off, in steps. A tap on the time opens wheels for single minutes.
 */
export const OloDurationPicker = ({ draft }: { draft: Draft<StopForm> }) => {
  const [minutes, setMinutes] = useField(draft, 'oloStopDurationInMins');
  const [areWheelsShown, showWheels] = useState(false);

  return (
    <View>
      <CText look="label" textMessage={TITLE} numberOfLines={1} style={styles.title} />
      <DurationSteps minutes={minutes} limits={LIMITS} onChange={setMinutes}>
        <Touchable testID="timerBtn" onPress={() => showWheels(true)} style={styles.time}>
          <CText
            look="title"
            testID="timerText"
            textMessage={getFormattedTime(minutes)}
            numberOfLines={1}
            style={styles.timeText}
          />
        </Touchable>
      </DurationSteps>
      <DurationWheels
        visible={areWheelsShown}
        title={TITLE}
        minutes={minutes}
        limits={LIMITS}
        onClose={() => showWheels(false)}
        onConfirm={(chosen) => {
          setMinutes(chosen);
          showWheels(false);
        }}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  title: { marginBottom: 4 },
  time: { justifyContent: 'center', minHeight: 44 },
  timeText: {
    // Fixed width, so that the buttons don't move.
    minWidth: fontScaling(116),
    textAlign: 'center',
    borderBottomWidth: 1.5,
    borderColor: colors.moonMist,
  },
});
