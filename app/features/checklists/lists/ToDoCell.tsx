import { memo, useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { CountdownTimer } from '@/components/charts/CountdownTimer';
import { useAtTime } from '@/components/useClock';
import { getText } from '@/core/texts';
import { looks, readable } from '@/core/theme';
import { getRemainingSeconds, getSecond } from '@/core/utils/dates';
import type { ToDoItem } from '../records';
import { getRemainingMinutes } from '../rules';
import { Badge } from './Badge';
import {
  getStatus,
  isCheckListPartiallySaved,
  isChecklistFilledMultipleTimes,
  isDisplayButton,
  showTimer,
} from './card';
import { SyncNote } from './SyncNote';
import { useEvening, useSending } from './syncing';

interface Props {
  item: ToDoItem;
  /** The selected store, or "All Stores". */
  store: string;
  /** `date`: continues yesterday's. */
  onPress: (item: ToDoItem, date?: string) => void;
  isOpening: boolean;
  isDisabled: boolean;
}

/** The time until a checklist starts or has to be submitted. */
const TimeLeft = ({ item }: { item: ToDoItem }) => {
  const caption = useAtTime(() => showTimer(item)?.caption ?? '');
  // Memoised, because new values restart the countdown.
  const time = useMemo(() => {
    const timer = showTimer(item);
    if (timer?.caption !== caption) return null;
    const remainingTime = getRemainingSeconds(timer.until);
    // In the last minute there are no whole minutes left.
    return { seconds: getSecond(getRemainingMinutes(item)) || remainingTime, remainingTime };
  }, [item, caption]);
  return time ? (
    <CountdownTimer {...time} StrokeWidth={4} ContainerSize={RING} status={caption} />
  ) : null;
};

/** A checklist with its status, the remaining time and the button that opens it. */
export const ToDoCell = memo(({ item, store, onPress, isOpening, isDisabled }: Props) => {
  const { isSending, isClosed } = useSending(item, store);
  const evening = useEvening(item, store);
  const isDue = useAtTime(() => isDisplayButton(item));
  const status = getStatus(item);
  const isBegun = isCheckListPartiallySaved(item, store);
  return (
    <Card testID="checklistCard" style={styles.card}>
      <View style={styles.row}>
        <Badge />
        <View style={styles.texts}>
          <CText look="subtitle" textMessage={item.checklistName} numberOfLines={2} />
          <CText
            look="hint"
            textMessage={`${getText('frequency')}${item.frequency ?? ''}${isChecklistFilledMultipleTimes(item)}`}
            numberOfLines={2}
          />
          <CText look="hint" numberOfLines={2}>
            {getText('Status_checklist')}
            <Text style={[looks.strong, { color: readable(status.color) }]}>{status.text}</Text>
          </CText>
          {isSending ? <SyncNote /> : null}
        </View>
        <TimeLeft item={item} />
      </View>
      {evening ? (
        <CButton
          isOutLined
          testID="seeEvening"
          buttonText={getText('seeEvening')}
          isDisable={isDisabled}
          onButtonClick={() => onPress(item, evening)}
          buttonStyle={styles.button}
        />
      ) : null}
      {isDue ? (
        <CButton
          testID="isFireValidBtn"
          buttonText={getText(isBegun ? 'resume' : 'start_filling')}
          loading={isOpening}
          isDisable={isClosed || isDisabled}
          onButtonClick={() => onPress(item)}
          buttonStyle={styles.button}
        />
      ) : null}
    </Card>
  );
});

const RING = 84;

const styles = StyleSheet.create({
  card: { gap: 12, marginTop: 14, padding: 14 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
  button: { height: 44 },
});
