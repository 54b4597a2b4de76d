import { MODULES } from '@/core/constants';
import { getLoggedInEmpId } from '@/core/session';
import { requestAction, type Sent } from '@/network/request';
import { type RequestFields, requestFields } from '@/state/requests';
import { defineSlice } from '@/state/slice';
import type { MsdTicket, ZephTicket } from './details/records';

/** A ticket as the lists have it. */
export type Ticket = Sent<{
  id: number;
  ticketId: string;
  /** The number that people know it by, where that is another. */
  caseNumber: string;
  title: string;
  /** "OPEN", "RESOLVED" or "CANCELLED". */
  ticketStatus: string;
  /** In UTC, without saying so. */
  created_timestamp: string;
  updated_timestamp: string;
}>;

export type TicketPage = Sent<{
  content: Ticket[];
  number: number;
  totalPages: number;
  totalElements: number;
}>;

export type TicketCount = Sent<{ all: number; open: number; resolved: number; cancelled: number }>;

/** The store that tickets are shown and raised for. */
export interface HelpDeskStore {
  storeId: string;
  storeEmail?: string | null;
}

interface Answers {
  zephListData: TicketPage;
  dynamicsListData: TicketPage;
  zephCountData: TicketCount;
  dynamicsCountData: TicketCount;
  msdTicketDetails: MsdTicket;
  zephTicketDetails: ZephTicket;
}

interface HelpDeskState extends RequestFields<Answers> {
  selectedHelpDeskStore: HelpDeskStore | null;
  /** The tickets of all pages loaded so far: of the IT system, and of maintenance and quality. */
  zephList: Ticket[];
  isZephListLoadMore: boolean;
  dynamicsList: Ticket[];
  isDynamicsListLoadMore: boolean;
}

declare module '@/core/store' {
  interface AppState {
    helpDeskState: HelpDeskState;
  }
}

const PAGE = { entries: 'content', id: 'ticketId' };

export const helpDeskSlice = defineSlice<HelpDeskState>({
  name: 'helpDeskState',
  initial: {
    ...requestFields<Answers>({
      zephListData: {},
      dynamicsListData: {},
      zephCountData: {},
      dynamicsCountData: {},
      msdTicketDetails: {},
      zephTicketDetails: {},
    }),
    selectedHelpDeskStore: null,
    zephList: [],
    isZephListLoadMore: false,
    dynamicsList: [],
    isDynamicsListLoadMore: false,
  },
  omitsNulls: true,
  requests: [
    {
      type: 'FETCH_ZEPH_TICKET_LIST',
      data: 'zephListData',
      empty: {},
      pages: { ...PAGE, list: 'zephList', more: 'isZephListLoadMore' },
    },
    {
      type: 'FETCH_DYNAMICS_TICKET_LIST',
      data: 'dynamicsListData',
      empty: {},
      pages: { ...PAGE, list: 'dynamicsList', more: 'isDynamicsListLoadMore' },
    },
    { type: 'FETCH_ZEPH_COUNT', data: 'zephCountData', empty: {} },
    { type: 'FETCH_DYNAMICS_COUNT', data: 'dynamicsCountData', empty: {} },
    { type: 'FETCH_MSD_TICKET_DETAILS', data: 'msdTicketDetails', empty: {}, fresh: true },
    { type: 'FETCH_ZEPH_TICKET_DETAILS', data: 'zephTicketDetails', empty: {}, fresh: true },
  ],
  on: { SET_STORE_FOR_HELP_DESK: (_, { payload }) => ({ selectedHelpDeskStore: payload }) },
});

export const setStoreForHelpDesk = (payload: HelpDeskStore | null) => ({
  type: 'SET_STORE_FOR_HELP_DESK',
  payload,
});

/** All calls go through the gateway. */
const ask = (type: string, variables: Record<string, unknown>) =>
  requestAction(type, { moduleType: MODULES.ANNOUNCEMENT, variables });

const PAGE_SIZE = 10;

interface Wanted {
  /** None for all. */
  status: string;
  page: number;
  searchText: string;
}

const fetchList =
  (type: string) =>
  ({ storeId, storeEmail }: HelpDeskStore, wanted: Wanted) =>
    ask(type, {
      storeId,
      storeEmail: storeEmail ?? '',
      userId: getLoggedInEmpId(),
      size: PAGE_SIZE,
      ...wanted,
    });
const fetchCount =
  (type: string) =>
  ({ storeId, storeEmail }: HelpDeskStore, searchText: string) =>
    ask(type, { storeId, storeEmail: storeEmail ?? '', searchText });

export const fetchZephTicketList = fetchList('FETCH_ZEPH_TICKET_LIST');
export const fetchDynamicsTicketList = fetchList('FETCH_DYNAMICS_TICKET_LIST');
export const fetchZephCount = fetchCount('FETCH_ZEPH_COUNT');
export const fetchDynamicsCount = fetchCount('FETCH_DYNAMICS_COUNT');

const fetchDetails = (type: string) => (ticketId: string) =>
  ask(type, { userId: getLoggedInEmpId(), ticketId });

export const fetchMsdTicketDetails = fetchDetails('FETCH_MSD_TICKET_DETAILS');
export const fetchZephTicketDetails = fetchDetails('FETCH_ZEPH_TICKET_DETAILS');
