import { navigateBack, useParams } from '@/core/navigation';
import { useDraft } from '@/state/drafts';
import { EMPTY } from './stopRequest';

interface Chosen {
  reason: string;
  subReason?: string;
  /** The text that people have typed. */
  otherReason?: string;
}

/** Replaces the reason of a request and returns to its form. */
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
