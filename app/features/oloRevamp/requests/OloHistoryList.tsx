/*
 * Draws each history event as a row with its time, a dot on a line and a text, in the order of the
 * list it is given. Events that record the placing of a premature closure yield no row. An empty
 * list draws nothing.
 */
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { OLO_HISTORY_STATUS } from '@/core/constants';
import { colors } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { formattedDateTime } from '@/core/utils/dates';
import type { HistoryEvent } from '../records';
import { getOloHistoryStatusText } from '../status';

/** The timeline of a request. */
export const OloHistoryList = ({ historyList }: { historyList: HistoryEvent[] }) =>
  historyList.map((event, index) =>
    event.oloHistoryEventType === OLO_HISTORY_STATUS.REQUEST_PREMATURE_CLOSURE_PLACED ? null : (
      <View key={index} testID="historyEvent" style={styles.row}>
        <CText
          look="label"
          textMessage={formattedDateTime(event.time, 'h.mmA')}
          style={styles.time}
        />
        <View style={styles.line}>
          <View style={styles.dot} />
          {index < historyList.length - 1 ? <View style={styles.dashes} /> : null}
        </View>
        <CText look="body" textMessage={getOloHistoryStatusText(event)} style={styles.text} />
      </View>
    ),
  );

/**
 * Rows stretch their children, so the line column grows as tall as the text, and the dashes fill
 * what is left below the dot. The bottom padding belongs to the text for this reason: as a margin
 * between rows it would interrupt the line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, marginTop: 2 },
  time: { minWidth: 65 },
  line: { alignItems: 'center', width: 16 },
  dot: { width: 16, height: 16, borderRadius: 8, backgroundColor: colors.dividerColor },
  dashes: {
    flex: 1,
    width: 0,
    borderLeftWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.grayFour,
  },
  text: { flex: 1, paddingBottom: 16, lineHeight: fontScaling(20) },
});
