import type { Attachment } from '@/components/files/addedFiles';
import { type AppAction, type AppState, getStore } from '@/core/store';
import { findChanges, noteSeen, type Seen, type Texts } from '@/core/utils/merge';
import { discardDraft, openDraft } from '@/state/drafts';
import { IGNORE } from '@/state/requests';
import { setter } from '@/state/setter';
import type * as Visits from '../records';

type StoreBeatState = AppState['storeBeatState'];

/**
 * The visit that was begun on this phone, until the server has it. A draft waits for its employee; the
 * start sends it, which discards it.
 */
export const openBegun = () => openDraft<{ visit?: Visits.BegunVisit }>('visit start', {});
export const findBegun = () => openBegun().get('visit');
export const forgetBegun = () => getStore().dispatch(discardDraft(openBegun().id));

export const setSeenVisit = setter<Seen>('SET_SEEN_VISIT');
/** Sets the visit on this phone until the server's status has loaded. */
export const setOpenVisit = setter<Visits.Visit>('SET_OPEN_VISIT');
/** Clears the visit before a new one and after its end. */
export const resetState = () => ({ type: 'RESET_STORE_BEAT_STATE' });

/** The open visit: the server's record, or the answer to its start. */
export const getOpenVisit = ({
  onGoingStatusData: { onGoingVisitStatus, storeVisitResponse },
  startVisitData,
}: Pick<StoreBeatState, 'onGoingStatusData' | 'startVisitData'>): Visits.Visit =>
  (onGoingVisitStatus && storeVisitResponse) || startVisitData;

/** What people change in a visit: notes and lists. */
const CHANGED = [
  'brightSpots',
  'setbacksAndChallenges',
  'growthIdeas',
  'privateNotes',
  'attachments',
  'associatedTasks',
  'associatedTickets',
] as const;

const idsOf = (list: (Attachment & Visits.LinkedAction)[]) =>
  list.map(({ url, taskId, ticketId }) => url ?? taskId ?? ticketId).join();

/** An answer may lack some fields. */
export const textsOf = (visit: Visits.Visit): Texts =>
  Object.fromEntries(
    CHANGED.flatMap((field) => {
      const value = visit[field];
      if (value === undefined) return [];
      return [[field, Array.isArray(value) ? idsOf(value) : String(value)]];
    }),
  );

/** What the server has had of the open visit, as far as this phone knows. */
export const getSeen = (state: StoreBeatState): Seen => ({
  ...noteSeen({}, textsOf(getOpenVisit(state))),
  ...state.seenVisit,
});

/** The server's copy of the open visit. It may lag behind the last save of this phone, which stays. */
const keepSaved = (copy: Visits.Visit, state: StoreBeatState): Visits.Visit => {
  const held = getOpenVisit(state);
  if (held.visitId !== copy.visitId) return copy;
  const seen = getSeen(state);
  const there = textsOf(copy);
  const changes = findChanges(seen, textsOf(held), there);
  getStore().dispatch(setSeenVisit(noteSeen(seen, there, changes)));
  const own = Object.entries(held).filter(([field]) => changes[field] === 'here');
  return { ...copy, ...Object.fromEntries(own) };
};

export const receiveStatus = (
  status: Visits.OngoingStatus,
  _: AppAction,
  state: StoreBeatState,
) => {
  const { storeVisitResponse: copy } = status;
  if (copy?.visitId && copy.storeId === findBegun()?.storeId) forgetBegun();
  return copy ? { ...status, storeVisitResponse: keepSaved(copy, state) } : status;
};

/** Takes over what another phone has saved in the same visit. */
export const renew = (
  { storeVisitResponse: saved }: Visits.OngoingStatus,
  { visitId }: AppAction,
  state: StoreBeatState,
) => {
  const visit = getOpenVisit(state);
  const isSame = saved && saved.visitId === visitId && visit.visitId === visitId;
  if (isSame) getStore().dispatch(setOpenVisit({ ...visit, ...keepSaved(saved, state) }));
  return IGNORE;
};
