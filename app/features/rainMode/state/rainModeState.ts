import dayjs from 'dayjs';
import { addEarlier, earlierOf, getEvening } from '@/components/requests/earlier';
import { OVER, sendAsSeen } from '@/components/requests/sendAsSeen';
import { AppConstants, RAINMODE } from '@/core/constants';
import { getStoreID } from '@/core/session';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import type { AppState } from '@/core/store';
import { asList } from '@/core/utils/asList';
import { type DateValue, formattedDateTime } from '@/core/utils/dates';
import { durationFormat } from '@/core/utils/durations';
import type { ServerError } from '@/network/apiClient';
import { askGateway } from '@/network/request';
import { callServer } from '@/network/restService';
import { getServerTime } from '@/network/serverClock';
import { Alike, findMade, getTimeSince, isMe, listed, tellNothing } from '@/state/arrivals';
import { getFormId } from '@/state/drafts';
import type { SentWrite } from '@/state/formActions';
import {
  NO_REQUESTS,
  type RequestFields,
  type RequestKind,
  type RequestLog,
  requestFields,
  writesOf,
} from '@/state/requests';
import { setter } from '@/state/setter';
import { defineSlice } from '@/state/slice';
import type {
  ListedReason,
  NewRequest,
  RainModeRequest,
  RequestCounts,
  RequestPage,
  Restriction,
} from '../records';
import {
  getApprovals,
  getAskedMinutes,
  getExtensionDetails,
  isExtending,
  isRequestClosed,
} from '../rules';

/** "YYYY-MM-DD", or null for today. */
type Day = string | null;

/** What is there from before today. */
interface Earlier {
  earlierRestrictions: RainModeRequest[];
  earlierCounts: RequestCounts;
}

interface RainModeState extends RequestFields<Earlier> {
  /** The loaded requests of the list, and its last page. */
  rainModeRequestsListing: RainModeRequest[];
  rainModeRequestsDetails: RequestPage | null;
  rainModeRequestsError: ServerError;
  isLoading: boolean;
  isfetchRainModeRequestLoadMoreLoading: boolean;
  /** The store of the list; null for the home's. */
  selectedRainModeStore: string | null;
  selectedDates: { startDate: Day; endDate: Day };
  requestsCountDetails: RequestCounts | null;
  requestsCountError: ServerError;
  isRequestCountLoading: boolean;

  /** The values of a new request. */
  selectedStoreForRainMode: string | null;
  reasonsList: ListedReason[];
  isReasonsListLoading: boolean;
  rainModeRestrictionList: Restriction[];
  rainModeRestrictionListLoader: boolean;
  rainModeRestrictionListError: ServerError;

  /** The details of a request. */
  rainModeRequestDetail: RainModeRequest;
  rainModeRequestLoader: boolean;
  rainModeRequestError: ServerError;

  /** The active or pending request of a store; an empty record if there is none. */
  rainModeStatusForStore: RainModeRequest | null;
  rainModeStatusError: ServerError;
  isFetchRainModeStatusLoading: boolean;

  /** The answer to the last write. */
  rainModeReply: RainModeRequest;
  isNewRainModeRequestLoading: boolean;
  isEndRainModeRequestLoading: boolean;
  isExtendRainModeRequestLoading: boolean;
}

declare module '@/core/store' {
  interface AppState {
    rainModeState: RainModeState & RequestLog;
  }
}

const initial: RainModeState = {
  ...requestFields<Earlier>({ earlierRestrictions: [], earlierCounts: {} }),
  rainModeRequestsListing: [],
  rainModeRequestsDetails: null,
  rainModeRequestsError: {},
  isLoading: true,
  isfetchRainModeRequestLoadMoreLoading: false,
  selectedRainModeStore: null,
  selectedDates: { startDate: null, endDate: null },
  requestsCountDetails: null,
  requestsCountError: {},
  isRequestCountLoading: false,
  selectedStoreForRainMode: null,
  reasonsList: [],
  isReasonsListLoading: false,
  rainModeRestrictionList: [],
  rainModeRestrictionListLoader: false,
  rainModeRestrictionListError: {},
  rainModeRequestDetail: {},
  rainModeRequestLoader: false,
  rainModeRequestError: {},
  rainModeStatusForStore: null,
  rainModeStatusError: {},
  isFetchRainModeStatusLoading: false,
  rainModeReply: {},
  isNewRainModeRequestLoading: false,
  isEndRainModeRequestLoading: false,
  isExtendRainModeRequestLoading: false,
};

type Name = keyof RainModeState & string;

