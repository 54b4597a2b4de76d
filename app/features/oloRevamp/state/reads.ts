import { getLoggedInEmpId } from '@/core/session';
import { requestAction } from '@/network/request';
import type * as Olo from '../records';

export const me = () => ({ userId: getLoggedInEmpId() });

/** The filters of the request lists. */
interface ListFilter {
  start: string;
  statuses?: string[];
}

export const fetchNewOloStopReasonList = () => requestAction('FETCH_NEW_OLO_STOP_REASON_LIST');

export const fetchNewOloStoreStatus = (storeId: string) =>
  requestAction('FETCH_NEW_OLO_STORE_STATUS', { variables: { storeId }, fields: { storeId } });
export const fetchNewOloStoreSummaryCount = () =>
  requestAction('FETCH_NEW_OLO_STORES_SUMMARY_COUNT', { variables: me() });
export const getYourStoresCount = () => requestAction('GET_YOUR_STORES_COUNT', { variables: me() });
export const getYourStores = (filter: string) =>
  requestAction('GET_OLO_YOUR_STORES', { variables: { ...me(), filter } });
export const fetchOloLiveStatus = (storeId: string) =>
  requestAction('GET_OLO_LIVE_STATUS', { variables: { storeId }, fields: { storeId } });
export const fetchOloNewBulkLiveStatus = (pageNo: number, pageSize: number) =>
  requestAction('FETCH_OLO_NEW_BULK_LIVE_STATUS', { variables: { ...me(), pageNo, pageSize } });
export const getOloStoreStatus = (storeId: string) =>
  requestAction('GET_OLO_STORE_STATUS', { variables: { storeId } });

export const fetchOloInsightDuration = (data: ListFilter & Olo.Person) =>
  requestAction('GET_OLO_INSIGHT_DURATION', { data });
export const fetchOloInsightStore = (data: ListFilter & { storeId: string }) =>
  requestAction('GET_OLO_INSIGHT_STORE', { data });
export const fetchOLORequestList = (
  pageNo: number,
  pageSize: number,
  data: ListFilter & Olo.Person,
) => requestAction('GET_OLO_REQUEST_LIST', { variables: { pageNo, pageSize }, data });
export const fetchOLOStoreRequestList = (
  pageNo: number,
  pageSize: number,
  data: ListFilter & { storeId: string },
) => requestAction('GET_OLO_STORE_REQUEST_DATA', { variables: { pageNo, pageSize }, data });

export const getOloReqDetails = (requestId: string) =>
  requestAction('GET_OLO_STOP_REQ_DETAILS', { variables: { requestId } });
export const getOloStoreOngoingReqStatus = (storeId: string) =>
  requestAction('GET_STORE_ONGOING_REQ_STATUS', { variables: { storeId } });
