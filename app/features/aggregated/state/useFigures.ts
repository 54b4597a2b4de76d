import { AppConstants } from '@/core/constants';
import { getLoggedInEmpId } from '@/core/session';
import type { AppAction, AppState } from '@/core/store';
import { getVisitedStore } from '@/state/employee';
import { useAppState } from '@/state/hooks';
import { type Requested, useRequest } from '@/state/useRequest';
import { type Whose, whoseOf } from '@/state/year';

type Figures<Name extends keyof AppState> = keyof AppState[Name] & `${string}Data`;
type Fetch = (whose: Whose) => AppAction;

/**
 * The store of the aggregated dashboards, or "All Stores". During a visit it is the visited store.
 */
export const getAggregateStore = (state: AppState): string =>
  getVisitedStore(state) ?? (state.homeState.aggregateStoreId || AppConstants.ALLSTORES);

/**
 * Figures of a section, for the store that is chosen now.
 *
 *   const card = useFigures('aggregatedSalesDetailsState', 'aggreagteSalesData', fetchSalesDetailsCardData);
 */
export const useFigures = <Name extends keyof AppState, Field extends Figures<Name>>(
  slice: Name,
  field: Field,
  /** False if another component loads the figures. */
  fetch: Fetch | false,
): Requested<AppState[Name][Field]> => {
  const whose = whoseOf(useAppState(getAggregateStore), getLoggedInEmpId());
  return useRequest(slice, field, fetch && (() => fetch(whose)), [whose]);
};
