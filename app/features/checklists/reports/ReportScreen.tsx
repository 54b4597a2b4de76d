/*
 * Lists the results of the checklists for a chosen day. The day lives in ChecklistState as
 * reportListDate, so the calendar, the request and the trend screen share it: choosing a day
 * dispatches a timestamp, from which the next render derives `date` and the request. ReportSheet
 * puts the same list into a sheet with a heading and sets the day to the current one when it
 * opens.
 */
import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { DateButton } from '@/components/dates/DateButton';
import { Sheet } from '@/components/sheets/Sheet';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate, navigateBack, useParams } from '@/core/navigation';
import { getStoreID } from '@/core/session';
import { getText } from '@/core/texts';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { Calendar } from '../Calendar';
import { Header } from '../Header';
import type { ReportRow } from '../records';
import { searchChecklists } from '../reportRules';
import { DAY } from '../rules';
import { fetchReportlist, ReportListDate, setWeekDate, useStoreIds } from '../state';
import { CardView, storeLine } from './CardView';
import { ReportRows } from './ReportRows';
import { useToday } from './useToday';

interface Props {
  /** Replaces the current store during a visit. */
  visitedStore?: string;
}

/** The results of all checklists on a day. A tap opens the trend. */
export const ReportScreen = ({ visitedStore }: Props) => {
  const dispatch = useDispatch();
  const { reportListDate } = useFields('ChecklistState', 'reportListDate');
  // Decides about the ring on the cards: only "all stores" without a visited store shows a
  // completion rate. Otherwise `percent` stays undefined and CardView draws an arrow.
  const store = useAppState(getStoreID);
  const storeIds = useStoreIds(visitedStore);
  const [isChoosingDay, setChoosingDay] = useState(false);
  const day = dayjs(reportListDate);
  const date = day.format(DAY);
  // Without store ids the callback returns false and fetches nothing. The day and each single id
  // are also passed as the values on which the request depends.
  const request = useRequest(
    'ChecklistState',
    'reportList',
    () => storeIds.length > 0 && fetchReportlist(date, storeIds),
    [date, ...storeIds],
  );
  // A single store has no average.
  const hasRate = !visitedStore && store === AppConstants.ALLSTORES;

  // Compared with `date` as text. If they are equal, the button says "today", otherwise it shows a
  // day such as "05-Mar".
  const today = useToday();

  const open = (item: ReportRow) => {
    // The trend ends at reportListDate and its cards show the figures of weekDate. Setting both to
    // the same day opens it on the latest entry. This comes before navigating, so that the new
    // screen doesn't start with an older weekDate.
    dispatch(setWeekDate(reportListDate));
    navigate(NAVIGATION.TRENDCHART, { item, visitedStore });
  };
  const chooseDay = (chosen: Date) => {
    setChoosingDay(false);
    dispatch(ReportListDate(chosen.getTime()));
  };

  return (
    <>
      <ReportRows
        request={request}
        rows={request.data.list}
        search={searchChecklists}
        renderRow={(row) => (
          <CardView
            hasBadge
            title={row.checklistName}
            lines={[
              storeLine(row.storeId),
              row.lastFilledDate && `${getText('last_filled')}${row.lastFilledDate}`,
              row.storeAddress,
            ]}
            percent={hasRate ? (row.completionRate ?? 0) : undefined}
            measure={getText('completion')}
            onPress={() => open(row)}
          />
        )}
      >
        <DateButton
          testID="dateView"
          days={date === today ? getText('today') : day.format('DD-MMM')}
          onPress={() => setChoosingDay(true)}
        />
      </ReportRows>
      {isChoosingDay ? (
        <Calendar start={day.toDate()} onClose={() => setChoosingDay(false)} onChange={chooseDay} />
      ) : null}
    </>
  );
};

/** The same as a separate screen, for people who fill no checklists. */
export const ReportSheet = () => {
  const { visitedStore } = useParams('CHECKLISTREPORTS');
  const store = useAppState(getStoreID);
  const dispatch = useDispatch();
  // The day of the last visit may be over.
  useEffect(() => {
    // Runs after the first render, which still uses the day left in the state. The dispatch then
    // renders the list again for the current day.
    dispatch(ReportListDate(Date.now()));
  }, [dispatch]);
  return (
    <Sheet flexValue={0.15} onClose={navigateBack}>
      <Header title={getText('reports')} locationCode={visitedStore ?? store} />
      <ReportScreen visitedStore={visitedStore} />
    </Sheet>
  );
};
