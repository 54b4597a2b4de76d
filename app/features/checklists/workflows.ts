import { buffers, type Task } from 'redux-saga';
import {
  actionChannel,
  call,
  delay,
  type Effect,
  flush,
  fork,
  join,
  put,
  race,
  select,
  take,
  takeEvery,
} from 'redux-saga/effects';
import { recordApiResponseErrors } from '@/core/analytics';
import { getAccessToken, getLoggedInEmpId } from '@/core/session';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import type { AppAction, AppState } from '@/core/store';
import { getText } from '@/core/texts';
import { noteSaved, noteSent } from '@/core/utils/merge';
import type { ServerError } from '@/network/apiClient';
import { GIVEN_UP, isLost, toShow } from '@/network/refusals';
import { requestAction } from '@/network/request';
import { callServer, duringSession, isSessionOver } from '@/network/restService';
import { SET_NETWORK_STATUS } from '@/state/connectivity';
import { discardDraft } from '@/state/drafts';
import { saveNow } from '@/state/persistence';
import type { Then } from '@/state/requests';
import { isFlat } from './document';
import { askPeople, complete, findLastRecord, noteSection, toRecord, UNDECIDED } from './merging';
import { convertLocalImagesToBase64InChecklist } from './photos';
import {
  createEntry,
  getWaiting,
  isWhole,
  type QueueEntry,
  UPDATE_CHECK_LIST_ACTION,
  UPDATE_PARTIAL_CHECK_LIST_ACTION,
} from './queue';
import type { SaveReply, Submission } from './records';
import {
  BACKGROUND_SYNC_ITEMS,
  backgroundSyncItems,
  removeChecklistItemRequest,
  setSyncFlag,
  setSyncStatus,
  storeChecklistItemRequest,
} from './state';

/** The result for the form. */
export interface Sent extends SaveReply {
  /** It is queued until there is a connection. */
  isQueued?: boolean;
}

type Saving = AppAction & Then & Pick<QueueEntry, 'type' | 'owner' | 'data'>;

/** The time after which people needn't wait for a submission any longer, in milliseconds. */
const PATIENCE = 15_000;

/** Null while somebody is only typing an id to sign in. */
const getSender = () => (getAccessToken() ? getLoggedInEmpId() : null);

const queueEntry = ({ type, data, owner, marks }: Saving, { ChecklistState }: AppState) =>
  createEntry(ChecklistState.offlineSyncRequestQueue, { ...marks, type, data, owner }, Date.now());

/** Set if the server didn't tell its last record before an entry was sent. */
const UNKNOWN = 'unknown';

/**
 * For a checklist that can be filled several times: whether it has arrived before. The server only
 * returns the last record, so that isn't always certain. Then people decide.
 */
function* hasArrived(entry: QueueEntry, isFromForm: boolean): Generator<Effect, boolean> {
  const last = (yield call(findLastRecord, entry)) as string | undefined;
  const { before, isForced } = entry;
  if (before === undefined || isForced) {
    yield put(setSyncFlag(entry, { before: last ?? UNKNOWN }));
    yield call(trySaving);
    return false;
  }
  if (last === undefined) throw GIVEN_UP;
  const own = (yield call(toRecord, entry.data.checklistBody)) as string;
  if (last === own && last !== before && before !== UNKNOWN) return true;
  if (last !== own && (last === before || isFromForm)) return false;
  throw askPeople('notKnownIfArrived');
}

/** The server takes no sections of a checklist that was submitted, but reports a success. */
const NOTHING_SAVED = /^nothing to save/i;

