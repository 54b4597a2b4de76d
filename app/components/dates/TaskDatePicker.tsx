import dayjs from 'dayjs';
import { DayPanel } from '@/components/dates/DayPanel';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { useAtTime } from '@/components/useClock';
import { navigateBack, useParams } from '@/core/navigation';
import { getDays } from '@/core/utils/dates';

/** The hour at which the figures of the previous day are complete. */
const COMPLETE_BY = 10;

const getLimits = (isForTask: boolean) => {
  const now = dayjs();
  if (isForTask) return { minDate: now.toDate(), maxDate: now.add(1, 'year').toDate() };
  return { maxDate: now.subtract(now.hour() < COMPLETE_BY ? 1 : 0, 'day').toDate() };
};

/** Selects a day: a future one for tasks, otherwise a past one. */
export const TaskDatePicker = () => {
  const { from = 'task', value, onChange } = useParams('TaskDatePicker');
  // When the day changes, so do the limits.
  useAtTime(getDays);
  const limits = getLimits(from === 'task');

  const apply = (day: Date) => {
    onChange?.(day);
    navigateBack();
  };

  return (
    <ScreenContainerHOC flexValue={0.6} isControlledNavigation onClosePress={navigateBack}>
      <DayPanel {...limits} start={value ?? limits.minDate ?? limits.maxDate} onApply={apply} />
    </ScreenContainerHOC>
  );
};
