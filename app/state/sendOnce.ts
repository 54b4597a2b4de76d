import { call, delay, put, race, select, take } from 'redux-saga/effects';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import type { AppAction, AppState } from '@/core/store';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import type { ServerError } from '@/network/apiClient';
import { isLost, toRefusal } from '@/network/refusals';
import { callServer, isSessionOver, SESSION_OVER } from '@/network/restService';
import { getServerTime } from '@/network/serverClock';
import { doubtWrite, forgetWrite, keepWrite, LOOK_AGAIN, type SentWrite } from './formActions';
import { saveNow } from './persistence';

/** How a request is sent. */
export interface Sending {
  /** Sends the request, if a single call isn't enough. */
  ask?: (action: AppAction) => Promise<unknown>;
  /**
   * For writes: whether an answer means success. By default every answer without an error code
   * does.
   */
  isTaken?: (answer: unknown) => boolean;
  /**
   * For writes that must not be sent twice: searches the server's lists for a write whose answer
   * was lost. Returns it in the shape of that answer, or undefined if it isn't there.
   */
  findArrived?: (write: SentWrite) => Promise<unknown>;
  /**
   * The field of the found record, and of the answer, that tells it from earlier ones with the same
   * text. The look-up must prefer the newest.
   */
  recordId?: string;
  /** For writes that replace an earlier one: a changed form is sent again. */
  replaces?: boolean;
}

/** Pause between two look-ups while the server can't be reached. */
const PAUSE = 15_000;

/** An empty answer confirms nothing, but the look-up can. */
const SAYS_NOTHING = { message: 'The answer is empty' };

/** Ids of the records that writes of this phone have made. */
const known: unknown[] = [];

/** A failure that the app itself explains. */
export const saying = (text: string): ServerError => ({ error: text, error_description: text });

const idOf = ({ recordId }: Sending, record: unknown) =>
  recordId && (record as Record<string, unknown> | null)?.[recordId];

/** Throws whatever isn't a success. */
const getAnswer = async (kind: Sending, action: AppAction) => {
  const { ask = callServer, findArrived } = kind;
  const { isTaken = (answer) => !findArrived || !isEmpty(answer) } = kind;
  const answer = await ask(action);
  if (isTaken(answer)) return answer;
  throw findArrived && isEmpty(answer) ? SAYS_NOTHING : toRefusal(answer);
};

/** Saves the write, so that a restart knows that it may have arrived. */
function* keep({ onEnd, onDone, onRefused, isCheck, form, ...rest }: AppAction) {
  const write: SentWrite = { ...rest, sentAt: getServerTime(), known: [...known] };
  yield put(keepWrite(form, write));
  // Send it even if the storage is full.
  yield call(() => saveNow().catch(() => {}));
  return write;
}

/** Returns nothing if the server can't be reached. */
function* lookOnce(kind: Sending, write: SentWrite): Generator {
  try {
    const found = yield call(kind.findArrived as NonNullable<Sending['findArrived']>, write);
    // An earlier write may have had the same text.
    return { found: write.known?.includes(idOf(kind, found)) ? undefined : found };
  } catch (error) {
    if (isSessionOver(error)) throw error;
    yield delay(PAUSE);
  }
}

/**
 * Looks up a write until the server has told whether it has it. Returns the record, or undefined.
 * People see meanwhile that the outcome is unknown.
 */
function* look(kind: Sending, write: SentWrite, form: string): Generator {
  yield put(doubtWrite(form, true));
  let result: { found: unknown } | undefined;
  while (!result) {
    const ended = (yield race({
      result: call(lookOnce, kind, write),
      isOver: take(LOGOUT_ACTION_SUCCESS),
      again: take(LOOK_AGAIN),
    })) as { result?: { found: unknown }; isOver?: AppAction };
    // The look-up continues when this employee opens the form again.
    if (ended.isOver) throw SESSION_OVER;
    result = ended.result;
  }
  yield put(doubtWrite(form, false));
  return result.found;
}

/** True if the write may have arrived. */
const isUnknown = (error: unknown) => isLost(error) || error === SAYS_NOTHING;

/** Writes without an answer so far, by form and address. */
const underWay = new Map<string, Promise<unknown>>();

/** `isCheck` only looks up an earlier write of the form. */
function* sendForm(kind: Sending, action: AppAction): Generator {
  const { form, isCheck, requestParams } = action;

  // Another screen may be sending the same: people leave a list during an approval, come back, and
  // tap again. Both get the same answer.
  const key = `${form} ${requestParams?.url}`;
  const same = underWay.get(key);
  try {
    if (same) return yield same;
  } catch (error) {
    if (!isUnknown(error)) throw error;
  }

  // 1. Has an earlier write of this form arrived after all?
  const { draftState } = (yield select()) as AppState;
  const earlier = draftState.unanswered[form];
  const found = earlier && (yield* look(kind, earlier.write, form));
  if (found && !earlier.isChanged) return found;
  if (found && !kind.replaces) {
    yield put(forgetWrite(form));
    throw saying(getText('earlierHasArrived'));
  }
  if (isCheck || same) throw saying(getText('hasNotArrived'));

  // 2. Send this one.
  const write = yield* keep(action);
  try {
    const answer = getAnswer(kind, action);
    underWay.set(key, answer);
    return yield answer;
  } catch (error) {
    if (isSessionOver(error)) throw error;
    if (!isUnknown(error)) {
      yield put(forgetWrite(form));
      throw error;
    }
  } finally {
    underWay.delete(key);
  }

  // 3. The answer was lost. Has the write arrived?
  const arrived = yield* look(kind, write, form);
  if (arrived) return arrived;
  throw saying(getText('hasNotArrived'));
}

/** For requests that can't be looked up: after a lost answer, people are told that nobody knows. */
function* sendUnseen(kind: Sending, action: AppAction): Generator {
  const { form, isCheck, onRefused, requestParams } = action;
  const isWrite = Boolean(onRefused) && !requestParams?.isRead;
  try {
    if (isCheck) throw saying(getText('notKnownIfArrived'));
    if (form) yield* keep(action);
    return yield call(getAnswer, kind, action);
  } catch (error) {
    // After a sign-out it is told at the next sign-in.
    if (form && !isSessionOver(error)) yield put(forgetWrite(form));
    throw isWrite && isLost(error) ? saying(getText('notKnownIfArrived')) : error;
  }
}

/**
 * Sends a request. If the answer to a write is lost, the write may have arrived and must not simply
 * be sent again: `findArrived` looks it up first. The form stays locked until then, even after a
 * restart.
 */
export function* sendOnce(kind: Sending, action: AppAction): Generator {
  const canLook = action.form && kind.findArrived;
  const answer = yield* canLook ? sendForm(kind, action) : sendUnseen(kind, action);
  const id = idOf(kind, answer);
  if (id) known.push(id);
  return answer;
}