/** Sends an entry. Returns the answer and throws refusals. */
function* deliver(entry: QueueEntry, isFromForm: boolean): Generator<Effect, SaveReply> {
  const isAlone = isWhole(entry) && entry.isRepeated;
  if (isAlone && (yield* hasArrived(entry, isFromForm))) return { success: true };
  // Forms have just taken over the colleagues' answers.
  const isLatest = isFromForm || isAlone;
  const ready = (isLatest ? entry.data : yield call(complete, entry)) as Submission | undefined;
  if (!ready) return { success: true };
  const isBare = isFlat(entry.data.checklistBody);
  const data = yield call(duringSession, convertLocalImagesToBase64InChecklist(ready, isBare));
  if (!isWhole(entry)) yield call(noteSection, entry, ready, noteSent);
  const answer = (yield call(callServer, requestAction(entry.type, { data }))) as SaveReply;
  const { success, description } = answer ?? {};
  const isTaken = isWhole(entry) ? success === true : Boolean(answer) && success !== false;
  if (isTaken && NOTHING_SAVED.test(description ?? '')) {
    const isMissing = isWhole(entry) || (yield call(complete, entry, true));
    if (isMissing) throw askPeople('filledMeanwhile');
    return answer;
  }
  if (isTaken) {
    if (!isWhole(entry)) yield call(noteSection, entry, ready, noteSaved);
    return answer;
  }
  // Without the server's reason, the failure screen has texts of its own.
  throw description ? toShow({ error_description: description }) : {};
}

const trySaving = () =>
  saveNow().then(
    () => true,
    () => false,
  );

const recordFailure = (entry: QueueEntry, error: unknown) => {
  if (isSessionOver(error)) return;
  const { requestParams } = requestAction(entry.type);
  recordApiResponseErrors(requestParams.url, error);
};

/** The form is finished, because the queue has its answers. */
function* leaveForm(entry: QueueEntry, form: string): Generator<Effect> {
  yield put({ type: 'CHECKLIST_HANDED_OVER', data: entry.data });
  yield put(discardDraft(form));
}

/** True if the server may accept the same later. */
const isTemporary = (error: unknown) =>
  isLost(error) || /^5\d\d$/.test(String((error as ServerError | undefined)?.error_code));

/**
 * True if there was no answer, whatever the connection state says. A cancelled upload has a
 * message.
 */
const isUnanswered = (failure: unknown) => {
  const { code, error } = (failure ?? {}) as ServerError & { code?: string };
  return Boolean(code && !error);
};

interface Ended {
  answer?: SaveReply;
  error?: unknown;
}

/**
 * Sends an entry. It isn't cancelled when the phone goes offline: only its own result decides
 * whether it may be sent again.
 */
function* sendEntry(entry: QueueEntry, isFromForm = false): Generator<Effect, Ended> {
  let left: Partial<QueueEntry> = {};
  let isOver = false;
  try {
    const answer = yield* deliver(entry, isFromForm);
    isOver = true;
    return { answer };
  } catch (error) {
    recordFailure(entry, error);
    if (isTemporary(error)) left = { isFresh: false, tries: (entry.tries ?? 0) + 1 };
    else if (!isSessionOver(error)) {
      const { error_code, error_description } = toShow(error);
      const isUndecided = error_code === UNDECIDED;
      left = { refusal: error_description, isUndecided };
      // The form still has the section's answers, and the complete checklist brings them.
      isOver = !isWhole(entry) && !isUndecided;
    }
    return { error };
  } finally {
    // Also runs if the employee signs out meanwhile.
    if (isOver) yield put(removeChecklistItemRequest(entry));
    else yield put(setSyncFlag(entry, { ...left, isSyncing: false }));
  }
}

const isOffline = ({ type, payload }: AppAction) => type === SET_NETWORK_STATUS && !payload;

/**
 * Sends a checklist from its form. The queue gets a copy first, in case the app is killed. The form
 * keeps the answers until the server has confirmed them.
 */
