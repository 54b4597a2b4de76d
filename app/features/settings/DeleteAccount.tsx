import { ScrollScreenContainerHOC } from '@/components/sheets/ScrollScreenContainerHOC';
import { navigateBack } from '@/core/navigation';
import { getLoggedInEmpId } from '@/core/session';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { useDispatch, useFields } from '@/state/hooks';
import { Choice, Confirmation } from './Confirmation';
import { deleteAccount } from './state';

export const DeleteAccount = () => {
  const dispatch = useDispatch();
  const { deleteLoader, deleteAccountSuccess } = useFields(
    'userSettingMenu',
    'deleteLoader',
    'deleteAccountSuccess',
  );

  return (
    <ScrollScreenContainerHOC isBackHandled>
      <Confirmation
        picture={Images.images.setting.deleteConfirm}
        question={getText('deleteConfirmMesg')}
      >
        <Choice outLined testID="goBack" text={getText('GoBack')} onPress={() => navigateBack()} />
        <Choice
          testID="delete"
          text={getText('deletePermanently')}
          onPress={() => dispatch(deleteAccount({ employeeID: getLoggedInEmpId() }))}
          // Stays busy until the session ends, shortly after the deletion.
          loading={deleteLoader || Boolean(deleteAccountSuccess.message)}
        />
      </Confirmation>
    </ScrollScreenContainerHOC>
  );
};
