import { Image, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { CountdownTimer } from '@/components/charts/CountdownTimer';
import { CCheckbox } from '@/components/inputs/CCheckbox';
import { SelectionPressBar } from '@/components/inputs/SelectionPressBar';
import { LabelledValue } from '@/components/requests/LabelledValue';
import { clickIdentifiers, feature, recordClick, recordUserInteraction } from '@/core/analytics';
import { getCurrentRouteName, NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { convertTohrMinFormat, wp } from '@/core/utils';
import { formattedDateTime, getSecond } from '@/core/utils/dates';
import { getChannelLogo } from '../forms/channelLogo';
import type { ChannelAction, OloRequest } from '../records';
import type { ExtendedChannel } from './extension';

interface Props {
  request: OloRequest;
  action: ChannelAction;
  extended?: ExtendedChannel;
  onChange: (change: ExtendedChannel) => void;
}

const MINUTE = 60_000;
const clock = (time?: number | null) => formattedDateTime(time, 'hh:mm A');

/** A channel that is off: how its time stands, and how much longer it is to stay so. */
export const ExtendOloCard = ({ request, action, extended = {}, onChange }: Props) => {
  const { submissionTimeStamp, approvalTimeStamp } = request;
  const { type, channel, stopFor, actionTimeStamp } = action;
  const { isSelected = false, newStopFor } = extended;
  const approvedAt = approvalTimeStamp ?? actionTimeStamp;
  const extension = `${newStopFor ? convertTohrMinFormat(newStopFor) : '00'} ${getText('mins')}`;

  const tick = () => {
    const { checkbox } = clickIdentifiers;
    recordUserInteraction(getCurrentRouteName(), checkbox, String(!isSelected), feature.olo);
    onChange({ isSelected: !isSelected });
  };
  const chooseDuration = () => {
    recordClick(extension, feature.olo);
    navigate(NAVIGATION.DURATION_SELECTION_SCREEN, {
      chosen: newStopFor ?? stopFor,
      onChoose: (minutes) => onChange({ newStopFor: minutes }),
    });
  };

  const facts = [
    [getText('requestedAt'), clock(submissionTimeStamp)],
    [getText('durationFor'), `${stopFor} ${getText('mins')}`],
    [getText('approvedAt'), clock(approvedAt)],
    [getText('goesLive'), clock(approvedAt + stopFor * MINUTE)],
  ];
  return (
    <Card testID="extendOloCard" style={styles.card}>
      <View style={styles.row}>
        <Image source={getChannelLogo(type)} resizeMode="contain" style={styles.logo} />
        <CText look="subtitle" textMessage={channel} numberOfLines={1} style={styles.wide} />
        <CCheckbox isCheck={isSelected} onCheckboxPress={tick} />
      </View>
      <View style={styles.facts}>
        {facts.map(([label, value]) => (
          <LabelledValue key={label} small label={label} value={value} style={styles.fact} />
        ))}
      </View>
      <View style={styles.row}>
        <CountdownTimer
          ContainerSize={Math.max(wp(20), 84)}
          StrokeWidth={5}
          seconds={getSecond(stopFor)}
          dateTime={actionTimeStamp}
        />
        <SelectionPressBar
          testID="extendDuration"
          componentTitle={getText('extendDuration')}
          value={extension}
          action={chooseDuration}
          containerStyle={styles.wide}
        />
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 14, padding: 14 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  logo: { width: 28, height: 28 },
  wide: { flex: 1 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 10 },
  fact: { width: '50%' },
});