/** The fields that are stale after any write. */
const SHOWN: Name[] = [
  'rainModeRequestsDetails',
  'requestsCountDetails',
  'earlierRestrictions',
  'earlierCounts',
  'rainModeRequestDetail',
  'rainModeStatusForStore',
];

const REQUEST = {
  getId: ({ rdmRequestId }: RainModeRequest) => rdmRequestId,
  getCreated: ({ createdDateTime }: RainModeRequest) => createdDateTime,
  isOver: isRequestClosed,
};

export const withEarlier = (list: RainModeRequest[], earlier?: RainModeRequest[]) =>
  addEarlier(list, earlier, REQUEST);

const entriesOf = (found: RequestPage[][]) => found.flat().flatMap((page) => asList(page.content));

/** The open requests of all days, and those that were closed in the evening. */
const pickEarlierCounts = ([[open], evening = []]: [RequestCounts[], RequestPage[]?]) => ({
  active: open?.active,
  pending: open?.pending,
  closed: getEvening(entriesOf([evening]), REQUEST).filter(({ createdDateTime }) =>
    dayjs(createdDateTime).isBefore(dayjs(), 'day'),
  ).length,
});

/** Adds them to the counts of today, which they include. */
export const withEarlierCounts = (today: RequestCounts | null, earlier?: RequestCounts) => {
  if (!today || !earlier) return today;
  // Texts would be joined instead of added.
  const get = (counts: RequestCounts, field: keyof RequestCounts) => Number(counts[field] ?? 0);
  const active = Math.max(get(today, 'active'), get(earlier, 'active'));
  const pending = Math.max(get(today, 'pending'), get(earlier, 'pending'));
  const closed = get(today, 'closed') + get(earlier, 'closed');
  const more = active + pending + closed;
  const known = get(today, 'active') + get(today, 'pending') + get(today, 'closed');
  return { active, pending, closed, all: get(today, 'all') + more - known };
};

/** The result types of a request kind. */
const resultsOf = (stem: string, loader = `${stem}_REQUEST`) => ({
  loader,
  success: `${stem}_SUCCESS`,
  failed: `${stem}_FAILED`,
});

const change = writesOf<RainModeState>({
  called: 'deliveryRestrictions',
  error: null,
  outdates: SHOWN,
});
const write = (type: string, loader: Name | null, own?: Partial<RequestKind<RainModeState>>) =>
  change(type, 'rainModeReply', { loader, ...own });

const MOST_OF_DAYS = 50;

const typesOf = (restrictions?: Restriction[] | null) =>
  asList(restrictions)
    .map(({ restrictionType }) => restrictionType)
    .sort()
    .join();

/** Looks for a new request in the store's list, also if it is over. */
const findRequest = async (sent: SentWrite) => {
  const { store, restrictions, reason, duration } = sent.requestParams.data as NewRequest;
  const days = {
    startDate: toDay(dayjs(sent.sentAt).subtract(1, 'day')),
    endDate: toDay(getServerTime(sent.sentAt)),
  };
  const wanted = { ...days, storeId: store, status: 'ALL', pageSize: MOST_OF_DAYS };
  const page = await callServer<RequestPage>(fetchRainModeRequestListingByStoreId(wanted));
  const alike = listed(page?.content).filter(
    (one) =>
      one.reason?.reason === reason.reason &&
      (one.reason.other ?? '') === reason.other &&
      typesOf(one.restrictions) === typesOf(restrictions),
  );
  return findMade(
    alike.map((record) => ({
      record,
      id: record.rdmRequestId,
      madeAt: record.createdDateTime,
      isCertain: isMe(record.sender) && record.duration?.durationInMins === duration.durationInMins,
      words: `${record.sender?.name ?? ''}, ${durationFormat(record.duration?.durationInMins)}`,
    })),
    sent,
  );
};

const fetchNow = async ({ requestId }: SentWrite) => {
  const ask = fetchRainModeRequestDetailById(requestId);
  const request = await callServer<RainModeRequest | null>(ask);
  return request?.requestStatus?.generalStatus ? request : tellNothing();
};

/** The steps of a request don't tell who has asked for more time. */
const findExtension = async (sent: SentWrite) => {
  const request = await fetchNow(sent);
  const step = asList(request.requestStatus?.stages).find(
    ({ stageType, durationInMins, createdDateTime }) =>
      stageType === 'EXTENSION' &&
      durationInMins === sent.minutes &&
      getTimeSince(createdDateTime, sent) !== undefined,
  );
  return step && new Alike(request, durationFormat(step.durationInMins));
};

const isWaiting = (request: RainModeRequest) =>
  request.requestStatus?.statusDetail === RAINMODE.STATUSDETAILS.AWAITING || isExtending(request);

