import { ShowToastMessage } from '@/components/messages/toast';
import { useWrite } from '@/components/useWrite';
import type { Confirmation } from '@/core/analytics';
import { tellFeatures } from '@/core/feature';
import { NAVIGATION, navigate, navigateBack } from '@/core/navigation';
import { type AppAction, type AppState, getStore } from '@/core/store';
import { getText } from '@/core/texts';
import type { Picture } from '@/core/theme/images';
import { doubtAnswers } from '@/state/answers';

/** What the sheet shows that tells of a request or a decision which the server has taken. */
export interface ConfirmParams extends Confirmation {
  requestID?: string | number;
  /** Minutes. */
  duration?: number | '';
  title?: string;
  desc?: string;
  img_path?: Picture;
  numOfItems?: number;
  /** It may become known while the sheet is open. */
  numOfProducts?: number | ((state: AppState) => number | undefined);
  /** What was done, such as "APPROVE_OLO". */
  path?: string;
}

/**
 * Sends a store's request or a decision on one; then a sheet tells how that went, or a toast whoever
 * has left meanwhile. What it shows is the action's `confirmObj`, unless it depends on the answer.
 * Below it the screen stays, unless nothing is left to do there.
 */
export const useSubmit = (isLast = false) => {
  const [send, isSending] = useWrite();
  const submit = <Answer>(action: AppAction, confirm?: (answer: Answer) => ConfirmParams) => {
    let shown: ConfirmParams = action.confirmObj;
    const onDone = (answer: Answer) => {
      if (confirm) shown = confirm(answer);
    };
    send(
      { ...action, onDone, doneText: shown?.desc },
      () => {
        if (isLast) navigateBack();
        navigate(NAVIGATION.CONFIRM_REQUEST, shown);
      },
      (error) => navigate(NAVIGATION.FAILURE_REQUEST, { error }),
      () => {
        ShowToastMessage(shown.desc ?? getText('sitBack'));
        // What is open by now has asked before the server had taken it.
        getStore().dispatch(doubtAnswers());
        tellFeatures('atReturn');
      },
    );
  };
  return [submit, isSending] as const;
};
