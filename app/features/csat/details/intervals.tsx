import { OptionSheet } from '@/components/sheets/OptionSheet';
import { useAtTime } from '@/components/useClock';
import { getText } from '@/core/texts';
import { getDays } from '@/core/utils/dates';
import { useDispatch, useFields } from '@/state/hooks';
import { CSATTimeRanges, getDateRanges, getDateTitle, getTimeTitle } from '../filters';
import { resetSubFilters, setSelectedDateFilter, setSelectedTimeFilter } from '../state';

export const SelectDateInterval = () => {
  const dispatch = useDispatch();
  const { selectedDateRange } = useFields('cSatState', 'selectedDateRange');
  // The ranges move on with the day.
  useAtTime(getDays);
  return (
    <OptionSheet
      title={getText('selectDates')}
      flexValue={2.5}
      entries={getDateRanges()}
      getLabel={({ title }) => title}
      getHint={({ dates }) => dates}
      isChosen={({ title }) => title === getDateTitle(selectedDateRange)}
      onChoose={({ dates, ...range }) => {
        dispatch(setSelectedDateFilter(range));
        dispatch(resetSubFilters());
      }}
    />
  );
};

export const SelectTimeInterval = () => {
  const dispatch = useDispatch();
  const { selectedTimeRange } = useFields('cSatState', 'selectedTimeRange');
  return (
    <OptionSheet
      title={getText('selectHours')}
      flexValue={2.5}
      entries={CSATTimeRanges}
      getLabel={({ title }) => title}
      isChosen={({ title }) => title === getTimeTitle(selectedTimeRange)}
      onChoose={(range) => {
        dispatch(resetSubFilters());
        dispatch(setSelectedTimeFilter(range));
      }}
    />
  );
};
