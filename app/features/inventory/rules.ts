import dayjs from 'dayjs';
import { addMissing, isOfToday } from '@/components/requests/earlier';
import { AppConstants } from '@/core/constants';
import { getText } from '@/core/texts';
import { asList } from '@/core/utils/asList';
import { type DateValue, formattedDateTime } from '@/core/utils/dates';
import { getServerTime } from '@/network/serverClock';
import type { Timed } from './entries';
import type { Report, StoredItem, StoredRequest } from './records';

const { REQ_PENDING, REQ_APPROVED, REQ_REJECT, REQ_FAILED, REQ_REJECTED, REQ_FALIUER } =
  AppConstants;
const { REQ_COMPLETED, REQ_RESUME_INITIATED, REQ_RESUMED, REQ_APPROVED_INITIATED } = AppConstants;
const { REQ_EXTEND_APPROVAL_PENDING } = AppConstants;

/** The tabs of the report. "REJECT" contains the requests with the status "REJECTED". */
export type ReportTab =
  typeof REQ_PENDING | typeof REQ_APPROVED | typeof REQ_FAILED | typeof REQ_REJECT;

export type ReportLists = Record<ReportTab, StoredRequest[]> & {
  totalTurnOffItem: number;
  totalTurnOffProduct: number;
};

export const getReportTabs = (): { title: string; value: ReportTab }[] => [
  { title: getText('pendingTab'), value: REQ_PENDING },
  { title: getText('approvedTab'), value: REQ_APPROVED },
  { title: getText('Failed'), value: REQ_FAILED },
  { title: getText('rejectedTab'), value: REQ_REJECT },
];

const STATUSES: Record<ReportTab, string[]> = {
  [REQ_PENDING]: [REQ_PENDING],
  [REQ_APPROVED]: [REQ_APPROVED, REQ_COMPLETED, REQ_RESUME_INITIATED, REQ_APPROVED_INITIATED],
  [REQ_REJECT]: [REQ_REJECTED],
  [REQ_FAILED]: [REQ_FAILED, REQ_FALIUER],
};

/** The tab that a request belongs to. */
export const getTab = ({ inventoryRequestStatus: status }: StoredRequest) =>
  (Object.keys(STATUSES) as ReportTab[]).find((tab) => STATUSES[tab].includes(status ?? ''));

const OPEN: string[] = [REQ_PENDING, REQ_APPROVED, REQ_APPROVED_INITIATED, REQ_RESUME_INITIATED];

/** True for requests that are running or pending, and for those that were made or decided today. */
const isCurrent = (request: StoredRequest) => {
  const { submissionTimeStamp, approvalTimeStamp, rejectionTimeStamp } = request;
  const seconds = [submissionTimeStamp, approvalTimeStamp, rejectionTimeStamp];
  return (
    OPEN.includes(request.inventoryRequestStatus ?? '') ||
    isOfToday(...seconds.map((time) => (time ?? 0) * 1000))
  );
};

/** Also true for the running request behind an extension. */
export const hasExtension = ({ inventoryRequestActiveStatus: active }: StoredRequest) =>
  active === REQ_EXTEND_APPROVAL_PENDING;

/** True for the record of a requested extension. */
export const isExtension = (request: StoredRequest) =>
  hasExtension(request) && getTab(request) === REQ_PENDING;

/** The report by tab. Requests with other statuses are skipped. */
export const unfilteredReport = (report: Report): ReportLists => {
  const of = (tab: ReportTab) =>
    (report.inventoryRequests ?? []).filter((request) => getTab(request) === tab);
  return {
    [REQ_PENDING]: of(REQ_PENDING),
    [REQ_APPROVED]: of(REQ_APPROVED),
    [REQ_REJECT]: of(REQ_REJECT),
    [REQ_FAILED]: of(REQ_FAILED),
    totalTurnOffItem: report.itemsTurnedOffCount ?? 0,
    totalTurnOffProduct: report.productsTurnedOffCount ?? 0,
  };
};

/** Adds earlier requests that are still running or pending. */
export const withEarlier = (report: ReportLists, earlier = unfilteredReport({})): ReportLists => {
  const of = (tab: ReportTab) =>
    addMissing(report[tab], earlier[tab].filter(isCurrent), ({ requestId }) => requestId);
  const lists = {
    [REQ_PENDING]: of(REQ_PENDING),
    [REQ_APPROVED]: of(REQ_APPROVED),
    [REQ_REJECT]: of(REQ_REJECT),
    [REQ_FAILED]: of(REQ_FAILED),
  };
  const added = getReportTabs().flatMap(({ value }) => lists[value].slice(report[value].length));
  const items = added.flatMap((one) => (one.approvalTimeStamp ? getItems(one) : []));
  return { ...report, ...lists, totalTurnOffItem: report.totalTurnOffItem + items.length };
};

