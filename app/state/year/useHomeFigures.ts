import { type AppAction, type AppState, getStore } from '@/core/store';
import { getStoreIdForFetchingDetails } from '@/core/utils/dashboard';
import { useFields } from '../hooks';
import { type Requested, useRequest } from '../useRequest';
import { type Whose, whoseOf } from './asks';
import { fetchKeyStoreData } from './figures';

type Fetch = (whose: Whose) => AppAction;
type Figures = keyof AppState['aggregatedSalesState'] & `${string}Data`;

/** The key figures on the home screen. This route knows only stores. */
export const fetchHomeKeyFigures = () => {
  const { employeeDetails, selectedStore, userType } = getStore().getState().homeState;
  const stores = getStoreIdForFetchingDetails(employeeDetails, selectedStore, userType);
  return fetchKeyStoreData({ storeId: stores.length ? stores : null });
};

/** Figures on the home screen, for the store that is selected there. */
export const useHomeFigures = <Field extends Figures>(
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
    [whose, employeeDetails?.storeId],
  );
};
