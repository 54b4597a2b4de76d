import dayjs from 'dayjs';
import { AppConstants, BRANDS, MODULES } from '@/core/constants';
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
  getBusinessDate,
  getDateBasedOnTime,
  getSelectedDate,
  getStoreClock,
} from '@/core/utils/dates';
import { requestAction } from '@/network/request';
import { getVisitedStore } from '@/state/home';
import type { SalesFilterState } from './filterState';

/** Whose sales of which day. */
export interface DayQuery {
  storeId: string[];
  employeeId?: string | null;
  role?: string | null;
  brand: string;
  country: string;
  /** "YYYY-MM-DD" */
  businessDate: string;
}

/** The same for a part of the day. */
export interface SalesQuery extends DayQuery {
  startDateTime: string;
  endDateTime: string;
  /** Where the figures go hour by hour, a past day ends with itself. */
  endDateTimeHourlyTrends: string;
}

// The servers know one brand and one country, whatever the app is built for.
const OPERATOR = { brand: BRANDS.BRONTAL, country: AppConstants.COUNTRY };

/** What the home's cards ask about: the stores chosen there; nothing without a store. */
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

/** What the sections of the daily dashboard are narrowed to. */
type Narrowed = Pick<
  SalesFilterState,
  | 'SalesDetailsFilter'
  | 'byStoreFilters'
  | 'byManagerFilter'
  | 'dateFilter'
  | 'selectedTimeSlotOption'
>;

type Stores = Pick<Narrowed, 'SalesDetailsFilter' | 'byStoreFilters' | 'byManagerFilter'>;

/** A store chosen outside the filters comes first: the visited one, or the home's. */
export const getChosenStore = (state: AppState) =>
  getVisitedStore(state) ?? state.homeState.defaultStore;

/** The stores to ask about; nothing while those of the employee aren't known. */
export const getStoreIds = (
  { SalesDetailsFilter, byStoreFilters, byManagerFilter }: Stores,
  store?: string | null,
): string[] | null | undefined => {
  if (store) return store === AppConstants.ALLSTORES ? getLoggedInUserStores() : [store];
  if (SalesDetailsFilter.allStoreApplied) return byStoreFilters.storeSelected;
  return SalesDetailsFilter.byManagerApplied ? byManagerFilter : getLoggedInUserStores();
};

/** A part of the day that goes on ends now, whenever it was chosen. */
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
  /** Its figures go hour by hour. */
  isHourly?: boolean;
  eventType?: string;
}

/** Asks for figures of a section. */
export const askSection =
  (type: string, { isHourly = false, eventType = getText('dailySales') }: Kind = {}) =>
  ({ endDateTimeHourlyTrends, ...query }: SalesQuery) =>
    requestAction(type, {
      data: { ...query, ...(isHourly && { endDateTime: endDateTimeHourlyTrends }), eventType },
    });

// The riders' service takes the time by headers.

const RIDER_TIME = 'YYYY-MM-DD HH:mm:ss.SSS';

/** A day that is over ends with itself. */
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
    moduleType: MODULES.ANNOUNCEMENT,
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
    dayjs().format(RIDER_TIME),
  );
