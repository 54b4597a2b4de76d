/*
 * Shows one form whose meaning depends on the `userSettingMenu` slice: a submit asks for the check
 * of the current password until that is confirmed, and for the change afterwards. The outcome
 * returns through the slice, either as `errorData` for the message or as the flag that leads to
 * the success screen.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { Keyboard } from 'react-native';
import { LoginHOC } from '@/components/LoginHOC';
import { showNoConnection } from '@/components/messages/showNoConnection';
import { useErrorMessage } from '@/components/messages/useErrorMessage';
import { handleRecordUserInteractionForButtonClick, recordPageVisits } from '@/core/analytics';
import { NAVIGATION, navigate, navigateBack } from '@/core/navigation';
import { getLoggedInEmpId } from '@/core/session';
import { getText } from '@/core/texts';
import { encodePassword } from '@/core/utils/base64';
import { isValidPassword } from '@/core/utils/validators';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import { PasswordForm } from './PasswordForm';
import { changePasswordAction, checkCurrentPassword, resetValidatePassword } from './state';

/** First the server checks the current password, then the employee types the new one twice. */
export const ChangePassword = () => {
  const dispatch = useDispatch();
  const {
    isCurrentPasswordValid: isSecondStep,
    isChangePassword: isDone,
    isPasswordLoading: isBusy,
    errorData,
  } = useFields(
    'userSettingMenu',
    'isCurrentPasswordValid',
    'isChangePassword',
    'isPasswordLoading',
    'errorData',
  );
  const isConnected = useAppState((state) => state.connectivityReducer.isConnected);
  const [error, showError] = useErrorMessage();
  // Serves as title, analytics name and key of the form, so a change of step counts as a new page
  // visit and remounts the form.
  const page = getText(isSecondStep ? 'NewPassword' : 'ValidatePassword');

  useEffect(() => recordPageVisits(page), [page]);

  // Depends on the identity of `errorData`, so the same refusal received twice is shown twice. An
  // empty record clears the message.
  useEffect(() => {
    showError(errorData.error_description || errorData.error || '');
  }, [errorData, showError]);

  // The old session has become invalid: the employee must sign in again.
  useFocusEffect(
    useCallback(() => {
      // Runs on focus as well as when `isDone` changes, so a change that ends while another screen
      // is in front navigates once this one is focused again.
      if (!isDone) return;
      navigate(NAVIGATION.SUCCESS_CHANGE_PASSWORD, { screenName: NAVIGATION.CHANGE_PASSWORD });
    }, [isDone]),
  );

  // From the second step this returns to the first and stays on the screen. `isSecondStep` is the
  // value of this render, so the reset just dispatched doesn't affect the test.
  const goBack = () => {
    handleRecordUserInteractionForButtonClick(page, getText('Back'));
    dispatch(resetValidatePassword());
    if (!isSecondStep) navigateBack();
  };

  const submit = (password: string, confirmed: string) => {
    Keyboard.dismiss();
    if (!isValidPassword(password)) return showError(getText('inValidPwd'));
    if (isSecondStep && password !== confirmed) return showError(getText('PwdNotSimilar'));
    // The keyboard submits, too.
    if (!isConnected) return showNoConnection();
    // A new request leaves `errorData` as it is, so the effect above wouldn't remove the previous
    // message.
    showError('');
    const ask = isSecondStep ? changePasswordAction : checkCurrentPassword;
    dispatch(ask({ employeeId: getLoggedInEmpId(), password: encodePassword(password) }));
  };

  return (
    <LoginHOC
      title={page}
      onBackPress={goBack}
      isBusy={isBusy}
      errorMessage={error}
      errorTestID={isSecondStep ? 'newPasswordError' : 'validatePasswordError'}
    >
      <PasswordForm
        // Clears the inputs at each step.
        key={page}
        page={page}
        isNew={isSecondStep}
        isBusy={isBusy}
        onSubmit={submit}
      />
    </LoginHOC>
  );
};
