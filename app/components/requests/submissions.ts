import { type Confirmation, recordApiResponseErrors } from '@/core/analytics';
import type { AppAction } from '@/core/store';
import type { RequestKind } from '@/state/requests';

type Recorder = (outcome: string, action: AppAction) => void;

export const byConfirmation =
  (record: (outcome: string, confirmation: Confirmation) => void): Recorder =>
  (outcome, { confirmObj = {} }) =>
    record(outcome, confirmObj);

type Submission = Pick<
  RequestKind<object>,
  'type' | 'called' | 'ask' | 'isTaken' | 'findArrived' | 'recordId'
> & {
  /** For error logs. */
  path: string;
  recorders: Recorder[];
};

/** A request of a store or a decision on one. Only the sender needs the answer. */
export const submission = ({ path, recorders, ...kind }: Submission) => ({
  ...kind,
  loader: null,
  error: null,
  record: (outcome: string, action: AppAction, error?: unknown) => {
    if (error !== undefined) recordApiResponseErrors(path, error);
    for (const record of recorders) record(outcome, action);
  },
});
