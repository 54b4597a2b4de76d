import { ShowToastMessage } from '@/components/messages/toast';
import { useWrite } from '@/components/useWrite';
import type { Confirmation } from '@/core/analytics';
import { tellFeatures } from '@/core/feature';
import { NAVIGATION, navigate, navigateBack } from '@/core/navigation';
import { type AppAction, type AppState, getStore } from '@/core/store';
import { getText } from '@/core/texts';
import type { Picture } from '@/core/theme/images';
import type { ServerError } from '@/network/apiClient';
import { outdateAnswers } from '@/state/answers';

/** The content of the sheet that confirms a request or a decision. */
export interface ConfirmParams extends Confirmation {
  requestID?: string | number;
  /** In minutes. */
  duration?: number | '';
  title?: string;
  desc?: string;
  img_path?: Picture;
  numOfItems?: number;
  /** A selector if the number is loaded while the sheet is open. */
  numOfProducts?: number | ((state: AppState) => number | undefined);
  /** The kind of request, such as "APPROVE_OLO". */
  path?: string;
  /** For analytics: whether it is about channels or items. */
  type?: string;
}

/**
 * Sends a request or a decision, then opens a sheet that confirms it, or shows a toast if the screen
 * was closed. The sheet shows the action's `confirmObj`, or what `confirm` makes of the answer. With
 * `isLast` the screen closes, too. A refusal may mean that somebody else was faster: `renew` loads
 * what the screen shows again.
 */
export const useSubmit = (isLast = false, renew?: (error: ServerError) => void) => {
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
      (error) => {
        renew?.(error);
        navigate(NAVIGATION.FAILURE_REQUEST, { error });
      },
      () => {
        ShowToastMessage(shown.desc ?? getText('sitBack'));
        // Open screens have loaded their data before this change.
        getStore().dispatch(outdateAnswers());
        tellFeatures('atReturn');
      },
    );
  };
  return [submit, isSending] as const;
};
