/*
 * Returns today as text and moves reports that ended on the last known today to the new one, on
 * focus or when the day changes in focus.
 */
import { useFocusEffect } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useCallback, useRef } from 'react';
import { useAtTime } from '@/components/useClock';
import { getStore } from '@/core/store';
import { DAY, getToday } from '../rules';
import { ReportListDate, setWeekDate } from '../state';

/** Today. If the reports end today, they follow the day after midnight. */
export const useToday = () => {
  const today = useAtTime(getToday);
  const lastToday = useRef(today);
  useFocusEffect(
    useCallback(() => {
      // Read from the store when the effect runs, so the callback depends on today alone.
      const { getState, dispatch } = getStore();
      const { reportListDate, weekDate } = getState().ChecklistState;
      const last = dayjs(reportListDate);
      // With 01-03 remembered and 02-03 now, an end of 01-03 moves, while an end of 20-02 stays.
      if (lastToday.current !== today && last.format(DAY) === lastToday.current) {
        dispatch(ReportListDate(Date.now()));
        // An earlier day stays selected.
        if (!last.isSame(weekDate, 'day')) dispatch(setWeekDate(weekDate));
      }
      lastToday.current = today;
    }, [today]),
  );
  return today;
};
