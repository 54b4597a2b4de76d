import { findMessage } from '@/components/recipients/findMessage';
import { Announcements } from '@/core/constants/shared';
import { getLoggedInEmpId } from '@/core/session';
import { askGateway, type Sent } from '@/network/request';
import { callServer } from '@/network/restService';
import { listed } from '@/state/arrivals';
import { getFormId } from '@/state/drafts';
import type { SentWrite } from '@/state/formActions';
import { type RequestFields, type RequestKind, requestFields, writesOf } from '@/state/requests';
import { setter } from '@/state/setter';
import { defineSlice } from '@/state/slice';
import type { Announcement, AnnouncementPage, NewAnnouncement } from './records';

interface Answers {
  /** The newest that one has received. */
  quickViewData: AnnouncementPage;
  announcementsReceivedData: AnnouncementPage;
  announcementsCreatedData: AnnouncementPage;
  /** Counts the unread ones. */
  announcementCount: { count?: number };

  acknowledgementData: object;
  createdAnnouncementData: Announcement;
  announcementsDeleteData: object;
}

interface AnnouncementsState extends RequestFields<Answers> {
  editSuccessMsg: object;
  editError: object;
  editLoader: boolean;
  /** The lists have no pages: "more" requests a longer list. */
  receivedPageSize: number;
  createdPageSize: number;
}

declare module '@/core/store' {
  interface AppState {
    announementsState: AnnouncementsState;
  }
}

const initial: AnnouncementsState = {
  ...requestFields<Answers>({
    quickViewData: {},
    announcementsReceivedData: {},
    announcementsCreatedData: {},
    announcementCount: {},
    acknowledgementData: {},
    createdAnnouncementData: {},
    announcementsDeleteData: {},
  }),
  editSuccessMsg: {},
  editError: {},
  editLoader: false,
  receivedPageSize: Announcements.PageSize,
  createdPageSize: Announcements.PageSize,
};

type Kind = RequestKind<AnnouncementsState>;

/** A failed refresh keeps the old list. */
const list = (type: string, data: Kind['data']): Kind => ({
  type,
  data,
  empty: {},
  failed: 'keep',
});

const write = writesOf<AnnouncementsState>({
  outdates: [
    'quickViewData',
    'announcementsReceivedData',
    'announcementsCreatedData',
    'announcementCount',
  ],
});

/** The employee's latest announcements with this text. */
const findAlike = async (searchText: string) => {
  const ask = fetchCreatedAnnouncements(Announcements.PageSize, searchText);
  return listed((await callServer<Sent<AnnouncementPage> | null>(ask))?.content);
};

const findCreated = async (write: SentWrite) => {
  const { message, recipients } = write.requestParams.data as NewAnnouncement;
  const alike = await findAlike(message.title);
  const isSame = (one: Announcement) => Boolean(one.message?.isMandatory) === message.isMandatory;
  return findMessage(alike.filter(isSame), write, recipients);
};

/** Deleted announcements stay in their sender's list. */
const findDeleted = async ({ announcementId, title }: SentWrite) =>
  (await findAlike(title)).find(
    ({ notificationId, status }) => notificationId === announcementId && status === 'DELETED',
  );

export const announcementSlice = defineSlice<AnnouncementsState>({
  name: 'announementsState',
  initial,
  omitsNulls: true,
  requests: [
    list('GET_ANNOUNCEMENTS_QUICK_VIEW', 'quickViewData'),
    list('GET_RECEIVED_ANNOUNCEMENTS', 'announcementsReceivedData'),
    list('GET_CREATED_ANNOUNCEMENTS', 'announcementsCreatedData'),
    { type: 'GET_ANNOUNCEMNET_COUNT', data: 'announcementCount', empty: {}, failed: 'keep' },
    write('SEND_READ_ACKNOWLEDGEMENT', 'acknowledgementData', {
      key: ({ announcementId }) => announcementId,
      outdates: ['quickViewData', 'announcementsReceivedData', 'announcementCount'],
    }),
    write('CREATE_ANNOUNCEMENT', 'createdAnnouncementData', {
      called: 'announcement',
      findArrived: findCreated,
      recordId: 'notificationId',
    }),
    write('EDIT_ANNOUNCEMENT', 'editSuccessMsg', { stem: 'edit' }),
    write('DELETE_ANNOUNCEMENT', 'announcementsDeleteData', {
      called: 'deleteTitle',
      findArrived: findDeleted,
    }),
  ],
  on: {
    SET_RECEIVED_PAGE_SIZE: (_, { payload }) => ({ receivedPageSize: payload }),
    SET_CREATED_PAGE_SIZE: (_, { payload }) => ({ createdPageSize: payload }),
  },
});

export const setReceivedPageSize = setter<number>('SET_RECEIVED_PAGE_SIZE');
export const setCreatedPageSize = setter<number>('SET_CREATED_PAGE_SIZE');

/** Lists always start at the first entry. */
const askForList = (type: string, listType: 'received' | 'created') => {
  return (pageSize: number, searchText = '') =>
    askGateway(type, { variables: { listType, pageNo: 0, pageSize, searchText } });
};

const QUICK_VIEW_SIZE = 3;
const fetchNewest = askForList('GET_ANNOUNCEMENTS_QUICK_VIEW', 'received');

export const fetchQuickViewAnnouncements = () => fetchNewest(QUICK_VIEW_SIZE);
export const fetchReceivedAnnouncements = askForList('GET_RECEIVED_ANNOUNCEMENTS', 'received');
export const fetchCreatedAnnouncements = askForList('GET_CREATED_ANNOUNCEMENTS', 'created');
export const fetchAnnouncementCount = () => askGateway('GET_ANNOUNCEMNET_COUNT');

export const sendReadAcknowledgement = (announcementId: number) =>
  askGateway('SEND_READ_ACKNOWLEDGEMENT', {
    variables: { announcementId },
    fields: { announcementId },
  });
/** `form` is the id of the draft. */
export const createAnnouncement = (data: NewAnnouncement, form: string) =>
  askGateway('CREATE_ANNOUNCEMENT', { data, form });
/** The only possible change is to make it mandatory. */
export const editAnnouncement = (announcementID?: number) =>
  askGateway('EDIT_ANNOUNCEMENT', { data: { announcementID, status: true } });
export const deleteAnnouncement = ({ notificationId: announcementId, message }: Announcement) =>
  askGateway('DELETE_ANNOUNCEMENT', {
    variables: { announcementId, employeeCode: getLoggedInEmpId() },
    fields: { announcementId, title: message?.title },
    form: getFormId(`deletion of announcement ${announcementId}`),
  });