/** Looks up a decision on a request or on its extension. */
const findDecision = async (sent: SentWrite) => {
  const request = await fetchNow(sent);
  if (isWaiting(request)) return undefined;
  const approvals = [...getApprovals(request), ...getExtensionDetails(request)];
  const isApproved = approvals.some(
    ({ createdDateTime }) => getTimeSince(createdDateTime, sent) !== undefined,
  );
  return isApproved === (sent.status === 'APPROVED') ? request : undefined;
};

const decide = sendAsSeen<RainModeRequest>(
  async ({ rdmRequestId }, read) => {
    const request = await read<RainModeRequest>(fetchRainModeRequestDetailById(rdmRequestId ?? ''));
    if (!request?.requestStatus) return undefined;
    return isWaiting(request) ? request : OVER;
  },
  (seen, now) => getAskedMinutes(seen) !== getAskedMinutes(now),
);

const findEnd = async (sent: SentWrite) => {
  const request = await fetchNow(sent);
  return isRequestClosed(request) ? request : undefined;
};

export const rainModeSlice = defineSlice<RainModeState>({
  name: 'rainModeState',
  chosenStores: ['selectedRainModeStore', 'selectedStoreForRainMode'],
  initial,
  omitsNulls: true,
  requests: [
    {
      type: 'FETCH_RAIN_MODE_REQUEST_LIST_BY_EMPLOYEE_CODE',
      results: resultsOf('FETCH_RAIN_MODE_LIST'),
      data: 'rainModeRequestsDetails',
      loader: 'isLoading',
      error: 'rainModeRequestsError',
      empty: {},
      pages: {
        list: 'rainModeRequestsListing',
        more: 'isfetchRainModeRequestLoadMoreLoading',
        entries: 'content',
        id: 'rdmRequestId',
      },
    },
    {
      type: 'FETCH_REQUESTS_COUNT',
      results: resultsOf('FETCH_REQUEST_COUNT'),
      data: 'requestsCountDetails',
      loader: 'isRequestCountLoading',
      error: 'requestsCountError',
      empty: {},
      failed: 'keep',
    },
    earlierOf('earlierRestrictions', entriesOf),
    earlierOf('earlierCounts', pickEarlierCounts),
    {
      type: 'FETCH_RAIN_MODE_STATUS_FOR_STORE',
      results: resultsOf('FETCH_RAIN_MODE_STATUS'),
      data: 'rainModeStatusForStore',
      loader: 'isFetchRainModeStatusLoading',
      error: 'rainModeStatusError',
      empty: {},
      failed: 'keep',
      // Ignores the status of another store: it would be misleading.
      pick: (status: RainModeRequest, { storeId }) =>
        (status.store ?? storeId) === storeId ? status : {},
    },
    {
      type: 'FETCH_RAIN_MODE_REQUEST_DETAIL_BY_ID',
      data: 'rainModeRequestDetail',
      stem: 'rainModeRequest',
      empty: {},
    },
    {
      type: 'FETCH_REASONS_LIST_FOR_RAIN_MODE_REQUEST',
      results: resultsOf('FETCH_REASONS_LIST'),
      data: 'reasonsList',
      loader: 'isReasonsListLoading',
      error: null,
      failed: 'keep',
      pick: asList,
    },
    {
      type: 'FETCH_RAIN_MODE_RESTRICTION_LIST',
      results: {
        loader: 'FETCH_RAIN_MODE_RESTRICTION__LOADERLIST',
        failed: 'FETCH_RAIN_MODE_RESTRICTIO_ERRORN_LIST',
      },
      data: 'rainModeRestrictionList',
      empty: [],
      fresh: true,
      pick: asList,
    },
    write('SUBMIT_NEW_RAIN_MODE_REQUEST', 'isNewRainModeRequestLoading', {
      results: resultsOf('SUBMIT_NEW_REQUEST', 'SUBMIT_NEW_REQUEST'),
      findArrived: findRequest,
      recordId: 'rdmRequestId',
    }),
    // Successful decisions and endings have an empty answer.
    write('APPROVE_REJECT_RAIN_MODE_REQUEST', null, {
      ask: decide,
      isTaken: () => true,
      findArrived: findDecision,
    }),
    write('END_REQUEST_FOR_RAIN_MODE', 'isEndRainModeRequestLoading', {
      results: resultsOf('END_RAIN_MODE'),
      isTaken: () => true,
      findArrived: findEnd,
    }),
    write('EXTEND_REQUEST_FOR_RAIN_MODE', 'isExtendRainModeRequestLoading', {
      results: resultsOf('EXTEND_RAIN_MODE_REQUEST', 'EXTEND_RAIN_MODE_REQUEST'),
      findArrived: findExtension,
    }),
  ],
  on: {
    SET_SELECTED_STORE_FOR_RAIN_MODE: (_, { data }) => ({ selectedStoreForRainMode: data }),
    SET_RAIN_MODE_FILTER_DATE: (_, { startDate, endDate }) => ({
      selectedDates: { startDate, endDate },
    }),
    RESTRICTIONS_SETTLED: ({ earlierRestrictions }, { requestId, isEnd }) => ({
      earlierRestrictions: earlierRestrictions.flatMap((one) => {
        if (one.rdmRequestId !== requestId) return one;
        const { AWAITING, RESTRICTIONACTIVE: statusDetail } = RAINMODE.STATUSDETAILS;
        if (isEnd || one.requestStatus?.statusDetail === AWAITING) return [];
        // If only its extension was decided, the restriction goes on. A newer copy tells that already.
        return isExtending(one)
          ? { ...one, requestStatus: { ...one.requestStatus, statusDetail } }
          : one;
      }),
    }),
    SELECTED_RAIN_MODE_STORE: (_, { payload }) => ({ selectedRainModeStore: payload }),
    [LOGOUT_ACTION_SUCCESS]: () => ({ ...initial, ...NO_REQUESTS }),
  },
});

