import { all, call, fork, put } from 'redux-saga/effects';
import { type Confirmation, recordApiResponseErrors } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import type { AppAction } from '@/core/store';
import { toRefusal } from '@/network/refusals';
import { callServer, isSessionOver } from '@/network/restService';
import { type Then, takeNewest } from './requests';

export type Recorder = (outcome: string, action: AppAction) => void;

/** Something that people send, for a store or to decide on what a store has sent. */
export interface Write {
  /** The type that sets its busy mark. */
  loader: string;
  path: string;
  isTaken: (answer: unknown) => boolean;
  record: Recorder[];
}

export const byConfirmation =
  (record: (outcome: string, confirmation: Confirmation) => void): Recorder =>
  (outcome, { confirmObj = {} }) =>
    record(outcome, confirmObj);

/** Sends writes whose answer alone tells whether the server has taken them, and records how it went. */
export const serveWrites = (writes: Record<string, Write>) => {
  function* send(action: AppAction & Then): Generator {
    const { loader, path, isTaken, record } = writes[action.type];
    const end = (outcome: string) => {
      for (const each of record) each(outcome, action);
    };
    let after: (() => void) | undefined;
    try {
      yield put({ type: loader, payload: true });
      const answer = yield call(callServer, action);
      if (!isTaken(answer)) throw toRefusal(answer);
      end(AppConstants.SUCCESS);
      after = () => action.onDone?.(answer);
    } catch (error) {
      if (!isSessionOver(error)) {
        recordApiResponseErrors(path, error);
        end(AppConstants.FAILED);
        after = () => action.onRefused?.(error as object);
      }
    } finally {
      yield put({ type: loader, payload: false });
      action.onEnd?.();
    }
    after?.();
  }
  return function* watchWrites(): Generator {
    yield all(Object.keys(writes).map((type) => fork(takeNewest, type, send)));
  };
};
