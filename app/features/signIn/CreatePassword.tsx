import { useEffect, useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { PasswordInput } from '@/components/inputs/PasswordInput';
import { LoginHOC } from '@/components/LoginHOC';
import { NAVIGATION, navigate, navigateBack, navigateToFirst, useParams } from '@/core/navigation';
import { getDeviceID } from '@/core/session';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { encodePassword } from '@/core/utils/base64';
import { isValidPassword } from '@/core/utils/validators';
import { deviceOS } from '@/platform/device';
import { useDispatch, useFields } from '@/state/hooks';
import {
  changeStatusOfVerifyOtp,
  FORGOT_PWD_SCREEN,
  SIGNUP_SCREEN,
  setUpdatePassword,
  signUpUser,
} from './state';
import { styles } from './styles';
import { useAnswer } from './useAnswer';

const answer = { whenSignedUp: navigateToFirst };

/** The last step of a sign-up and of a password reset. */
export const CreatePassword = () => {
  const dispatch = useDispatch();
  const isSignUp = useParams('CreatePassword').screenName === SIGNUP_SCREEN;
  const { employeeId, deviceToken, signUpForgotData } = useFields(
    'signUpState',
    'employeeId',
    'deviceToken',
    'signUpForgotData',
  );
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const confirmationInput = useRef<TextInput>(null);
  const { isBusy, isFocused, error, showError, wait, goOn } = useAnswer(answer);
  const isIncomplete = !password.trim() || !confirmation.trim();

  const isDone = isFocused && !isEmpty(signUpForgotData);
  useEffect(() => {
    if (!isDone) return;
    goOn();
    navigate(NAVIGATION.SUCCESS, { screenName: isSignUp ? SIGNUP_SCREEN : FORGOT_PWD_SCREEN });
  }, [isDone, isSignUp, goOn]);

  const submit = async () => {
    if (isBusy) return;
    if (isIncomplete) return Keyboard.dismiss();
    if (!isValidPassword(password)) return showError(getText('inValidPwd'));
    if (password !== confirmation) return showError(getText('PwdNotSimilar'));
    if (!wait()) return;
    const data = { employeeId, password: encodePassword(password) };
    dispatch(
      isSignUp
        ? signUpUser({ ...data, deviceId: await getDeviceID(), deviceOS, deviceToken })
        : setUpdatePassword(data),
    );
  };

  const goBack = () => {
    dispatch(changeStatusOfVerifyOtp());
    navigateBack();
  };

  return (
    <LoginHOC
      title={getText(isSignUp ? 'SetPassword' : 'NewPassword')}
      welcome={getText(isSignUp ? 'welcomeText' : 'welcomeTextForgotPassword')}
      onBackPress={goBack}
      isBusy={isBusy}
      errorMessage={error}
      errorTestID="errorToast"
    >
      <PasswordInput
        testID="password"
        title={getText('Password')}
        shouldAutoFocus
        value={password}
        onChangeText={isBusy ? undefined : setPassword}
        onSubmitEditing={() => confirmationInput.current?.focus()}
        textInputWrapper={styles.field}
      />
      <PasswordInput
        ref={confirmationInput}
        testID="confirmPassword"
        title={getText('ConfirmPassword')}
        returnKeyType="done"
        value={confirmation}
        onChangeText={isBusy ? undefined : setConfirmation}
        onSubmitEditing={submit}
        textInputWrapper={styles.field}
      />
      <CButton
        testID="inputValidation"
        buttonText={getText('Submit')}
        loading={isBusy}
        isDisable={isIncomplete}
        onButtonClick={submit}
        buttonStyle={[styles.button, isIncomplete && { backgroundColor: colors.otherIconCon }]}
        buttonTextStyle={isIncomplete && { color: colors.disableButtonText }}
      />
    </LoginHOC>
  );
};
