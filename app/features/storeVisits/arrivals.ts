import { askGateway, type Sent } from '@/network/request';
import { callServer } from '@/network/restService';
import type { SentWrite } from '@/state/formActions';
import type { OngoingStatus, Visit, VisitBody } from './records';

// Looks up writes whose answer was lost in the server's records of visits.

/** Rejects if the server gives no clear answer, so that the look-up is repeated. */
const readStatus = async (): Promise<OngoingStatus> => {
  const status = await callServer<Sent<OngoingStatus> | null>(askGateway('ON_GOING_STATUS'));
  if (typeof status?.onGoingVisitStatus !== 'boolean') throw new Error('The status is unknown');
  return status as OngoingStatus;
};

const NOTES = ['brightSpots', 'setbacksAndChallenges', 'growthIdeas', 'privateNotes'] as const;

/** Whether the server has all notes that were written on this phone. */
export const hasNotes = (visit: Visit | null, own: VisitBody) =>
  NOTES.every((note) => !own[note] || visit?.[note] === own[note]);

const listIds = ({ attachments, associatedTasks, associatedTickets }: Visit) =>
  [
    attachments?.map(({ url }) => url),
    associatedTasks?.map(({ taskId }) => taskId),
    associatedTickets?.map(({ ticketId }) => ticketId),
  ].join(';');

const isSame = (visit: Visit, own: VisitBody) =>
  NOTES.every((note) => (visit[note] ?? '') === own[note]) && listIds(visit) === listIds(own);

/** An employee has only one open visit. If it is in this store, it is the started one. */
export const findStarted = async ({ requestParams }: SentWrite) => {
  const { storeVisitResponse: visit } = await readStatus();
  return visit?.storeId === requestParams.data.storeId ? visit : undefined;
};

export const findSaved = async ({ requestParams }: SentWrite) => {
  const { storeVisitResponse: visit } = await readStatus();
  const { data } = requestParams;
  return visit && visit.visitId === data.visitId && isSame(visit, data) ? visit : undefined;
};

export const findEnded = async ({ requestParams }: SentWrite) => {
  const { data } = requestParams;
  const visit = await callServer<Visit | null>(
    askGateway('GET_VISIT_BY_ID', { variables: { visitId: data.visitId } }),
  );
  return visit?.endTime && hasNotes(visit, data) ? visit : undefined;
};

export const findAbandoned = async ({ visitId }: SentWrite) => {
  const { onGoingVisitStatus, storeVisitResponse } = await readStatus();
  const isOpen = onGoingVisitStatus && (storeVisitResponse?.visitId ?? visitId) === visitId;
  return isOpen ? undefined : { visitId };
};
