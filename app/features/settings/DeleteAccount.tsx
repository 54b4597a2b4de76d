/*
 * Asks for confirmation, then sends the deletion of the signed-in employee's account. The result
 * is read from the `userSettingMenu` slice, not from the button's handler.
 */
import { ScrollScreenContainerHOC } from '@/components/sheets/ScrollScreenContainerHOC';
import { useWrite } from '@/components/useWrite';
import { navigateBack, useBar } from '@/core/navigation';
import { getLoggedInEmpId } from '@/core/session';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { hasUnsent } from '@/features/checklists/state';
import { useAppState } from '@/state/hooks';
import { Choice, Confirmation } from './Confirmation';
import { deleteAccount } from './state';

export const DeleteAccount = () => {
  const [send, isSending] = useWrite();
  // The message in the server's answer is the sign of success. Reducing it to a boolean redraws
  // the screen when that flips, not at each change of the record.
  const isDeleted = useAppState((state) =>
    Boolean(state.userSettingMenu.deleteAccountSuccess.message),
  );
  useBar(isDeleted);
  // Puts a warning before the question when checklists are unsent. The two texts are joined
  // directly, so any space between them has to come from the texts.
  const isUnsent = useAppState(hasUnsent);

  return (
    <ScrollScreenContainerHOC isBackHandled>
      <Confirmation
        picture={Images.images.setting.deleteConfirm}
        question={`${isUnsent ? getText('unsentAtDeletion') : ''}${getText('deleteConfirmMesg')}`}
      >
        <Choice outLined testID="goBack" text={getText('GoBack')} onPress={() => navigateBack()} />
        <Choice
          testID="delete"
          text={getText('deletePermanently')}
          onPress={() => send(deleteAccount({ employeeID: getLoggedInEmpId() }))}
          // Stays busy until the session ends, shortly after the deletion.
          loading={isSending || isDeleted}
        />
      </Confirmation>
    </ScrollScreenContainerHOC>
  );
};
