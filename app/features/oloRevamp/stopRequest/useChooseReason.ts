import { navigateBack, useParams } from '@/core/navigation';
import { useDraft } from '@/state/drafts';
import { EMPTY } from './stopRequest';

interface Chosen {
  reason: string;
  subReason?: string;
  /** What the user has typed. */
  otherReason?: string;
}

/** Puts a reason in place of the last one and returns to the request. */
export const useChooseReason = () => {
  const draft = useDraft(useParams('oloSelectReasonList').form ?? '', EMPTY);
  return ({ reason, ...chosen }: Chosen) => {
    draft.set('oloStopReasonDetail', reason);
    draft.set('oloStopSubReason', chosen.subReason ?? null);
    draft.set('oloStopOtherOption', chosen.otherReason !== undefined);
    draft.set('oloStopOtherReason', chosen.otherReason ?? null);
    navigateBack();
  };
};
