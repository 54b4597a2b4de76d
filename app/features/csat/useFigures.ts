import type { AppAction } from '@/core/store';
import { useAppState, useFields } from '@/state/hooks';
import { type Requested, useRequest } from '@/state/useRequest';
import {
  type Dates,
  getSelectedDatesFilter,
  getSelectedStore,
  getSelectedTime,
  type Times,
} from './filters';
import { type Answers, getCsatStore } from './state';

type Fetch = (body: { storeId: string }, dates: Dates, times: Times) => AppAction;

/**
 * Figures of the dashboard, for the store, the dates and the hours that are chosen now; those that
 * are narrowed further name what to.
 *
 *   const table = useFigures('bottomStoresData', (...about) => fetchBottomRatedStores(code, ...about), [code]);
 */
export const useFigures = <Field extends keyof Answers>(
  field: Field,
  /** False while another request must finish first. */
  fetch: Fetch | false,
  narrowedTo: readonly unknown[] = [],
): Requested<Answers[Field]> => {
  const { selectedDateRange, selectedTimeRange } = useFields(
    'cSatState',
    'selectedDateRange',
    'selectedTimeRange',
  );
  // The store in the header.
  const storeId = useAppState((state) => getSelectedStore(getCsatStore(state)));
  const getDates = () => getSelectedDatesFilter(selectedDateRange);
  return useRequest(
    'cSatState',
    field,
    storeId !== '' &&
      fetch &&
      (() => fetch({ storeId }, getDates(), getSelectedTime(selectedTimeRange, selectedDateRange))),
    [storeId, getDates(), selectedTimeRange.title, ...narrowedTo],
    // Selecting the same range again reloads the figures.
    { again: [selectedDateRange, selectedTimeRange] },
  );
};
