/*
 * Keeps the notification inbox in the store under notificationState and builds the actions that
 * load it, count it and report entries as delivered or read. The request actions go through
 * askGateway, and their type names match the entries under requests in the slice, which name the
 * field that an answer belongs to. A changed page size and a new list are separate steps, so a
 * longer inbox takes both.
 */
import { askGateway, type Sent } from '@/network/request';
import { type RequestFields, requestFields } from '@/state/requests';
import { setter } from '@/state/setter';
import { defineSlice } from '@/state/slice';

/** What an entry of the inbox is about. */
export type Redirection = Sent<{
  /** The kind of target, in upper or lower case. */
  redirectionTarget: string;
  /**
   * Can be a number or a string, so convert it before comparing it strictly with an id from
   * elsewhere.
   */
  requestId: string | number;
  storeId: string;
  s3KeyPath: string;
  fileName: string;
}>;

export type SystemNotification = Sent<{
  notificationId: string;
  /** The first entry is the employee whose inbox it is. */
  recipients: Sent<{ acknowledgement: string }>[];
  message: Sent<{ title: string; messageDetail: string }>;
  createdDateTime: string;
  redirection: Sent<{ redirectionParameters: Redirection }>;
}>;

interface Answers {
  /**
   * The count is missing until an answer has brought one, which is not the same as a count of
   * zero.
   */
  notificationCount: { count?: number };
  markNotificationDelivered: object;
  readAcknowledgement: object;
}

interface NotificationState extends RequestFields<Answers> {
  /**
   * Starts as an empty object, so readers must cope with both content and totalElements being
   * absent.
   */
  notificationListData: Sent<{ content: SystemNotification[]; totalElements: number }>;
  notificationDataError: object;
  notificationDataLoader: boolean;
  /** The inbox has no pages: "more" requests a longer list. */
  notificationPageSize: number;
}

declare module '@/core/store' {
  interface AppState {
    notificationState: NotificationState;
  }
}

export const PAGE_SIZE = 10;

const initial: NotificationState = {
  ...requestFields<Answers>({
    notificationCount: {},
    markNotificationDelivered: {},
    readAcknowledgement: {},
  }),
  notificationListData: {},
  notificationDataError: {},
  notificationDataLoader: false,
  notificationPageSize: PAGE_SIZE,
};

export const notificationSlice = defineSlice<NotificationState>({
  name: 'notificationState',
  initial,
  omitsNulls: true,
  requests: [
    {
      type: 'GET_NOTIFICATIONS_DATA',
      data: 'notificationListData',
      stem: 'notificationData',
      empty: {},
    },
    { type: 'GET_NOTIFICATION_COUNT', data: 'notificationCount', empty: {}, failed: 'keep' },
    { type: 'MARK_NOTIFICATION_DELIVERED', data: 'markNotificationDelivered', fresh: true },
    {
      type: 'SEND_READ_ACKNOWLEDGEMENT_NOTIFICATION',
      data: 'readAcknowledgement',
      fresh: true,
      // Acknowledgements are told apart by the notification they belong to.
      key: ({ notificationId }) => notificationId,
    },
  ],
  on: { SET_NOTIFICATION_PAGE_SIZE: (_, { payload }) => ({ notificationPageSize: payload }) },
});

/**
 * By default this asks for page 0 with 10 entries and an empty search text. It doesn't read
 * notificationPageSize, so a caller that wants the longer list has to pass that size itself.
 */
export const fetchNotificationList = (pageNo = 0, pageSize = PAGE_SIZE, searchText = '') =>
  askGateway('GET_NOTIFICATIONS_DATA', { variables: { pageNo, pageSize, searchText } });
export const fetchNotificationCount = () => askGateway('GET_NOTIFICATION_COUNT');
export const markNotificationDelivered = (notificationIds: string[]) =>
  askGateway('MARK_NOTIFICATION_DELIVERED', { data: notificationIds });
export const sendReadAcknowledgement = (notificationId: string) =>
  askGateway('SEND_READ_ACKNOWLEDGEMENT_NOTIFICATION', {
    variables: { notificationId },
    fields: { notificationId },
  });
/**
 * Changes the number in the state and nothing else; the list has to be requested again with it.
 */
export const setNotificationPageSize = setter<number>('SET_NOTIFICATION_PAGE_SIZE');
