/*
 * Builds the actions that ask the server for requests, counts, a store's status, reasons and
 * restrictions. Nothing is sent here: each function returns what askGateway makes of a type and
 * its variables, and the slice files the answer under that type. Variants by employee and by store
 * share a type and differ in `route`, so they fill the same fields.
 */
import dayjs from 'dayjs';
import { AppConstants } from '@/core/constants';
import { type DateValue, formattedDateTime } from '@/core/utils/dates';
import { askGateway } from '@/network/request';

/** Days as "YYYY-MM-DD". */
export interface Period {
  startDate: string;
  endDate: string;
}

export const toDay = (day: DateValue) => formattedDateTime(day, 'YYYY-MM-DD');

export const getToday = (): Period => {
  // Read once for both ends, so the period can't span two days when midnight passes in between.
  const today = toDay(new Date());
  return { startDate: today, endDate: today };
};

/** The longest period that people can choose. Open requests are looked for in it. */
export const getOpenPeriod = (): Period => ({
  startDate: toDay(dayjs().subtract(2, 'month')),
  endDate: toDay(new Date()),
});

interface Wanted extends Period {
  /** "ALL" or a status. */
  status: string;
  /** Starts at 0. */
  pageNo?: number;
  pageSize?: number;
}

/**
 * Used where the caller names no page. The wanted values are spread after these and win.
 */
const PAGE = { pageNo: 0, pageSize: 3 };

export const fetchRainModeRequestListingByEmployeeCode = (wanted: Wanted, isSilent = false) =>
  askGateway('FETCH_RAIN_MODE_REQUEST_LIST_BY_EMPLOYEE_CODE', {
    variables: { ...PAGE, ...wanted },
    isSilent,
  });
/**
 * Has the type of the listing by employee, so its answer replaces that list instead of standing
 * beside it.
 */
export const fetchRainModeRequestListingByStoreId = (
  wanted: Wanted & { storeId: string },
  isSilent = false,
) =>
  askGateway('FETCH_RAIN_MODE_REQUEST_LIST_BY_EMPLOYEE_CODE', {
    route: 'FETCH_RAIN_MODE_REQUEST_LIST_BY_STORE_ID',
    variables: { ...PAGE, ...wanted },
    isSilent,
  });

/** A page of the list, for one store or all the user's stores. */
export const fetchRequests = (storeId: string, period: Period, status: string, pageNo: number) => {
  // Asks for 5 entries a page instead of the default 3. The size must stay the same for all pages
  // of a list, or entries would be skipped or repeated.
  const wanted = { ...period, status, pageNo, pageSize: 5 };
  return storeId === AppConstants.ALLSTORES
    ? fetchRainModeRequestListingByEmployeeCode(wanted)
    : fetchRainModeRequestListingByStoreId({ ...wanted, storeId });
};

export const fetchRequestCountByEmployeeCode = (
  wanted: Period & { empId: string | null },
  isSilent = false,
) =>
  askGateway('FETCH_REQUESTS_COUNT', {
    route: 'FETCH_REQUESTS_COUNT_BY_EMPLOYEE_CODE',
    variables: { ...wanted },
    isSilent,
  });
export const fetchRequestCountByStoreId = (
  wanted: Period & { storeId: string },
  isSilent = false,
) =>
  askGateway('FETCH_REQUESTS_COUNT', {
    route: 'FETCH_REQUESTS_COUNT_BY_STORE',
    variables: { ...wanted },
    isSilent,
  });

/**
 * The store is sent as a variable and also kept in `fields`, where the slice compares it with the
 * store in the answer.
 */
export const fetchRainModeStatusForStore = ({ storeId }: { storeId: string }) =>
  askGateway('FETCH_RAIN_MODE_STATUS_FOR_STORE', { variables: { storeId }, fields: { storeId } });
export const fetchReasonListForRainModeRequest = () =>
  askGateway('FETCH_REASONS_LIST_FOR_RAIN_MODE_REQUEST');
export const fetchRainModeRestrictionList = () => askGateway('FETCH_RAIN_MODE_RESTRICTION_LIST');
export const fetchRainModeRequestDetailById = (id: string) =>
  askGateway('FETCH_RAIN_MODE_REQUEST_DETAIL_BY_ID', { variables: { id } });
