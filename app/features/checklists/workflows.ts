// What happens to a submission:
//
// 1. With the tap on "Submit" it moves from its form into the queue, where it has an entry of its own.
//    It leaves the queue when the server has accepted it or people discard it.
// 2. Before it is sent, the server's copy is looked up, and colleagues' answers are taken over. Forms do
//    so themselves.
// 3. Without an answer it is sent again, with pauses. After ten minutes people may send it without the
//    look-up.
// 4. People decide if the server refuses it, or if it would replace what a colleague has completed. What
//    they decide counts for the record that they were told of: a newer one asks again. Until then the
//    entry has a `refusal` and stays where it is, see `unsent.ts`.
//
// Sections are saved in the background when people leave them. They never ask: the complete checklist
// brings their answers, too. If a colleague has submitted it already, they become such a submission.
import { buffers } from 'redux-saga';
import {
  actionChannel,
  call,
  delay,
  type Effect,
  flush,
  put,
  race,
  select,
  take,
  takeEvery,
} from 'redux-saga/effects';
import { recordApiResponseErrors } from '@/core/analytics';
import { getAccessToken, getLoggedInEmpId } from '@/core/session';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import { type AppAction, type AppState, getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { isEmptyObject } from '@/core/utils/empty';
import { noteSaved, noteSent } from '@/core/utils/merge';
import { GIVEN_UP, toShow } from '@/network/refusals';
import { requestAction } from '@/network/request';
import { callServer, duringSession, isSessionOver } from '@/network/restService';
import { SET_NETWORK_STATUS } from '@/state/connectivity';
import { discardDraft, getFormId, isTyped } from '@/state/drafts';
import { saveNow } from '@/state/persistence';
import type { Then } from '@/state/requests';
import { insist, isSilent, isTrouble, isUnfinished } from './asking';
import {
  createSubmission,
  getAnswers,
  isFlat,
  isGateClosed,
  toPost,
  withAllAnswers,
} from './document';
import {
  addToRecord,
  type Copy,
  compare,
  findCompleted,
  findCopy,
  type Limits,
  nameDraft,
  noteSection,
  openNotes,
  PATIENCE,
  readCopy,
} from './merging';
import { convertLocalImagesToBase64InChecklist } from './photos';
import {
  filledForOf,
  getNextTime,
  getWaiting,
  givesWay,
  isWhole,
  type QueueEntry,
  UPDATE_CHECK_LIST_ACTION,
  UPDATE_PARTIAL_CHECK_LIST_ACTION,
  WITHOUT_LOOK,
} from './queue';
import type { ChecklistDocument, SaveReply, Submission } from './records';
import {
  BACKGROUND_SYNC_ITEMS,
  backgroundSyncItems,
  endSync,
  handOver,
  recoverQueue,
  removeChecklistItemRequest,
  setSyncFlag,
  setSyncStatus,
  storeChecklistItemRequest,
} from './state';
import { canSubmit } from './validation';

/** The result for the form. */
export interface Sent extends SaveReply {
  /** It waits in the queue. */
  isQueued?: boolean;
}

type Saving = AppAction & Then & Pick<QueueEntry, 'type' | 'owner' | 'data'>;

const trySaving = () =>
  saveNow().then(
    () => true,
    () => false,
  );

// Before sending

/** Only people can decide. `shown` is the record that they are told of. */
const ask = (text: Parameters<typeof getText>[0], shown: string) => ({
  error_description: getText(text),
  shown,
});

/** It would replace a completed record. */
const askAbout = ({ sender, record }: Copy, { ExecuterDatails }: ChecklistDocument) => {
  // Maybe an earlier try, or what the same person has filled on another phone.
  const isOwn = sender && sender === ExecuterDatails?.EmpID;
  return ask(isOwn ? 'notKnownIfArrived' : 'filledMeanwhile', record);
};

/** The time after which people needn't wait for a submission any longer, in milliseconds. */
const WAITING = 15_000;

/**
 * The time limit of a look-up. One that hangs holds up everything else, so only repeated ones have the
 * usual minute, which slow networks need.
 */
const getLimit = ({ shown }: QueueEntry) =>
  getStore().getState().ChecklistState.silentSince === null || shown === WITHOUT_LOOK
    ? PATIENCE
    : undefined;

/** No failure: it can't be sent yet, or something else comes first. */
const NOT_NOW = { ...GIVEN_UP };

type Look<Found> = (limits: Limits) => Promise<Found>;

/**
 * A look-up that hangs holds up neither people nor what they have decided, nor the other reads: the
 * service only answers a few at a time.
 */
const unlessUrgent = <Found>(entry: QueueEntry, look: Look<Found>, limit?: number) => {
  const control = new AbortController();
  let stop = () => {};
  const urgent = new Promise<never>((_, reject) => {
    const check = () => {
      const { offlineSyncRequestQueue } = getStore().getState().ChecklistState;
      if (givesWay(offlineSyncRequestQueue, entry)) reject(NOT_NOW);
    };
    stop = getStore().subscribe(check);
    check();
  });
  return Promise.race([look({ limit, signal: control.signal }), urgent]).finally(() => {
    stop();
    control.abort();
  });
};

/** The entry as it stands now. */
const getCurrent = (entry: QueueEntry) =>
  getStore().getState().ChecklistState.offlineSyncRequestQueue[entry.id] ?? entry;

/** If nobody answers, people may have decided to send it without the look-up. That counts once. */
const unlessSilent = <Found>(entry: QueueEntry, look: Look<Found>) =>
  unlessUrgent(entry, look, getLimit(entry)).catch((error): typeof WITHOUT_LOOK => {
    const isDecided = getCurrent(entry).shown === WITHOUT_LOOK && error !== NOT_NOW;
    if (!isSilent(error) || !isDecided) throw error;
    getStore().dispatch(setSyncFlag(entry, { shown: undefined }));
    return WITHOUT_LOOK;
  });

/** After a lost answer the server may still work on what it has received, in milliseconds. */
const WORKING = 60_000;

/**
 * Whether a checklist that can be filled several times has arrived before: it must not count twice.
 * The server only tells the last record.
 */
const hasArrived = async (entry: QueueEntry) => {
  const { data, before, shown, awaitedAt = 0 } = entry;
  const body = data.checklistBody;
  const found = await unlessSilent(entry, (limits) =>
    findCompleted(body, filledForOf(entry), limits),
  );
  const last = typeof found === 'object' ? found.record : (found ?? '');
  if (before !== undefined && last !== shown && last !== WITHOUT_LOOK) {
    const isOwn = last === (await readCopy(body, body)).record;
    const isNew = last !== before;
    const isKnown = before === WITHOUT_LOOK ? !last : isOwn === isNew;
    if (!isKnown) throw ask('notKnownIfArrived', last);
    if (isOwn) return true;
    // The phone's clock may have been set back.
    if (Math.abs(Date.now() - awaitedAt) < WORKING) throw NOT_NOW;
  }
  getStore().dispatch(
    setSyncFlag(entry, { before: last, shown: undefined, awaitedAt: Date.now() }),
  );
  await trySaving();
  return false;
};

interface Ready {
  data: Submission;
  /** The server's copy that it replaces. */
  copy?: Copy;
}

/** Adds what colleagues have answered since. Undefined if the server has everything already. */
const bringTogether = async (entry: QueueEntry): Promise<Ready | undefined> => {
  const { data, seen = {}, at, isFresh, shown } = entry;
  const body = data.checklistBody;
  // Sections belong to what isn't completed yet.
  const filledFor = { ...filledForOf(entry), isRepeated: !isWhole(entry) };
  const copy = await unlessSilent(entry, (limits) => findCopy(body, filledFor, limits));
  if (!copy || copy === WITHOUT_LOOK) return { data };

  const answers = getAnswers(body);
  const { changes } = await compare(answers, copy, { seen, savedAt: at, behind: '' });
  const isAgreed = shown === copy.record;
  if (copy.isCompleted) {
    const hasAll = changes.length === Object.keys(answers).length;
    if (hasAll && changes.every(([, change]) => !change || change === 'there')) return undefined;
    if (!isAgreed) throw askAbout(copy, body);
  }
  // Nobody looks: an answer that a colleague has given to the same question stays.
  const staysOwn = isFresh || copy.isCompleted || isAgreed;
  const taken = changes.filter(
    ([, change]) => change === 'there' || (change === 'both' && !staysOwn),
  );
  const merged = withAllAnswers(
    body,
    Object.fromEntries(taken.map(([key]) => [key, copy.answers[key]])),
  );
  if (isWhole(entry) && taken.length > 0 && !isAgreed) {
    // With "No" nobody would see what a colleague has answered.
    if (isGateClosed(merged)) throw ask('filledMeanwhile', copy.record);
    if (!canSubmit(merged)) throw ask('incompleteMeanwhile', copy.record);
  }
  return { data: { ...data, checklistBody: toPost(merged) }, copy };
};

// Sending

/** The server takes nothing more of a checklist that was completed, but reports a success. */
const NOTHING_SAVED = /^nothing to save/i;

/** Throws whatever isn't a success. */
const save = async ({ type, data: { checklistBody } }: QueueEntry, ready: Submission) => {
  const isBare = isFlat(checklistBody);
  const data = await duringSession(convertLocalImagesToBase64InChecklist(ready, isBare));
  const answer = await callServer<SaveReply | null>(requestAction(type, { data }));
  const { success, description } = answer ?? {};
  const isTaken = isWhole({ type })
    ? success === true && !NOTHING_SAVED.test(description ?? '')
    : Boolean(answer) && success !== false;
  if (answer && isTaken) return answer;
  // Without the server's reason, the failure screen has texts of its own.
  throw description ? toShow({ error_description: description }) : { success };
};

/** Saves a checklist that would count twice. */
const saveNew = async (entry: QueueEntry) => {
  try {
    return await save(entry, entry.data);
  } catch (error) {
    const isLost = isUnfinished(error) || isSessionOver(error);
    getStore().dispatch(setSyncFlag(entry, { awaitedAt: isLost ? Date.now() : undefined }));
    throw error;
  }
};

const deliver = async (entry: QueueEntry): Promise<SaveReply> => {
  if (isWhole(entry) && entry.isRepeated) {
    return (await hasArrived(entry)) ? { success: true } : saveNew(entry);
  }
  // Its form has just taken over the colleagues' answers.
  const isReady = isWhole(entry) && entry.isFresh;
  const ready: Ready | undefined = isReady ? { data: entry.data } : await bringTogether(entry);
  if (!ready) return { success: true };
  if (isWhole(entry)) return save(entry, ready.data);
  await noteSection(entry, ready.data, noteSent, ready.copy);
  const answer = await save(entry, ready.data);
  if (NOTHING_SAVED.test(answer.description ?? '')) await keepLate(entry);
  else await noteSection(entry, ready.data, noteSaved, ready.copy);
  return answer;
};

/** What a failure makes of the entry. Undefined if it has no more use. */
const getMarks = (entry: QueueEntry, error: unknown): Partial<QueueEntry> | undefined => {
  const { shown } = error as Partial<ReturnType<typeof ask>>;
  if (isSessionOver(error) || isSilent(error)) return {};
  // Without a reason, the server may have taken it all the same.
  const isUnclear = isTrouble(error) || isEmptyObject(error);
  // The form still has the section's answers.
  if (!isWhole(entry)) return isUnclear ? {} : undefined;
  const reason = toShow(error).error_description ?? '';
  if (shown !== undefined) return { refusal: reason, shown };
  const before = isUnclear ? entry.before : undefined;
  return { refusal: `${getText('notAccepted')}${reason}`, shown: undefined, before };
};

function* sendEntry(entry: QueueEntry): Generator<Effect> {
  let end: AppAction = setSyncFlag(entry, { isSyncing: false, isFresh: false });
  try {
    yield put(setSyncFlag(entry, { isSyncing: true }));
    const answer = yield call(insist<SaveReply>, () => deliver(getCurrent(entry)));
    end = { ...removeChecklistItemRequest(entry), answer };
  } catch (error) {
    const marks = getMarks(getCurrent(entry), error);
    if (!marks) end = removeChecklistItemRequest(entry);
    else end = { ...end, marks: { ...marks, ...end.marks }, error };
    if (!isSessionOver(error) && error !== NOT_NOW && !marks?.shown) {
      recordApiResponseErrors(requestAction(entry.type).requestParams.url, error);
    }
  } finally {
    // Also runs if the employee signs out meanwhile.
    yield put(end);
  }
}

// From the forms

const createEntry = ({ type, data, owner, marks }: Saving, isFresh: boolean): QueueEntry => {
  const { offlineSyncRequestQueue: queue } = getStore().getState().ChecklistState;
  const entry = { at: getNextTime(queue), ...marks, type, data, owner, isFresh };
  const draft = getFormId(nameDraft(data.checklistBody, filledForOf(entry)));
  const [section] = data.checklistBody.ChecklistDetails.sections ?? [];
  const id = isWhole(entry) ? draft : `${draft}/${section.sectionName}`;
  // What people correct may have arrived, and they were told why it waits.
  const held = queue[id]?.at === entry.at ? queue[id] : undefined;
  const { before, shown, awaitedAt } = held ?? {};
  return { ...entry, id, before, shown, awaitedAt };
};

/**
 * The server takes no sections of a checklist that a colleague has submitted. What people have answered
 * since becomes a submission, about which they decide.
 */
const keepLate = async (entry: QueueEntry) => {
  const { data, frequency, isRepeated } = entry;
  const filledFor = filledForOf(entry);
  const notes = openNotes(nameDraft(data.checklistBody, filledFor));
  const isUnsent = () => {
    const state = getStore().getState();
    return isTyped(state, notes) && !state.ChecklistState.offlineSyncRequestQueue[notes.id];
  };
  if (isRepeated || !isUnsent()) return;
  const add = (limits: Limits) => addToRecord(data.checklistBody, filledFor, limits);
  const added = await unlessUrgent(entry, add).catch((error) => {
    // What takes longer than a minute would hold up everything else again and again.
    if (error !== GIVEN_UP) throw error;
  });
  if (!added || !isUnsent()) return;
  const submission = {
    type: UPDATE_CHECK_LIST_ACTION,
    data: createSubmission(added.filled, filledFor),
    owner: entry.owner,
    marks: { seen: notes.get('seen'), frequency },
  } as const;
  const { error_description: refusal, shown } = askAbout(added.copy, data.checklistBody);
  const late = { ...createEntry(submission, false), refusal, shown };
  getStore().dispatch(storeChecklistItemRequest(late));
};

/** Moves a checklist from its form into the queue, and tells the form what becomes of it. */
function* updateChecklist(action: Saving): Generator<Effect> {
  const { isConnected } = ((yield select()) as AppState).connectivityReducer;
  const isFresh = isConnected && action.isKnown !== false;
  const entry = createEntry(action, isFresh);
  yield put(storeChecklistItemRequest(entry));
  yield put(handOver(entry.data));
  yield put(discardDraft(action.form));

  let isSaved = true;
  const wait = function* (): Generator<Effect> {
    isSaved = (yield call(trySaving)) as boolean;
    yield put(backgroundSyncItems());
    // A run that ends without it has left it behind an earlier one.
    yield race([delay(isFresh ? WAITING : 0), take('SYNC_HAS_ENDED')]);
  };
  const isEnd = ({ type, item, marks }: AppAction) =>
    item?.data === entry.data &&
    (type === 'REMOVE_CHECKLIST_ITEM_REQUEST' || marks?.isSyncing === false);
  const isOffline = ({ type, payload }: AppAction) => type === SET_NETWORK_STATUS && !payload;
  const { ended, isOver } = (yield race({
    ended: take(isEnd),
    isOver: take(LOGOUT_ACTION_SUCCESS),
    isOffline: take(isOffline),
    isLate: call(wait),
  })) as { ended?: AppAction; isOver?: AppAction };
  // Whatever waits for its turn from now on needs a look at the colleagues' answers.
  if (!ended) yield put(setSyncFlag(entry, { isFresh: false }));
  let refusal = ended?.marks?.refusal && ended.error;
  if (!isSaved && !ended?.answer && !refusal) {
    refusal = toShow({ error_description: getText('notSaved') });
    yield put(setSyncFlag(entry, { refusal: refusal.error_description }));
  }
  // People may close the app at the success message.
  yield call(trySaving);
  action.onEnd?.();
  if (refusal) action.onRefused?.(refusal);
  else if (!isOver) action.onDone?.(ended?.answer ?? { isQueued: true });
}

/** Saves a section in the background. */
function* updatePartialChecklist(action: Saving): Generator<Effect> {
  const { isConnected } = ((yield select()) as AppState).connectivityReducer;
  yield put(storeChecklistItemRequest(createEntry(action, isConnected)));
  yield put(backgroundSyncItems());
}

// The queue

/**
 * Sends all entries one after the other, including new ones. Those without an answer wait for the next
 * run. Returns whether there are any.
 */
function* handleBackgroundSyncItems(): Generator<Effect, boolean> {
  // Null while somebody is only typing an id to sign in.
  const sender = getAccessToken() ? getLoggedInEmpId() : null;
  const tried = new Set<Submission>();
  try {
    while (true) {
      const { connectivityReducer, ChecklistState } = (yield select()) as AppState;
      if (!connectivityReducer.isConnected) {
        yield put(recoverQueue());
        return false;
      }
      const waiting = getWaiting(ChecklistState.offlineSyncRequestQueue, sender);
      const next = waiting.find(({ data }) => !tried.has(data));
      if (!next) return waiting.length > 0;
      if (!tried.size) yield put(setSyncStatus(true));
      tried.add(next.data);
      // With `yield*` the loop would go on after a sign-out.
      yield call(sendEntry, next);
    }
  } finally {
    if (tried.size) yield put(setSyncStatus(false));
  }
}

/** The longest pause before a retry if the connection works again without an event. */
const LONGEST_PAUSE = 15_000;

const OCCASIONS = [BACKGROUND_SYNC_ITEMS, SET_NETWORK_STATUS];

function* watchQueue(): Generator<Effect> {
  // Requests during a run start another one afterwards.
  const asked = (yield actionChannel(OCCASIONS, buffers.sliding(1))) as never;
  let isLeft = false;
  let pause = 0;
  while (true) {
    pause = isLeft ? Math.min(2 * pause + 1000, LONGEST_PAUSE) : 0;
    yield race([take(asked), ...(isLeft ? [delay(pause)] : [])]);
    // Combines several requests.
    yield delay(0);
    yield flush(asked);
    const run = { isLeft: call(handleBackgroundSyncItems), isOver: take(LOGOUT_ACTION_SUCCESS) };
    isLeft = Boolean(((yield race(run)) as { isLeft?: boolean }).isLeft);
    yield put(endSync(isLeft));
  }
}

export function* fetchChecklistsSaga(): Generator<Effect> {
  yield takeEvery(UPDATE_CHECK_LIST_ACTION, updateChecklist);
  yield takeEvery(UPDATE_PARTIAL_CHECK_LIST_ACTION, updatePartialChecklist);
  yield call(watchQueue);
}
