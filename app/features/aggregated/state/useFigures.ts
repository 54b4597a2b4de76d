import { AppConstants } from '@/core/constants';
import { getLoggedInEmpId } from '@/core/session';
import { type AppAction, type AppState, getStore } from '@/core/store';
import { getStoreIdForFetchingDetails } from '@/core/utils/dashboard';
import { getVisitedStore } from '@/features/storeVisits/state';
import { useAppState, useFields } from '@/state/hooks';
import { type Requested, useRequest } from '@/state/useRequest';
import type { Whose } from './asks';
import { fetchKeyStoreData } from './homeFigures';

type Figures<Name extends keyof AppState> = keyof AppState[Name] & `${string}Data`;
type Fetch = (whose: Whose) => AppAction;

/** The store that the aggregated dashboards show, or "All Stores": a visited one comes first. */
export const getAggregateStore = (state: AppState): string =>
  getVisitedStore(state) ?? (state.homeState.aggregateStoreId || AppConstants.ALLSTORES);

const whoseOf = (store: string, empId?: string | null): Whose =>
  store === AppConstants.ALLSTORES ? { empId } : { storeId: store };

/**
 * Figures of a section, for the store that is chosen now.
 *
 *   const card = useFigures('aggregatedSalesDetailsState', 'aggreagteSalesData', fetchSalesDetailsCardData);
 */
export const useFigures = <Name extends keyof AppState, Field extends Figures<Name>>(
  slice: Name,
  field: Field,
  /** Nothing where another part of the screen asks. */
  fetch: Fetch | false,
): Requested<AppState[Name][Field]> => {
  const whose = whoseOf(useAppState(getAggregateStore), getLoggedInEmpId());
  return useRequest(slice, field, fetch && (() => fetch(whose)), [whose]);
};

/** The home's key figures, which go by stores alone. */
export const fetchHomeKeyFigures = () => {
  const { employeeDetails, selectedStore, userType } = getStore().getState().homeState;
  const stores = getStoreIdForFetchingDetails(employeeDetails, selectedStore, userType);
  return fetchKeyStoreData({ storeId: stores.length ? stores : null });
};

/** Figures of the home's cards, for the store that is chosen there. */
export const useHomeFigures = <Field extends Figures<'aggregatedSalesState'>>(
  field: Field,
  fetch: Fetch,
): Requested<AppState['aggregatedSalesState'][Field]> => {
  const { selectedStore, employeeDetails } = useFields(
    'homeState',
    'selectedStore',
    'employeeDetails',
  );
  const whose = whoseOf(selectedStore, employeeDetails?.employeeCode);
  return useRequest(
    'aggregatedSalesState',
    field,
    Boolean(employeeDetails) && (() => fetch(whose)),
    [whose],
  );
};
