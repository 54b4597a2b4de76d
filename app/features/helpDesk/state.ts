import { getLoggedInEmpId, getVisitAtHand } from '@/core/session';
import { getStore } from '@/core/store';
import { type RequestOptions, requestAction, type Sent } from '@/network/request';
import { callServer } from '@/network/restService';
import { findMade, listed } from '@/state/arrivals';
import type { SentWrite } from '@/state/formActions';
import { type RequestFields, type RequestKind, requestFields } from '@/state/requests';
import { setter } from '@/state/setter';
import { defineSlice } from '@/state/slice';
import type { CreatedTicket, MasterLists } from './create/records';
import { sendTicket } from './create/sendTicket';
import type { NewTicket } from './create/ticketForm';
import type { MsdTicket, ZephTicket } from './details/records';

/** A ticket in a list. */
export type Ticket = Sent<{
  id: number;
  ticketId: string;
  /** The number for people, if it differs from the id. */
  caseNumber: string;
  title: string;
  /** "OPEN", "RESOLVED" or "CANCELLED". */
  ticketStatus: string;
  /** UTC without a zone. */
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

/** The current store of the help desk. */
export interface HelpDeskStore {
  storeId: string;
  storeEmail?: string | null;
}

interface Answers extends MasterLists {
  zephListData: TicketPage;
  dynamicsListData: TicketPage;
  zephCountData: TicketCount;
  dynamicsCountData: TicketCount;
  msdTicketDetails: MsdTicket;
  zephTicketDetails: ZephTicket;
  createTicketResult: CreatedTicket;
  /** A ticket that was created in a visit. The visit reads it, too. */
  storeVisitTicketResult: CreatedTicket;
}

interface HelpDeskState extends RequestFields<Answers> {
  selectedHelpDeskStore: HelpDeskStore | null;
  /** The loaded IT tickets, and those about maintenance and quality. */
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

const MASTER_LISTS: MasterLists = {
  helpDeskCategoryList: [],
  zephCategoryList: [],
  msdAssetCategoryList: [],
  msdAssetList: [],
  msdIssueTypeList: [],
  msdComplaintTypeList: { value: [] },
  msdComplaintCategoryList: { complaintCategoryList: [] },
  msdMaterialList: [],
  msdSupplierList: [],
};

/** Looks for a ticket among the store's latest ones. The list doesn't tell who has sent them. */
const findTicket = async (write: SentWrite) => {
  const { ticketType, reporter, title, description } = write.requestParams.data as NewTicket;
  const fetchTickets = ticketType === 'IT' ? fetchZephTicketList : fetchDynamicsTicketList;
  // Maintenance tickets are sent without a title. The server uses their description.
  const searchText = title ?? description;
  const page = await callServer<TicketPage>(
    fetchTickets(reporter, { status: '', page: 0, searchText }),
  );
  const alike = listed(page?.content).filter((one) => one.title?.includes(searchText));
  return findMade(
    alike.map(({ ticketId, title: words, created_timestamp: madeAt }) => ({
      record: { ticketId, ticketType, title: words, description },
      id: ticketId,
      madeAt,
      isCertain: false,
      words: `“${words}”`,
    })),
    write,
  );
};

const newTicket = (
  type: string,
  data: 'createTicketResult' | 'storeVisitTicketResult',
): RequestKind<HelpDeskState> => ({
  type,
  data,
  fresh: true,
  called: 'ticketLabel',
  ask: sendTicket,
  findArrived: findTicket,
  recordId: 'ticketId',
  outdates: ['zephListData', 'zephCountData', 'dynamicsListData', 'dynamicsCountData'],
});

const masterList = (type: string, data: keyof MasterLists) => ({
  type,
  data,
  empty: MASTER_LISTS[data],
});

export const helpDeskSlice = defineSlice<HelpDeskState>({
  name: 'helpDeskState',
  chosenStores: ['selectedHelpDeskStore'],
  initial: {
    ...requestFields<Answers>({
      zephListData: {},
      dynamicsListData: {},
      zephCountData: {},
      dynamicsCountData: {},
      msdTicketDetails: {},
      zephTicketDetails: {},
      createTicketResult: {},
      storeVisitTicketResult: {},
      ...MASTER_LISTS,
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
    newTicket('CREATE_HELPDESK_TICKET', 'createTicketResult'),
    newTicket('GET_STORE_BEAT_TICKET', 'storeVisitTicketResult'),
    masterList('FETCH_HELPDESK_CATEGORY_LIST', 'helpDeskCategoryList'),
    masterList('FETCH_ZEPH_CATEGORY_LIST', 'zephCategoryList'),
    masterList('FETCH_MSD_ASSET_CATEGORY_LIST', 'msdAssetCategoryList'),
    masterList('FETCH_MSD_ASSET_LIST', 'msdAssetList'),
    masterList('FETCH_MSD_ISSUE_TYPE_LIST', 'msdIssueTypeList'),
    masterList('FETCH_MSD_COMPLAINT_TYPE_LIST', 'msdComplaintTypeList'),
    masterList('FETCH_MSD_COMPLAINT_CATEGORY_LIST', 'msdComplaintCategoryList'),
    masterList('FETCH_MSD_MATERIAL_LIST', 'msdMaterialList'),
    masterList('FETCH_MSD_SUPPLIER_LIST', 'msdSupplierList'),
  ],
  on: {
    SET_STORE_FOR_HELP_DESK: (_, { payload }) => ({ selectedHelpDeskStore: payload }),
  },
});

export const setStoreForHelpDesk = setter<HelpDeskStore | null>('SET_STORE_FOR_HELP_DESK');
/** Selects a store. Tickets also need its e-mail address, which the employee's record contains. */
export const chooseHelpDeskStore = (storeId: string) => {
  const { employeeDetails } = getStore().getState().homeState;
  const store = employeeDetails?.stores?.find((one) => one.storeId === storeId);
  return setStoreForHelpDesk(store ?? { storeId });
};

const ask = (type: string, variables: Record<string, unknown> = {}, further?: RequestOptions) =>
  requestAction(type, { variables, ...further });

const PAGE_SIZE = 10;

interface Wanted {
  /** "" for all. */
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

const create = (type: string) => (data: NewTicket, form: string) =>
  ask(type, { userId: getLoggedInEmpId() }, { data, form });

/** `form` is the id of the draft. */
export const createTicket = create('CREATE_HELPDESK_TICKET');
export const createStoreBeatTicket = (...ticket: Parameters<typeof createTicket>) => ({
  ...create('GET_STORE_BEAT_TICKET')(...ticket),
  of: getVisitAtHand(),
});

type Id = string | number;

export const fetchHelpDeskCategoryList = () => ask('FETCH_HELPDESK_CATEGORY_LIST');
export const fetchZephCategoryList = () => ask('FETCH_ZEPH_CATEGORY_LIST');
export const fetchMsdAssetCategoryList = () => ask('FETCH_MSD_ASSET_CATEGORY_LIST');
export const fetchMsdAssetList = (storeEmailId: string, assetCategoryId: Id) =>
  ask('FETCH_MSD_ASSET_LIST', { storeEmailId, assetCategoryId });
export const fetchMsdIssueTypeList = (assetCategoryId: Id) =>
  ask('FETCH_MSD_ISSUE_TYPE_LIST', { assetCategoryId });
export const fetchMsdComplaintTypeList = () => ask('FETCH_MSD_COMPLAINT_TYPE_LIST');
export const fetchMsdComplaintCategoryList = (variables: { complaintTypeId: Id }) =>
  ask('FETCH_MSD_COMPLAINT_CATEGORY_LIST', variables);
export const fetchMsdMaterialList = (variables: { storeEmailId: string }) =>
  ask('FETCH_MSD_MATERIAL_LIST', variables);
export const fetchMsdSupplierList = (variables: { materialId: Id }) =>
  ask('FETCH_MSD_SUPPLIER_LIST', variables);
