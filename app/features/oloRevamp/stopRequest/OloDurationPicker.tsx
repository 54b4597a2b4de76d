import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors, fonts, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { useAppState, useDispatch } from '@/state/hooks';
import { setNewOloStopDurationInMins } from '../state';
import { getFormattedTime, SHORTEST, step } from './duration';
import { OloNewTimerModal } from './OloNewTimerModal';

/** How long the channels stay off: in steps, or to the minute by the wheels behind the time. */
export const OloDurationPicker = () => {
  const dispatch = useDispatch();
  const duration = useAppState((state) => state.oloRevampState.oloStopDurationInMins);
  const [areWheelsShown, showWheels] = useState(false);
  const set = (minutes: number) => dispatch(setNewOloStopDurationInMins(minutes));

  useEffect(() => {
    dispatch(setNewOloStopDurationInMins(SHORTEST));
  }, [dispatch]);

  const renderStep = (direction: 1 | -1) => {
    const name = direction > 0 ? 'timerPlus' : 'timerMinus';
    const next = step(duration, direction);
    return (
      <Touchable
        testID={`${name}Btn`}
        aria-label={direction > 0 ? '+' : '-'}
        disabled={next === duration}
        onPress={() => set(next)}
        hitSlop={4}
        style={next === duration && styles.atEnd}
      >
        <Image source={Images.olo_revamp[name]} style={styles.step} />
      </Touchable>
    );
  };

  return (
    <View>
      <CText textMessage={getText('resumeChannelAfter')} numberOfLines={1} style={styles.title} />
      <View style={styles.row}>
        {renderStep(-1)}
        <Touchable testID="timerBtn" onPress={() => showWheels(true)} style={styles.time}>
          <CText
            testID="timerText"
            textMessage={getFormattedTime(duration)}
            numberOfLines={1}
            style={styles.timeText}
          />
        </Touchable>
        {renderStep(1)}
      </View>
      <OloNewTimerModal
        visible={areWheelsShown}
        durationInMins={duration}
        onClose={() => showWheels(false)}
        onConfirm={(minutes) => {
          set(minutes);
          showWheels(false);
        }}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  title: {
    marginBottom: 4,
    color: colors.suvaGrey,
    fontSize: fonts.sizes.vsmall,
    fontFamily: fonts.families.interMedium,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: fontScaling(50) },
  step: { width: 36, height: 36 },
  atEnd: { opacity: 0.4 },
  time: { justifyContent: 'center', minHeight: 44 },
  timeText: {
    // Wide enough for every time: the buttons stay under the thumb.
    minWidth: fontScaling(116),
    textAlign: 'center',
    borderBottomWidth: 1.5,
    borderColor: colors.moonMist,
    color: colors.black,
    fontSize: fontScaling(18),
    fontFamily: fonts.families2.bold,
  },
});
