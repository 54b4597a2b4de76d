import { call, delay, put, race, take } from 'redux-saga/effects';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import type { AppAction } from '@/core/store';
import { getText } from '@/core/texts';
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

/** Saves the write, so that a restart knows that it may have arrived. */
function* keep({ onEnd, onDone, onRefused, onDoubt, form, ...rest }: AppAction) {
  const write: SentWrite = { ...rest, sentAt: getServerTime() };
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

interface Told extends Pick<Doubt, 'outcome' | 'words'> {
  /** What is certainly the write. */
  found?: unknown;
  /** What may be it. */
  record?: unknown;
}

/** Searches the server once. */
const look = async ({ findArrived }: Sending, write: SentWrite): Promise<Told> => {
  if (!findArrived) return { outcome: 'untold' };
  try {
    const found = await findArrived(write);
    return found instanceof Alike ? { outcome: 'alike', ...found } : { outcome: 'missing', found };
  } catch (error) {
    if (isSessionOver(error)) throw error;
    return { outcome: 'unknown' };
  }
};

/** Looks a write up until it is found, or people recognise it. */
function* search(kind: Sending, write: SentWrite, form: string): Generator {
  const pauses = [...PAUSES];
  let doubt: Doubt = { isLooking: true };
  while (true) {
    yield put(doubtWrite(form, { ...doubt, isLooking: true }));
    const told = (yield call(look, kind, write)) as Told;
    if (told.found) return told.found;
    doubt = { isLooking: false, outcome: told.outcome, words: told.words };
    yield put(doubtWrite(form, doubt));

    const isOpen = told.outcome === 'missing' || told.outcome === 'unknown';
    const pause = isOpen && pauses.shift();
    const next = (yield race({
      isOurs: take(decision(form, WRITE_RECOGNISED)),
      isAsked: take(decision(form, LOOK_AGAIN)),
      ...(pause && { isTime: delay(pause * 1000) }),
    })) as { isOurs?: AppAction };
    if (next.isOurs) return told.record;
  }
}

/** True if the write may have arrived. */
const isUnknown = (error: unknown) => isLost(error) || error === SAYS_NOTHING;

/** An action with a `write` begins with the search for that. */
function* sendForm(kind: Sending, action: AppAction): Generator {
  const { form, onDoubt } = action;
  const write: SentWrite = action.write ?? (yield* keep(action));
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
      decided: take(decision(form, SEND_AGAIN, WRITE_DROPPED)),
      isOver: take(LOGOUT_ACTION_SUCCESS),
    })) as { found?: unknown; decided?: AppAction; isOver?: AppAction };
    if (found) return found;
    // The search goes on when this employee opens the form again.
    if (isOver) throw SESSION_OVER;
    if (decided?.type === WRITE_DROPPED) throw DROPPED;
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
