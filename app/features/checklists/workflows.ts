import { call, type Effect, put, race, select, take, takeEvery } from 'redux-saga/effects';
import { recordApiResponseErrors } from '@/core/analytics';
import { getAccessToken, getLoggedInEmpId } from '@/core/session';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import type { AppAction, AppState } from '@/core/store';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import type { ServerError } from '@/network/apiClient';
import { toShow } from '@/network/refusals';
import { requestAction } from '@/network/request';
import { callServer, isSessionOver } from '@/network/restService';
import { SET_NETWORK_STATUS } from '@/state/connectivity';
import { discardDraft } from '@/state/drafts';
import { saveNow } from '@/state/persistence';
import type { Then } from '@/state/requests';
import { convertLocalImagesToBase64InChecklist } from './photos';
import {
  createEntry,
  generateCombinedIdentifier,
  getFingerprint,
  getWaiting,
  type QueueEntry,
  UPDATE_CHECK_LIST_ACTION,
  UPDATE_PARTIAL_CHECK_LIST_ACTION,
} from './queue';
import type { ChecklistDocument, SaveReply, Submission } from './records';
import {
  BACKGROUND_SYNC_ITEMS,
  backgroundSyncItems,
  fetchFilledChecklistData,
  removeChecklistItemRequest,
  setSyncFlag,
  setSyncStatus,
  storeChecklistItemRequest,
} from './state';

/** What a form is told of a checklist that it has sent. */
export interface Sent extends SaveReply {
  /** It waits on the phone for a connection. */
  isQueued?: boolean;
}

type Saving = AppAction & Then & { data: Submission; owner: string };

const isWhole = ({ type }: Pick<QueueEntry, 'type'>) => type === UPDATE_CHECK_LIST_ACTION;

/** Whoever only types an id to sign in is nobody yet. */
const getSender = () => (getAccessToken() ? getLoggedInEmpId() : null);

const queueEntry = ({ type, data, owner }: Saving, { ChecklistState: state }: AppState) => {
  const { ChecklistName } = data.checklistBody.Header;
  const items = [...(state.checklistData.list ?? []), ...(state.widgetSummary.list ?? [])];
  return createEntry(
    state.offlineSyncRequestQueue,
    { type: type as QueueEntry['type'], data, owner },
    Date.now(),
    items.find(({ checklistName }) => checklistName === ChecklistName),
  );
};

const handedOver = ({ data }: QueueEntry) => put({ type: 'CHECKLIST_HANDED_OVER', data });

/** A sending that was cut off may have arrived all the same: it must not be there twice. */
function* hasArrived(entry: QueueEntry): Generator<Effect, boolean> {
  const { storeId, date, checklistBody } = entry.data;
  const { ChecklistName, CheckListType } = checklistBody.Header;
  const answers = getFingerprint(checklistBody);
  const { ChecklistState: state } = (yield select()) as AppState;
  // The one there may be an earlier one with the same answers.
  const last = state.taken[generateCombinedIdentifier(entry)];
  if (last?.fingerprint === answers.join()) return false;
  const question = { storeId, date, checklistName: ChecklistName, checklistType: CheckListType };
  try {
    const filled = (yield call(
      callServer,
      fetchFilledChecklistData(question),
    )) as ChecklistDocument;
    const there = new Set(getFingerprint(filled));
    return filled.Header.CurrentStatus === 'Completed' && answers.every((one) => there.has(one));
  } catch (error) {
    // Without an answer it waits: nobody knows yet.
    if ((error as { code?: string }).code) throw error;
    return false;
  }
}

/** Gives the server's answer once it has the entry, and throws what it refuses with. */
function* deliver(entry: QueueEntry): Generator<Effect, SaveReply> {
  if (isWhole(entry) && entry.wasSent && (yield call(hasArrived, entry))) return { success: true };
  const data = yield call(convertLocalImagesToBase64InChecklist, entry.data);
  const answer = (yield call(callServer, requestAction(entry.type, { data }))) as SaveReply;
  const isTaken = isWhole(entry)
    ? answer?.success === true
    : !isEmpty(answer) && answer.success !== false;
  if (!isTaken) throw toShow({ error_description: answer?.description });
  return answer;
}