/** The store of the list, or "All Stores". */
export const getListedStore = ({ rainModeState }: AppState) =>
  rainModeState.selectedRainModeStore || getStoreID();

export const setSelectedStoreForRainMode = (data: string | null) => ({
  type: 'SET_SELECTED_STORE_FOR_RAIN_MODE',
  data,
});
export const setRainModeReportsDateFilters = (startDate: Day, endDate: Day) => ({
  type: 'SET_RAIN_MODE_FILTER_DATE',
  startDate,
  endDate,
});
export const setRainModeStore = setter<string | null>('SELECTED_RAIN_MODE_STORE');

/** Days as "YYYY-MM-DD". */
export interface Period {
  startDate: string;
  endDate: string;
}

export const toDay = (day: DateValue) => formattedDateTime(day, 'YYYY-MM-DD');

export const getToday = (): Period => {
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

const PAGE = { pageNo: 0, pageSize: 3 };

export const fetchRainModeRequestListingByEmployeeCode = (wanted: Wanted, isSilent = false) =>
  askGateway('FETCH_RAIN_MODE_REQUEST_LIST_BY_EMPLOYEE_CODE', {
    variables: { ...PAGE, ...wanted },
    isSilent,
  });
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

export const fetchRainModeStatusForStore = ({ storeId }: { storeId: string }) =>
  askGateway('FETCH_RAIN_MODE_STATUS_FOR_STORE', { variables: { storeId }, fields: { storeId } });
export const fetchReasonListForRainModeRequest = () =>
  askGateway('FETCH_REASONS_LIST_FOR_RAIN_MODE_REQUEST');
export const fetchRainModeRestrictionList = () => askGateway('FETCH_RAIN_MODE_RESTRICTION_LIST');
export const fetchRainModeRequestDetailById = (id: string) =>
  askGateway('FETCH_RAIN_MODE_REQUEST_DETAIL_BY_ID', { variables: { id } });

// The draft that `form` names ends when the server agrees.

export const submitNewRainModeRequest = (data: NewRequest, form: string) =>
  askGateway('SUBMIT_NEW_RAIN_MODE_REQUEST', { data, form });
/** For what decides on a request or ends it: the older copy must not come back into the list. */
const settles = (requestId: string | null, isEnd = false) => ({
  requestId,
  afterwards: { type: 'RESTRICTIONS_SETTLED', requestId, isEnd },
});
/** Decides on a request or on its extension. `request` is what people see of it. */
export const approveRejectNewRainModeRequest = (
  requestId: string,
  status: 'APPROVED' | 'REJECTED',
  request?: RainModeRequest,
) =>
  askGateway('APPROVE_REJECT_RAIN_MODE_REQUEST', {
    variables: { requestId, status },
    fields: { ...settles(requestId), status, request },
    form: getFormId(`${status} restrictions ${requestId}`),
  });
export const endRainModeRequest = (
  { rdmRequestId: requestId = '', store }: RainModeRequest,
  form: string,
) =>
  askGateway('END_REQUEST_FOR_RAIN_MODE', {
    variables: { requestId },
    fields: { ...settles(requestId, true), store },
    form,
  });
export const extendRainModeRequest = (
  { rdmRequestId: requestId = '', store }: RainModeRequest,
  minutes: number,
  form: string,
) =>
  askGateway('EXTEND_REQUEST_FOR_RAIN_MODE', {
    variables: { id: requestId, duration: minutes },
    fields: { requestId, minutes, store },
    form,
  });
