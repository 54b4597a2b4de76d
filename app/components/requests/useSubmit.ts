import { useWrite } from '@/components/useWrite';
import type { Confirmation } from '@/core/analytics';
import { NAVIGATION, navigate } from '@/core/navigation';
import type { AppAction } from '@/core/store';
import type { Picture } from '@/core/theme/images';

/** What the sheet shows that tells of a request or a decision which the server has taken. */
export interface ConfirmParams extends Confirmation {
  requestID?: string | number;
  /** Minutes. */
  duration?: number | '';
  title?: string;
  desc?: string;
  img_path?: Picture;
  numOfItems?: number;
  numOfProducts?: number;
  /** What was done, such as "APPROVE_OLO". */
  path?: string;
  fromScreen?: string;
  /** The approver's employee code. */
  approverDetails?: string | null;
  /** Whose flow it is: "OLO" or "INVENTORY". */
  type?: string;
}

/**
 * Sends a store's request or a decision on one; then a sheet tells how that went. What it shows is
 * the action's `confirmObj`, unless it depends on the answer.
 */
export const useSubmit = () => {
  const [send, isSending] = useWrite();
  const submit = <Answer>(action: AppAction, confirm?: (answer: Answer) => ConfirmParams) =>
    send(
      action,
      (answer) =>
        navigate(NAVIGATION.CONFIRM_REQUEST, confirm ? confirm(answer) : action.confirmObj),
      (error) => navigate(NAVIGATION.FAILURE_REQUEST, { error }),
    );
  return [submit, isSending] as const;
};