function* settle(entry: QueueEntry): Generator<Effect> {
  if (isWhole(entry)) {
    const { date, checklistBody } = entry.data;
    const fingerprint = getFingerprint(checklistBody).join();
    yield put({
      type: 'CHECKLIST_TAKEN',
      key: generateCombinedIdentifier(entry),
      date,
      fingerprint,
    });
  }
  yield put(removeChecklistItemRequest(entry));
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

/** The entry has the answers from now on, and its form is done with. */
function* leaveForm(entry: QueueEntry, form: string): Generator<Effect> {
  yield handedOver(entry);
  yield put(discardDraft(form));
}

const isLost = ({ type, payload }: AppAction) => type === SET_NETWORK_STATUS && !payload;

/**
 * A form sends its checklist. It goes by the queue, so that an app that is killed now sends it when
 * it is started again; until the server has it, the form keeps its answers, too.
 */
function* updateChecklist(action: Saving): Generator<Effect> {
  const { form, owner } = action;
  const state = (yield select()) as AppState;
  const entry = queueEntry(action, state);
  const earlier = state.ChecklistState.offlineSyncRequestQueue[entry.id];
  // People have left the form while it was sending, and have come back to it.
  if (earlier?.form && earlier.isSyncing) {
    action.onEnd?.();
    action.onRefused?.(toShow({ error_description: getText('syncInProgress') }));
    return;
  }
  let after: (() => void) | undefined;
  /** Nothing if the connection goes meanwhile: then it waits like any other. */
  function* send(): Generator<Effect, SaveReply | undefined> {
    yield put(storeChecklistItemRequest({ ...entry, form, isSyncing: true }));
    yield call(trySaving);
    const ended = yield race({ answer: call(deliver, entry), lost: take(isLost) });
    return (ended as { answer?: SaveReply }).answer;
  }
  try {
    const isOnline = state.connectivityReducer.isConnected && owner === getSender();
    const answer = isOnline ? yield* send() : undefined;
    if (answer) yield* settle(entry);
    else {
      yield put(storeChecklistItemRequest({ ...entry, wasSent: isOnline || entry.wasSent }));
      // Only then is it safe to leave the form.
      if (!(yield call(trySaving))) throw toShow({ error_description: getText('notSaved') });
    }
    yield* leaveForm(entry, form);
    after = () => action.onDone?.(answer ?? { isQueued: true });
  } catch (error) {
    const isOver = isSessionOver(error);
    // Nobody comes back to the form of a session that is over.
    if (isOver) yield* leaveForm(entry, form);
    else {
      recordFailure(entry, error);
      after = () => action.onRefused?.(error as ServerError);
    }
    const marks = { isSyncing: false, wasSent: true, form: isOver ? undefined : form };
    yield put(setSyncFlag(entry, marks));
  }
  // People may put the phone away as soon as they read how it went.
  yield call(trySaving);
  action.onEnd?.();
  after?.();
}

/** People go on to the next section; nobody waits for this one. */
function* updatePartialChecklist(action: Saving): Generator<Effect> {
  const entry = queueEntry(action, (yield select()) as AppState);
  yield put(storeChecklistItemRequest(entry));
  yield handedOver(entry);
  yield put(backgroundSyncItems());
}

function* sendEntry(entry: QueueEntry): Generator<Effect> {
  let isDone = false;
  yield put(setSyncFlag(entry, { isSyncing: true }));
  try {
    yield call(deliver, entry);
    isDone = true;
    yield* settle(entry);
  } catch (error) {
    recordFailure(entry, error);
  } finally {
    // Also when the connection went while it was on its way.
    if (!isDone) yield put(setSyncFlag(entry, { isSyncing: false, wasSent: true }));
  }
}

/** One after the other, and what is added meanwhile as well; what fails waits for the next time. */
function* handleBackgroundSyncItems(): Generator<Effect> {
  const tried = new Set<Submission>();
  try {
    while (true) {
      const { connectivityReducer, ChecklistState } = (yield select()) as AppState;
      if (!connectivityReducer.isConnected) return;
      const next = getWaiting(ChecklistState.offlineSyncRequestQueue, getSender()).find(
        ({ data }) => !tried.has(data),
      );
      if (!next) return;
      if (!tried.size) yield put(setSyncStatus(true));
      tried.add(next.data);
      yield call(sendEntry, next);
    }
  } finally {
    if (tried.size) yield put(setSyncStatus(false));
  }
}

function* watchQueue(): Generator<Effect> {
  while (true) {
    yield take(BACKGROUND_SYNC_ITEMS);
    // A new connection knows nothing of what the last one has left hanging.
    yield race([
      call(handleBackgroundSyncItems),
      take([SET_NETWORK_STATUS, LOGOUT_ACTION_SUCCESS]),
    ]);
  }
}

export function* fetchChecklistsSaga(): Generator<Effect> {
  yield takeEvery(UPDATE_CHECK_LIST_ACTION, updateChecklist);
  yield takeEvery(UPDATE_PARTIAL_CHECK_LIST_ACTION, updatePartialChecklist);
  yield call(watchQueue);
}
