import { call, delay, put, race, take } from 'redux-saga/effects';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import type { AppAction } from '@/core/store';
import { getText, type TextKey } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import type { ServerError } from '@/network/apiClient';
import { isCancelled, isLost, toRefusal } from '@/network/refusals';
import { callServer, isSessionOver, SESSION_OVER } from '@/network/restService';
import { getServerTime } from '@/network/serverClock';
import { Alike } from './arrivals';
import {
  claimRecord,
  type Doubt,
  doubtWrite,
  dropWrite,
  keepWrite,
  LOOK_AGAIN,
  SEND_AGAIN,
  type SentWrite,
  WRITE_DROPPED,
  WRITE_RECOGNISED,
} from './formActions';
import { saveNow } from './persistence';

/** How a request is sent. */
export interface Sending {
  /** For writes: what people have asked for, in the words of the app. */
  called?: TextKey;
  /** Sends the request, if a single call isn't enough. */
  ask?: (action: AppAction) => Promise<unknown>;
  /**
   * For writes: whether an answer means success. By default every answer without an error code
   * does, except an empty one to a form.
   */
  isTaken?: (answer: unknown) => boolean;
  /**
   * For writes: searches the server's records for one whose answer was lost. Gives it in the shape of
   * that answer if it is certainly this one, an `Alike` if only people can tell, or nothing. If unset,
   * people decide without it.
   */
  findArrived?: (write: SentWrite) => Promise<unknown>;
  /** The answer's field with the id of the record that the write has made. */
  recordId?: string;
  /** For writes that do no harm if they arrive twice: after a lost answer people are only told. */
  isRepeatable?: boolean;
}

/**
 * Pauses between the look-ups after a lost answer, because the server may still be working. Afterwards
 * people decide when to look.
 */
const PAUSES = [3, 5, 10, 20, 30, 60, 60];

/** An empty answer neither confirms nor refuses a form. */
const SAYS_NOTHING = { message: 'The answer is empty' };

const DROPPED = { message: 'People have given it up' };

/** True if people have given up a write whose answer was lost. */
export const isDropped = (error: unknown) => error === DROPPED;

/** A failure that the app itself explains. */
export const saying = (text: string): ServerError => ({ error: text, error_description: text });

/** Throws whatever isn't a success. */
const getAnswer = async ({ ask = callServer, isTaken }: Sending, action: AppAction) => {
  const answer = await ask(action);
  const saysNothing = Boolean(action.form) && isEmpty(answer);
  if (isTaken ? isTaken(answer) : !saysNothing) return answer;
  throw saysNothing ? SAYS_NOTHING : toRefusal(answer);
};

/** Names a write by its kind and its title, or else its store. */
const nameWrite = ({ called }: Sending, action: AppAction) => {
  const { message, ...known } = { ...action, ...action.request, ...action.requestParams.data };
  // The server shows some tickets by their description.
  const title = message?.title || known.title || known.description;
  const subject = title || known.storeId || known.store;
  return [called && getText(called), subject].filter(Boolean).join(': ');
};

/** Saves the write, so that a restart knows that it may have arrived. */
function* keep(kind: Sending, { onEnd, onDone, onRefused, onDoubt, form, ...rest }: AppAction) {
  const write: SentWrite = { ...rest, sentAt: getServerTime(), name: nameWrite(kind, rest) };
  yield put(keepWrite(form, write));
  // Send it even if the storage is full.
  yield call(() => saveNow().catch(() => {}));
  return write;
}

/** What people decide about this form. */
const decision =
  (form: string, ...types: string[]) =>
  ({ type, id }: AppAction) =>
    id === form && types.includes(type);

/** Searches the server once. `found` is what is certainly the write. */
const look = async (
  { findArrived }: Sending,
  write: SentWrite,
): Promise<Omit<Doubt, 'isLooking'> & { found?: unknown }> => {
  if (!findArrived) return { outcome: 'untold' };
  try {
    const found = await findArrived(write);
    return found instanceof Alike ? { outcome: 'alike', ...found } : { outcome: 'missing', found };
  } catch (error) {
    if (isSessionOver(error)) throw error;
    return { outcome: 'unknown' };
  }
};

/** Looks a write up until it is found. */
function* search(kind: Sending, write: SentWrite, form: string): Generator {
  const pauses = kind.findArrived ? [...PAUSES] : [];
  let doubt: Omit<Doubt, 'isLooking'> = {};
  while (true) {
    yield put(doubtWrite(form, { ...doubt, isLooking: true }));
    const { found, ...told } = (yield call(look, kind, write)) as Awaited<ReturnType<typeof look>>;
    if (found) return found;
    doubt = told;
    yield put(doubtWrite(form, { ...doubt, isLooking: false }));
    const pause = pauses.shift();
    yield race([
      take(decision(form, LOOK_AGAIN)),
      ...(pause === undefined ? [] : [delay(pause * 1000)]),
    ]);
  }
}

/** True if the write may have arrived. */
const isUnknown = (error: unknown) => isLost(error) || error === SAYS_NOTHING;

/** An action with a `write` begins with the search for that. */
function* sendForm(kind: Sending, action: AppAction): Generator {
  const { form, onDoubt } = action;
  const write: SentWrite = action.write ?? (yield* keep(kind, action));
  for (let isWanted = !action.write; ; isWanted = true) {
    try {
      if (isWanted) return yield call(getAnswer, kind, action);
    } catch (error) {
      if (isSessionOver(error)) throw error;
      if (!isUnknown(error) || isCancelled(error)) {
        yield put(dropWrite(form));
        throw isUnknown(error) ? saying(getText('notKnownIfArrived')) : error;
      }
    }
    onDoubt?.();
    const { found, decided, isOver } = (yield race({
      found: call(search, kind, write, form),
      decided: take(decision(form, SEND_AGAIN, WRITE_DROPPED, WRITE_RECOGNISED)),
      isOver: take(LOGOUT_ACTION_SUCCESS),
    })) as { found?: unknown; decided?: AppAction; isOver?: AppAction };
    if (found) return found;
    // The search goes on when this employee opens the form again.
    if (isOver) throw SESSION_OVER;
    if (decided?.type === WRITE_DROPPED) throw DROPPED;
    if (decided?.type === WRITE_RECOGNISED) return decided.record;
  }
}

function* sendPlainly(kind: Sending, action: AppAction): Generator {
  const isWrite = Boolean(action.onRefused) && !action.requestParams?.isRead;
  try {
    return yield call(getAnswer, kind, action);
  } catch (error) {
    throw isWrite && isUnknown(error) ? saying(getText('notKnownIfArrived')) : error;
  }
}

/**
 * Sends a request. If the answer to a form is lost, it may have arrived: the app searches the server
 * for it, and people can send it again or give it up at any time. It counts as arrived only if that
 * is certain.
 */
export function* sendOnce(kind: Sending, action: AppAction): Generator {
  const isPursued = action.form && !kind.isRepeatable;
  const answer = yield* isPursued ? sendForm(kind, action) : sendPlainly(kind, action);
  const record = kind.recordId && (answer as Record<string, unknown> | null)?.[kind.recordId];
  if (record) yield put(claimRecord(record));
  return answer;
}