function* updateChecklist(action: Saving): Generator<Effect> {
  const { form, owner, isKnown = true } = action;
  const state = (yield select()) as AppState;
  const entry = queueEntry(action, state);
  // People have left the form while it was being sent, and have submitted it again.
  if (state.ChecklistState.offlineSyncRequestQueue[entry.id]?.isSyncing) {
    action.onEnd?.();
    action.onRefused?.(toShow({ error_description: getText('syncInProgress') }));
    return;
  }
  const isOnline = isKnown && state.connectivityReducer.isConnected && owner === getSender();
  yield put(storeChecklistItemRequest({ ...entry, form, isSyncing: isOnline }));
  const isSaved = yield call(trySaving);
  const sending = isOnline && ((yield fork(sendEntry, entry, true)) as unknown as Task);
  // When nothing gets through, stop waiting: the answers are in the queue.
  const isStuck = isSaved && { offline: take(isOffline), late: delay(PATIENCE) };
  const first = sending ? yield race({ ended: join(sending), ...isStuck }) : {};
  const { answer, error } = (first as { ended?: Ended }).ended ?? {};
  const isOver = isSessionOver(error);

  let refusal: ServerError | undefined;
  if (error && !isOver && !isUnanswered(error)) refusal = error as ServerError;
  // If the answers can't be saved, the form must keep them.
  else if (!answer && !isSaved) refusal = toShow({ error_description: getText('notSaved') });
  else {
    yield put(setSyncFlag(entry, { form: undefined }));
    yield* leaveForm(entry, form);
  }
  // Save before the success message, because people may close the app then.
  yield call(trySaving);
  action.onEnd?.();
  if (refusal) action.onRefused?.(refusal);
  else if (!isOver) action.onDone?.(answer ?? { isQueued: true });
  if (answer || refusal) return;
  if (sending) yield join(sending);
  yield put(backgroundSyncItems());
}

/** Saves a section in the background. */
function* updatePartialChecklist(action: Saving): Generator<Effect> {
  const state = (yield select()) as AppState;
  const isFresh = state.connectivityReducer.isConnected;
  yield put(storeChecklistItemRequest({ ...queueEntry(action, state), isFresh }));
  yield put(backgroundSyncItems());
}

/**
 * Sends all entries one after the other, including new ones. Failed ones wait for the next run.
 * Returns whether some had no answer.
 */
function* handleBackgroundSyncItems(): Generator<Effect, boolean> {
  const tried = new Set<Submission>();
  let isLeft = false;
  try {
    while (true) {
      const { connectivityReducer, ChecklistState } = (yield select()) as AppState;
      if (!connectivityReducer.isConnected) return false;
      const next = getWaiting(ChecklistState.offlineSyncRequestQueue, getSender()).find(
        ({ data }) => !tried.has(data),
      );
      if (!next) return isLeft;
      if (!tried.size) yield put(setSyncStatus(true));
      tried.add(next.data);
      yield put(setSyncFlag(next, { isSyncing: true }));
      const { error } = yield* sendEntry(next);
      isLeft ||= error !== undefined && isTemporary(error);
    }
  } finally {
    if (tried.size) yield put(setSyncStatus(false));
  }
}

/** The pause before a retry if the connection works again without an event. */
const PAUSE = 15_000;

const canSync = ({ type, payload }: AppAction) =>
  type === BACKGROUND_SYNC_ITEMS || (type === SET_NETWORK_STATUS && payload === true);

function* watchQueue(): Generator<Effect> {
  // Requests during a run start another one afterwards.
  const asked = (yield actionChannel(canSync, buffers.sliding(1))) as never;
  let isLeft = false;
  while (true) {
    yield race([take(asked), ...(isLeft ? [delay(PAUSE)] : [])]);
    // Combines several requests, so that refused entries aren't sent for each of them.
    yield delay(0);
    yield flush(asked);
    const run = { isLeft: call(handleBackgroundSyncItems), isOver: take(LOGOUT_ACTION_SUCCESS) };
    isLeft = Boolean(((yield race(run)) as { isLeft?: boolean }).isLeft);
  }
}

export function* fetchChecklistsSaga(): Generator<Effect> {
  yield takeEvery(UPDATE_CHECK_LIST_ACTION, updateChecklist);
  yield takeEvery(UPDATE_PARTIAL_CHECK_LIST_ACTION, updatePartialChecklist);
  yield call(watchQueue);
}
