import { type AddedFile, toAttachments } from '@/components/files/addedFiles';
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

/** The fields of the form. */
export interface VisitForm extends VisitNotes {
  attachments: AddedFile[];
  /**
   * The server's photos when the list was last changed on this phone. Tells those that another phone
   * has added since from those that were removed here.
   */
  knownPhotos?: string[];
  /** What the server had of each note when people began to change it on this phone. */
  knownNotes?: Partial<VisitNotes>;
  /** Stored with the notes, because another employee's sign-in clears the state. */
  created?: Created;
}

/** Without unnecessary zeros. */
export const toCoordinates = ({ latitude, longitude }: Position) => ({
  latitude: String(latitude),
  longitude: String(longitude),
});

const STAMP = 'YYYY-MM-DDTHH:mm:ss[Z]';

/** A timestamp in the server's format. */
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

/** `startedAt` is set if the start is sent later. */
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

/** Removes duplicates, and entries without an id from empty answers. */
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

/** Tasks that the visit already has come first. */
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

/** The tasks and the tickets of the current visit. */
export const getTaskDataArray = (state: Held): LinkedAction[] => [
  ...getTasksToSave(state),
  ...getTicketToSave(state),
];

/**
 * The body that saves the visit. `openedAt` is the time when the screen opened, which counts as the
 * start if the server has none. An open visit keeps its store.
 */
export const onSaveHandling = (
  { storeId, address }: VisitedStore,
  { attachments, knownPhotos, knownNotes, created, ...notes }: VisitForm,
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

/** The body that ends the visit now. */
export const onEndVisitHandling = (...visit: Parameters<typeof onSaveHandling>): VisitBody => ({
  ...onSaveHandling(...visit),
  endTime: toMinute(convertToISO()),
});
