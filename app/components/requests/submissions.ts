import { type Confirmation, recordApiResponseErrors } from '@/core/analytics';
import type { AppAction } from '@/core/store';
import type { RequestKind } from '@/state/requests';

export type Recorder = (outcome: string, action: AppAction) => void;

export const byConfirmation =
  (record: (outcome: string, confirmation: Confirmation) => void): Recorder =>
  (outcome, { confirmObj = {} }) =>
    record(outcome, confirmObj);

type Submission = Pick<RequestKind<object>, 'type' | 'isTaken' | 'findArrived'> & {
  /** For the records of failures. */
  path: string;
  recorders: Recorder[];
};

/** What a store sends, or a decision on it: only the screen that has sent it needs the answer. */
export const submission = ({ path, recorders, ...kind }: Submission) => ({
  ...kind,
  loader: null,
  error: null,
  record: (outcome: string, action: AppAction, error?: unknown) => {
    if (error !== undefined) recordApiResponseErrors(path, error);
    for (const record of recorders) record(outcome, action);
  },
});
