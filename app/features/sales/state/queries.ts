import { AppConstants, BRANDS } from '@/core/constants';
import { getLoggedInEmpId, getLoggedInUserStores, getUserType } from '@/core/session';
import { type AppState, getStore } from '@/core/store';
import { getText } from '@/core/texts';
import {
  calculateDateRange,
  getStoreIdForFetchingDetails,
  isTodayDate,
  type TimeSlot,
} from '@/core/utils/dashboard';
import {
  type DateFilter,
  getBusinessDate,
  getDateBasedOnTime,
  getSelectedDate,
  getStoreClock,
} from '@/core/utils/dates';
import { requestAction } from '@/network/request';
import { getVisitedStore } from '@/state/employee';
import type { SalesFilterState } from './filterState';

/** The stores and the day of a request. */
export interface DayQuery {
  storeId: string[];
  employeeId?: string | null;
  role?: string | null;
  brand: string;
  country: string;
  /** "YYYY-MM-DD" */
  businessDate: string;
}

/** The same with a part of the day. */
export interface SalesQuery extends DayQuery {
  startDateTime: string;
  endDateTime: string;
  /** For hourly figures a past day ends at its own end. */
  endDateTimeHourlyTrends: string;
}

// The servers know only one brand and country.
const OPERATOR = { brand: BRANDS.BRONTAL, country: AppConstants.COUNTRY };

/** The request for the home's store; undefined without a store. */
export const getHomeQuery = (): DayQuery | undefined => {
  const { employeeDetails, selectedStore, userType } = getStore().getState().homeState;
  const storeId = getStoreIdForFetchingDetails(employeeDetails, selectedStore, userType);
  if (!storeId.length) return undefined;
  return {
    storeId,
    employeeId: employeeDetails?.employeeCode,
    role: userType,
    ...OPERATOR,
    businessDate: getDateBasedOnTime().date,
  };
};

/** The filters of the daily dashboard. */
type Narrowed = Pick<
  SalesFilterState,
  'SalesDetailsFilter' | 'byStoreFilters' | 'byManagerFilter' | 'selectedTimeSlotOption'
> & { dateFilter: DateFilter };

type Stores = Pick<Narrowed, 'SalesDetailsFilter' | 'byStoreFilters' | 'byManagerFilter'>;

/** The visited store or the home's, which override the filters. */
export const getChosenStore = (state: AppState) =>
  getVisitedStore(state) ?? state.homeState.defaultStore;

/** The stores to request; undefined while the employee's stores are unknown. */
export const getStoreIds = (
  { SalesDetailsFilter, byStoreFilters, byManagerFilter }: Stores,
  store?: string | null,
): string[] | null | undefined => {
  if (store) return store === AppConstants.ALLSTORES ? getLoggedInUserStores() : [store];
  if (SalesDetailsFilter.allStoreApplied) return byStoreFilters.storeSelected;
  return SalesDetailsFilter.byManagerApplied ? byManagerFilter : getLoggedInUserStores();
};

/** A time slot that is still running ends now. */
const untilNow = (slot: TimeSlot): TimeSlot =>
  slot.label === getText('tillCurrent')
    ? { ...slot, endTime: getStoreClock().format('hh:mm a') }
    : slot;

export const getSalesQuery = (filter: Narrowed, storeId: string[]): SalesQuery => {
  const date = getSelectedDate(filter.dateFilter);
  return {
    storeId,
    employeeId: getLoggedInEmpId(),
    role: getUserType(),
    ...OPERATOR,
    businessDate: getBusinessDate(filter.dateFilter),
    ...calculateDateRange(date, untilNow(filter.selectedTimeSlotOption), isTodayDate(date)),
  };
};

interface Kind {
  /** The answer has hourly figures. */
  isHourly?: boolean;
  eventType?: string;
}

/** Creates a request for figures of a section. */
export const askSection =
  (type: string, { isHourly = false, eventType = getText('dailySales') }: Kind = {}) =>
  ({ endDateTimeHourlyTrends, ...query }: SalesQuery) =>
    requestAction(type, {
      data: { ...query, ...(isHourly && { endDateTime: endDateTimeHourlyTrends }), eventType },
    });

// Headers for the riders' service

const RIDER_TIME = 'YYYY-MM-DD HH:mm:ss.SSS';

/** A past day ends at its own end. */
const getRiderApiHeaders = (businessDate: string, start: string, end: string) => {
  const isLive = isTodayDate(businessDate) && getDateBasedOnTime().isNew;
  return {
    businessdate: businessDate,
    'content-type': 'application/json',
    enddatetime: isLive ? end : `${start.slice(0, 10)} 23:59:59.000`,
    source: 'gdm',
    startdatetime: start,
    country: OPERATOR.country,
    brand: OPERATOR.brand,
    userroles: 'ADMIN',
    dateFlag: String(isLive),
  };
};

const askRiders = (type: string, { storeId, businessDate }: DayQuery, start: string, end: string) =>
  requestAction(type, {
    route: 'RIDER_DETAILS_BY_SOURCE',
    variables: { headersData: getRiderApiHeaders(businessDate, start, end) },
    data: { storeId: storeId.join(',') },
  });

export const fetchRiderDetailsBySourceData = (query: SalesQuery) =>
  askRiders('RIDER_DETAILS_BY_SOURCE', query, query.startDateTime, query.endDateTime);

export const fetchRiderDetailsHome = (query: DayQuery) =>
  askRiders(
    'RIDER_DETAILS_HOME',
    query,
    `${query.businessDate} 00:00:00.000`,
    getStoreClock().format(RIDER_TIME),
  );
