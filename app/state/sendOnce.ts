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

interface Kind {
  ask?: (action: AppAction) => Promise<unknown>;
  isTaken?: (answer: unknown) => boolean;
  findArrived?: (write: SentWrite) => Promise<unknown>;
  recordId?: string;
  replaces?: boolean;
}

/** Pause between two look-ups while the server can't be reached. */
const PAUSE = 15_000;

const saying = (text: string): ServerError => ({ error: text, error_description: text });

/** An empty answer confirms nothing, but the look-up can. */
const SAYS_NOTHING = { message: 'The answer is empty' };

/** Ids of the records that writes of this phone have made. */
const known: unknown[] = [];

const idOf = ({ recordId }: Kind, record: unknown) =>
  recordId && (record as Record<string, unknown> | null)?.[recordId];

const ask = async ({ ask = callServer, isTaken, findArrived }: Kind, action: AppAction) => {
  const answer = await ask(action);
  if (isTaken ? isTaken(answer) : !findArrived || !isEmpty(answer)) return answer;
  throw isEmpty(answer) && findArrived ? SAYS_NOTHING : toRefusal(answer);
};

function* lookOnce(kind: Kind, write: SentWrite): Generator {
  try {
    const found = yield call(kind.findArrived as NonNullable<Kind['findArrived']>, write);
    // An earlier write may have had the same text.
    return { found: write.known?.includes(idOf(kind, found)) ? undefined : found };
  } catch (error) {
    if (isSessionOver(error)) throw error;
    yield delay(PAUSE);
  }
}

/**
 * Looks up a write until the server has told whether it has it. Returns the record, or undefined.
 */
function* look(kind: Kind, write: SentWrite): Generator {
  while (true) {
    const { result, isOver } = (yield race({
      result: call(lookOnce, kind, write),
      isOver: take(LOGOUT_ACTION_SUCCESS),
      again: take(LOOK_AGAIN),
    })) as { result?: { found: unknown }; isOver?: AppAction };
    // The look-up continues when this employee opens the form again.
    if (isOver) throw SESSION_OVER;
    if (result) return result.found;
  }
}

function* clearDoubt(kind: Kind, write: SentWrite, form: string): Generator {
  yield put(doubtWrite(form, true));
  const found = yield* look(kind, write);
  yield put(doubtWrite(form, false));
  return found;
}

/**
 * Looks up an earlier write of this form first. If the form was changed since, that write doesn't
 * count as the new one.
 */
function* settleEarlier(kind: Kind, form: string): Generator {
  const { draftState } = (yield select()) as AppState;
  const earlier = draftState.unanswered[form];
  const found = earlier && (yield* clearDoubt(kind, earlier.write, form));
  if (!found || !earlier.isChanged) return found;
  if (kind.replaces) return undefined;
  yield put(forgetWrite(form));
  throw saying(getText('earlierHasArrived'));
}

function* keep({ onEnd, onDone, onRefused, isCheck, form, ...rest }: AppAction): Generator {
  const write = { ...rest, sentAt: getServerTime(), known: [...known] };
  yield put(keepWrite(form, write));
  // Send it even if the storage is full.
  yield call(() => saveNow().catch(() => {}));
  return write;
}

/** For requests that can't be looked up: after a lost answer, people are told that nobody knows. */
function* sendUnseen(kind: Kind, action: AppAction): Generator {
  const { form, isCheck, onRefused, requestParams } = action;
  const isWrite = Boolean(onRefused) && !requestParams?.isRead;
  try {
    if (isCheck) throw saying(getText('notKnownIfArrived'));
    if (form) yield* keep(action);
    return yield call(ask, kind, action);
  } catch (error) {
    if (form) yield put(forgetWrite(form));
    throw isWrite && isLost(error) ? saying(getText('notKnownIfArrived')) : error;
  }
}

function* send(kind: Kind, action: AppAction): Generator {
  const { form, isCheck } = action;
  if (!form || !kind.findArrived) return yield* sendUnseen(kind, action);

  const earlier = yield* settleEarlier(kind, form);
  if (earlier) return earlier;
  if (!isCheck) {
    const write = (yield* keep(action)) as SentWrite;
    try {
      return yield call(ask, kind, action);
    } catch (error) {
      if (isSessionOver(error)) throw error;
      if (!isLost(error) && error !== SAYS_NOTHING) {
        yield put(forgetWrite(form));
        throw error;
      }
    }
    const found = yield* clearDoubt(kind, write, form);
    if (found) return found;
  }
  throw saying(getText('hasNotArrived'));
}

/**
 * Sends a request. If the answer to a write is lost, the write may have arrived and must not simply
 * be sent again: `findArrived` looks it up first. The form stays locked until then, even after a
 * restart.
 */
export function* sendOnce(kind: Kind, action: AppAction): Generator {
  const answer = yield* send(kind, action);
  const id = idOf(kind, answer);
  if (id) known.push(id);
  return answer;
}
