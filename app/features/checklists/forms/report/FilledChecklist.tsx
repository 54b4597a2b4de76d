import dayjs from 'dayjs';
import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Header } from '@/components/headers/Header';
import { Answer } from '@/components/lists/Answer';
import { EmptyCheckListView } from '@/components/lists/EmptyCheckListView';
import { Touchable } from '@/components/Touchable';
import { getStoreID } from '@/core/session';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { useDispatch, useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import type { ChecklistDocument } from '../../records';
import { DAY } from '../../rules';
import { fetchFilledChecklistData, getStoreIds, ReportListDate, setWeekDate } from '../../state';
import { Calendar } from './Calendar';
import { WeekDateSelector } from './WeekDateSelector';

export interface FilledParams {
  storeId: string;
  headerName?: string;
  checklistType?: string;
  /** The questions show their scores. */
  isFromCompliance?: boolean;
}

interface Props extends FilledParams {
  children: (document: ChecklistDocument) => ReactNode;
}

const Empty = () => <EmptyCheckListView message={getText('checklistEmpty')} />;

/** A checklist as a store has filled it on a day, which can be changed. */
export const FilledChecklist = ({ storeId, headerName = '', checklistType, children }: Props) => {
  const dispatch = useDispatch();
  const [isCalendarOpen, setCalendarOpen] = useState(false);
  const { weekDate } = useFields('ChecklistState', 'weekDate');
  const filled = {
    checklistName: headerName,
    date: dayjs(weekDate).format(DAY),
    storeId: getStoreIds(storeId).join(','),
    checklistType,
  };
  const request = useRequest(
    'ChecklistState',
    'filledchecklistData',
    () => fetchFilledChecklistData(filled),
    Object.values(filled),
  );

  const show = (day: Date) => {
    setCalendarOpen(false);
    dispatch(ReportListDate(day.getTime()));
    dispatch(setWeekDate(day.getTime()));
  };

  return (
    <>
      <View style={styles.head}>
        <View style={styles.title}>
          <Header title={headerName} locationCode={storeId || getStoreID()} />
        </View>
        <Touchable
          testID="openCalendar"
          aria-label={getText('SelectDate')}
          onPress={() => setCalendarOpen(true)}
          style={styles.calendar}
        >
          <Image source={Images.images.calendarIcon} style={styles.icon} />
        </Touchable>
      </View>
      <WeekDateSelector />
      <Answer request={request} failure={<Empty />}>
        {(document) => (
          <View key={filled.date} style={styles.body}>
            {document && children(document)}
          </View>
        )}
      </Answer>
      {isCalendarOpen ? <Calendar onClose={() => setCalendarOpen(false)} onChange={show} /> : null}
    </>
  );
};

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  calendar: { width: 52, height: 52, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24, resizeMode: 'contain' },
  // Each day begins at its top.
  body: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
});
