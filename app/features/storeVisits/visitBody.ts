import { type AddedFile, toAttachments } from '@/components/files/attachments';
import type { Position } from '@/core/location';
import { getNewUserRole } from '@/core/session';
import { getStore } from '@/core/store';
import { type DateValue, formatStamp, getStoreClock, isInvalidDate } from '@/core/utils/dates';
import type {
  CreatedTask,
  LinkedAction,
  LinkedTask,
  LinkedTicket,
  StartBody,
  VisitBody,
  VisitedStore,
  VisitNotes,
} from './records';
import { type Created, getOpenVisit, type StoreBeatState } from './state';

/** What people fill in during a visit. */
export interface VisitForm extends VisitNotes {
  attachments: AddedFile[];
  /** Waits with the notes: on a shared phone the state forgets it. */
  created?: Created;
}

/** In the shortest form that reads back as the same numbers. */
export const toCoordinates = ({ latitude, longitude }: Position) => ({
  latitude: String(latitude),
  longitude: String(longitude),
});

const STAMP = 'YYYY-MM-DDTHH:mm:ss[Z]';

/** The server's stamp of a moment. */
export const convertToISO = (moment: DateValue = Date.now()): string =>
  getStoreClock(moment).format(STAMP);

const toMinute = (stamp?: string) => formatStamp(stamp, 'YYYY-MM-DDTHH:mm:00[Z]');

const getVisitor = () => {
  const { employeeDetails } = getStore().getState().homeState;
  return {
    visitorId: employeeDetails?.employeeCode,
    visitorName: employeeDetails?.employeeName,
    visitorRole: getNewUserRole() ?? undefined,
    totalStoresAssociated: employeeDetails?.stores?.length ?? 0,
  };
};

/** `startedAt` for a start that gets through only later. */
export const getStartBody = (
  { storeId, address }: VisitedStore,
  startedAt?: DateValue,
): StartBody => ({
  storeId,
  storeAddress: address,
  ...getVisitor(),
  startTime: convertToISO(startedAt),
  ...getStore().getState().storeBeatState.userCoordinate,
});

type Held = Pick<
  StoreBeatState,
  'onGoingStatusData' | 'startVisitData' | 'storeVisitTaskData' | 'storeVisitTicketData'
>;

/** Each once. What names nothing is left by an answer that had nothing to say. */
const unique = <Entry extends object>(entries: Entry[], id: keyof Entry) =>
  entries.filter(
    (entry, index) => entry[id] && entries.findIndex((one) => one[id] === entry[id]) === index,
  );

const toLinkedTask = ({ notificationId, message, recipients }: CreatedTask): LinkedTask => ({
  taskId: notificationId,
  title: message?.title,
  assignees: recipients,
});

const toLinkedTicket = ({ ticketId, ticketType, title }: LinkedTicket): LinkedTicket => ({
  ticketId,
  ticketType,
  title: ticketType === 'MAINTENANCE' ? 'Maintenance Ticket' : title,
});

/** What the visit's record holds already comes first. */
const getTasksToSave = (state: Held) =>
  unique(
    [...(getOpenVisit(state).associatedTasks ?? []), ...state.storeVisitTaskData.map(toLinkedTask)],
    'taskId',
  );

const getTicketToSave = (state: Held) =>
  unique(
    [
      ...(getOpenVisit(state).associatedTickets ?? []),
      ...state.storeVisitTicketData.map(toLinkedTicket),
    ],
    'ticketId',
  );

/** The tasks and then the tickets of the visit at hand. */
export const getTaskDataArray = (state: Held): LinkedAction[] => [
  ...getTasksToSave(state),
  ...getTicketToSave(state),
];

/**
 * The visit as it stands, to be saved. `openedAt` is when its screen opened: a visit that the server
 * has not dated began then. One that is open keeps its own store.
 */
export const onSaveHandling = (
  { storeId, address }: VisitedStore,
  { attachments, created, ...notes }: VisitForm,
  openedAt: DateValue,
): VisitBody => {
  const state = getStore().getState().storeBeatState;
  const visit = getOpenVisit(state);
  const startTime = toMinute(visit.startTime);
  return {
    visitId: visit.visitId,
    storeId: visit.storeId ?? storeId,
    storeAddress: visit.storeId ? visit.storeAddress : address,
    ...getVisitor(),
    startTime: isInvalidDate(startTime) ? toMinute(convertToISO(openedAt)) : startTime,
    latitude: visit.latitude,
    longitude: visit.longitude,
    associatedTasks: getTasksToSave(state),
    associatedTickets: getTicketToSave(state),
    attachments: toAttachments(attachments),
    ...notes,
  };
};

/** The same, to be ended now. */
export const onEndVisitHandling = (...visit: Parameters<typeof onSaveHandling>): VisitBody => ({
  ...onSaveHandling(...visit),
  endTime: toMinute(convertToISO()),
});
