import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { CountdownTimer } from '@/components/charts/CountdownTimer';
import { CCheckbox } from '@/components/inputs/CCheckbox';
import { SelectionPressBar } from '@/components/inputs/SelectionPressBar';
import { getText } from '@/core/texts';
import type { Picture } from '@/core/theme/images';
import { fontScaling, wp } from '@/core/utils';
import { formattedDateTime, getSecond } from '@/core/utils/dates';
import { LabelledValue } from './LabelledValue';

interface Props {
  icon: Picture;
  title: string;
  subtitle?: string;
  isSelected: boolean;
  onSelect: () => void;
  /** Hides the times until the entry is ticked. */
  isFolded?: boolean;
  /** In milliseconds. */
  requestedAt?: number | null;
  approvedAt: number;
  /** The start of the switch-off, if it differs from the approval. */
  startedAt?: number;
  /** The minutes of the switch-off and of its extension. */
  minutes?: number;
  extension: string;
  onChooseDuration: () => void;
  children?: ReactNode;
}

const MINUTE = 60_000;
const clock = (time?: number | null) => formattedDateTime(time, 'hh:mm A');

/** A switched-off channel or item with its remaining time and its extension. */
export const ExtendCard = (props: Props) => {
  const { icon, title, subtitle, isSelected, onSelect, isFolded = false, children } = props;
  const { requestedAt, approvedAt, startedAt = approvedAt, minutes } = props;
  const facts = [
    [getText('requestedAt'), clock(requestedAt)],
    [getText('durationFor'), `${minutes ?? '-'} ${getText('mins')}`],
    [getText('approvedAt'), clock(approvedAt)],
    [getText('goesLive'), clock(approvedAt + (minutes ?? Number.NaN) * MINUTE)],
  ];
  return (
    <Card testID="extendCard" style={styles.card}>
      <View style={styles.row}>
        <Image source={icon} resizeMode="contain" style={styles.icon} />
        <View style={styles.wide}>
          <CText look="subtitle" textMessage={title} numberOfLines={subtitle ? 2 : 1} />
          {subtitle ? <CText look="caption" textMessage={subtitle} numberOfLines={2} /> : null}
        </View>
        <CCheckbox isCheck={isSelected} onCheckboxPress={onSelect} />
      </View>
      {isFolded ? null : (
        <>
          <View style={styles.facts}>
            {facts.map(([label, value]) => (
              <LabelledValue key={label} small label={label} value={value} style={styles.fact} />
            ))}
          </View>
          {children}
          <View style={styles.row}>
            <CountdownTimer
              ContainerSize={Math.max(wp(20), 84)}
              StrokeWidth={5}
              seconds={getSecond(minutes ?? 0)}
              dateTime={startedAt}
            />
            <SelectionPressBar
              testID="extendDuration"
              componentTitle={getText('extendDuration')}
              value={props.extension}
              action={props.onChooseDuration}
              containerStyle={styles.wide}
            />
          </View>
        </>
      )}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 14, padding: 14 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: fontScaling(28), height: fontScaling(28) },
  wide: { flex: 1 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 10 },
  fact: { width: '50%' },
});
