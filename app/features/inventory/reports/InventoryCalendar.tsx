import { DateSheet } from '@/components/dates/DateSheet';
import { feature } from '@/core/analytics';
import { useDispatch, useFields } from '@/state/hooks';
import { setInventoryReportDate } from '../state';

export const InventoryCalendar = () => {
  const dispatch = useDispatch();
  const { calendarSelectedDates } = useFields('InventoryReportState', 'calendarSelectedDates');
  return (
    <DateSheet
      dates={calendarSelectedDates}
      onApply={(dates) => dispatch(setInventoryReportDate(dates))}
      feature={feature.inventory}
    />
  );
};
