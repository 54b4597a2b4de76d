/*
 * Draws the top of a report: title and store, a button for the calendar, the children and the
 * strip of days. The day picked in the calendar goes to reportListDate in the shared state, from
 * which WeekDateSelector builds its days. If metrics are given, the calendar offers them too, and
 * a pressed one takes effect together with the day.
 */
import dayjs from 'dayjs';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { CText } from '@/components/CText';
import { Chips } from '@/components/inputs/Chips';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { useDispatch, useFields } from '@/state/hooks';
import { Calendar } from '../../Calendar';
import { Header } from '../../Header';
import { ReportListDate } from '../../state';
import { WeekDateSelector } from './WeekDateSelector';

interface Props {
  title: string;
  locationCode?: string | null;
  /** The measured values, if there are several to choose from. */
  metrics?: { options: readonly string[]; selected: string; onSelect: (metric: string) => void };
  /** Shown between the title and the days, such as tabs. */
  children?: ReactNode;
}

/** The title of a report with the store and the selection of the day. */
export const ReportHead = ({ metrics, children, ...header }: Props) => {
  const dispatch = useDispatch();
  const { reportListDate } = useFields('ChecklistState', 'reportListDate');
  const [isOpen, setOpen] = useState(false);
  // The metric pressed in the calendar but not applied yet. It is separate from metrics.selected,
  // so that closing the calendar without a day changes nothing in the report.
  const [metric, setMetric] = useState('');

  // Starts from the metric in force, which also drops a choice left over from a calendar that was
  // closed.
  const open = () => {
    setMetric(metrics?.selected ?? '');
    setOpen(true);
  };
  // Stores the day as a timestamp in milliseconds. The metric is reported even if it is the same
  // as before, so onSelect has to cope with a repeated value.
  const apply = (day: Date) => {
    setOpen(false);
    dispatch(ReportListDate(day.getTime()));
    metrics?.onSelect(metric);
  };

  // The calendar is mounted only while it is open, so each opening takes its start from the
  // current reportListDate.
  return (
    <>
      <View style={styles.head}>
        <View style={styles.title}>
          <Header {...header} />
        </View>
        <IconButton
          testID="isToggleModal"
          name={getText(metrics ? 'Filter' : 'SelectDate')}
          icon={metrics ? Images.images.filter_icon : Images.images.calendarIcon}
          size={24}
          onPress={open}
          style={styles.calendar}
        />
      </View>
      {children}
      <WeekDateSelector />
      {isOpen ? (
        <Calendar
          testID="isFireOnChange"
          start={dayjs(reportListDate).toDate()}
          onClose={() => setOpen(false)}
          onChange={apply}
        >
          {metrics ? (
            <View style={styles.metrics}>
              <CText look="subtitle" role="heading" textMessage={getText('SelectMetrics')} />
              <Chips
                testID="filterButton"
                chips={metrics.options}
                selected={[metric]}
                onPress={setMetric}
              />
              <CText look="subtitle" role="heading" textMessage={getText('SelectDate')} />
            </View>
          ) : null}
        </Calendar>
      ) : null}
    </>
  );
};

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  calendar: { width: 52, height: 52 },
  metrics: { gap: 12, paddingHorizontal: 20 },
});
