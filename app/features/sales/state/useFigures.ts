import type { AppAction, AppState } from '@/core/store';
import { isEmpty } from '@/core/utils';
import { getBusinessDate, getDateBasedOnTime } from '@/core/utils/dates';
import { useAppState, useFields } from '@/state/hooks';
import { type Requested, useRequest } from '@/state/useRequest';
import type { RiderStats } from '../records';
import {
  type DayQuery,
  getChosenStore,
  getHomeQuery,
  getSalesQuery,
  getStoreIds,
  type SalesQuery,
} from './queries';

type Fetch<Query> = (query: Query) => AppAction;
type Figures<Name extends keyof AppState> = keyof AppState[Name] & `${string}Data`;

/**
 * Figures of a section, for the stores, the day and the time slot that are chosen now.
 *
 *   const card = useFigures('salesDetailsScreensState', 'salesDetailsCardData', fetchSalesDetailsCardData);
 */
export const useFigures = <Name extends keyof AppState, Field extends Figures<Name>>(
  slice: Name,
  field: Field,
  fetch: Fetch<SalesQuery>,
): Requested<AppState[Name][Field]> => {
  const store = useAppState(getChosenStore);
  // Redraws when the employee has other stores.
  const isKnown = Boolean(useFields('homeState', 'employeeDetails').employeeDetails);
  const { defaultDate, ...filter } = useFields(
    'SalesDetailsFilterState',
    'defaultDate',
    'SalesDetailsFilter',
    'byStoreFilters',
    'byManagerFilter',
    'dateFilter',
    'selectedTimeSlotOption',
  );
  const storeIds = getStoreIds(filter, store) ?? [];
  // The automatically selected day is in the filter only after its time slots have loaded.
  const dateFilter = defaultDate ? { selectedDate: defaultDate } : filter.dateFilter;
  const ask = () => fetch(getSalesQuery({ ...filter, dateFilter }, storeIds));
  const request = useRequest(
    slice,
    field,
    isKnown && ask,
    [
      storeIds,
      getBusinessDate(dateFilter),
      filter.selectedTimeSlotOption.startTime,
      filter.selectedTimeSlotOption.endTime,
    ],
    {
      again: [
        filter.byStoreFilters,
        filter.byManagerFilter,
        filter.selectedTimeSlotOption,
        // Selecting the same day again reloads the figures.
        defaultDate || filter.dateFilter,
      ],
    },
  );
  return { ...request, isLoading: !isKnown || request.isLoading };
};

/** Figures of the home's cards, for the business day and the store chosen there. */
export const useDayFigures = <Field extends Figures<'salesDetailsState'>>(
  field: Field,
  fetch: Fetch<DayQuery>,
  options?: Parameters<typeof useRequest>[4],
): Requested<AppState['salesDetailsState'][Field]> => {
  const { userType, storeId, selectedStore, employeeDetails } = useFields(
    'homeState',
    'userType',
    'storeId',
    'selectedStore',
    'employeeDetails',
  );
  const ask = () => {
    const query = getHomeQuery();
    return query && fetch(query);
  };
  return useRequest(
    'salesDetailsState',
    field,
    Boolean(employeeDetails?.storeId?.length) && ask,
    [userType, storeId, selectedStore, employeeDetails?.storeId, getDateBasedOnTime().date],
    options,
  );
};

const LOADING: RiderStats = { response: { active_riders: '…', variation_percentage: '…' } };

/** The riders' service may answer later than the sales, whose card shows them. */
export const ridersOf = ({ data, isLoading }: Requested<RiderStats>): RiderStats =>
  isLoading && isEmpty(data) ? LOADING : data;