// The days that a report is about, in milliseconds; today without dates

const read = (date: DateValue) => {
  const day = date ? dayjs(date) : dayjs();
  return day.isValid() ? day : dayjs();
};

export const getFromDateTime = (start: DateValue) => read(start).startOf('day').valueOf();

export const getEndDateTime = (start: DateValue, end: DateValue) =>
  start
    ? read(end || start)
        .startOf('day')
        .hour(23)
        .minute(59)
        .valueOf()
    : getServerTime(Date.now());

// Times of a request. The server counts in seconds.

const stampOf = (tab: string, request: StoredRequest) => {
  const { submissionTimeStamp, approvalTimeStamp, rejectionTimeStamp } = request;
  if (tab === REQ_PENDING || tab === REQ_FAILED) return submissionTimeStamp;
  return tab === REQ_APPROVED ? approvalTimeStamp : rejectionTimeStamp;
};

/** The time at which a request reached its tab; "" if unknown. */
export const getRequestTime = (format: string, tab: string, request: StoredRequest) => {
  const stamp = stampOf(tab, request);
  return stamp ? formattedDateTime(stamp * 1000, format) : '';
};

// What a request switches off

/** Answers name the products differently, and some have durations as texts. */
const toItem = ({ inventoryOffProducts, ...item }: StoredItem): StoredItem => ({
  ...item,
  duration: Number(item.duration ?? 0),
  products: item.products ?? inventoryOffProducts,
});

export const getItems = ({ items, inventoryOffItems }: StoredRequest): StoredItem[] =>
  asList(items ?? inventoryOffItems).map(toItem);

/** The duration of the item that is off the longest. */
export const getLongest = (items: StoredItem[]): Timed => ({
  duration: Math.max(0, ...items.map(({ duration }) => Number(duration) || 0)),
  eodFlag: items.some(({ eodFlag }) => eodFlag),
  otrFlag: items.some(({ otrFlag }) => otrFlag),
});

/** Whether everything has been switched on again or will be at once. */
export const isOver = (request: StoredRequest) => {
  const { inventoryRequestStatus: status, inventoryRequestActiveStatus: active } = request;
  return status === REQ_COMPLETED || active === REQ_RESUME_INITIATED || active === REQ_RESUMED;
};

/** The items with a countdown that is still running. Only these can be extended. */
export const getExtendable = (request: StoredRequest, now: number) =>
  getItems(request).filter(
    ({ duration = 0, eodFlag, otrFlag }) =>
      !isOver(request) &&
      !eodFlag &&
      !otrFlag &&
      ((request.approvalTimeStamp ?? 0) + duration * 60) * 1000 > now,
  );

/** When running requests run out. Those without a fixed end are left out. */
export const getEnds = (requests: StoredRequest[]) =>
  requests.flatMap((request) => {
    const { duration = 0, eodFlag, otrFlag } = getLongest(getItems(request));
    if (request.inventoryRequestStatus !== REQ_APPROVED || eodFlag || otrFlag) return [];
    // The server rounds the approval time down.
    return ((request.approvalTimeStamp ?? 0) + 1 + duration * 60) * 1000;
  });

// How a request stands, in words

/** "DM - Asha Rao", or only the known part. */
export const joinKnown = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(' - ');

export const getStoreText = ({ locationCode, storeId }: StoredRequest) =>
  `${getText('storeId')}${locationCode ?? storeId ?? ' - '}`;

/** The current step in words; "" if there is none. */
export const getActiveStatusText = ({ inventoryRequestActiveStatus: active }: StoredRequest) => {
  const isProcessing = active === REQ_APPROVED_INITIATED || active === REQ_RESUME_INITIATED;
  return isProcessing ? `${active} (${getText('requestUnderProcessing')})` : (active ?? '');
};

/** Adds separators to the names of a list: "Onion, ", "Tomato and", "Lid". */
export const textFormatingForInventoryCard = (name: string, index: number, count: number) => {
  if (index >= count - 1) return name;
  return index === count - 2 ? `${name} ${getText('and')}` : `${name}, `;
};
