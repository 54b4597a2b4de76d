/*
 * Shows the date sheet of the request list with the dates from the store and writes the applied
 * dates back as the list's filter.
 */
import { DateSheet } from '@/components/dates/DateSheet';
import { AppConstants } from '@/core/constants';
import { useDispatch, useFields } from '@/state/hooks';
import { setFilterByDateAction } from '../state';

export const ReportCalender = () => {
  const dispatch = useDispatch();
  const { selectedDates } = useFields('OLOReportsState', 'selectedDates');
  return (
    <DateSheet
      dates={selectedDates}
      onApply={(dates) => dispatch(setFilterByDateAction(dates))}
      feature={AppConstants.INV_CHANNEL_OLO}
    />
  );
};
