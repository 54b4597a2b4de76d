import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CTextInput } from '@/components/inputs/CTextInput';
import { LoginHOC } from '@/components/LoginHOC';
import { handleRecordUserInteractionForButtonClick, recordPageVisits } from '@/core/analytics';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { isValidEmployeeID } from '@/core/utils/validators';
import { useDispatch, useFields } from '@/state/hooks';
import { toServerDate, typeDate } from './dateOfBirth';
import { Footer } from './Footer';
import { FORGOT_PWD_SCREEN, triggerOTP, userCreation, verifyEmployeeID } from './state';
import { styles } from './styles';
import { useAnswer } from './useAnswer';

const openLogin = () => navigate(NAVIGATION.LOGIN);
const answer = { whenSignedUp: openLogin };

/** The first step of a sign-up and of a password reset: identifies the employee. */
export const SignUp = () => {
  const dispatch = useDispatch();
  const {
    screenName,
    isDispatchTriggerOTP,
    isTriggerOTPLoading,
    employeeId: foundId,
    mobileNumber,
  } = useFields(
    'signUpState',
    'screenName',
    'isDispatchTriggerOTP',
    'isTriggerOTPLoading',
    'employeeId',
    'mobileNumber',
  );
  const [employeeId, setEmployeeId] = useState('');
  const [birth, setBirth] = useState('');
  const { isBusy, isFocused, error, showError, wait, goOn } = useAnswer(answer);
  const isReset = screenName === FORGOT_PWD_SCREEN;
  const page = isReset ? 'forgot password' : getText('SignUp');
  const isIncomplete = !employeeId || !birth;

  useEffect(() => recordPageVisits(page), [page]);

  const mayTriggerOTP = isBusy && isDispatchTriggerOTP && !isTriggerOTPLoading;
  useEffect(() => {
    if (mayTriggerOTP) dispatch(triggerOTP({ employeeId: foundId }));
  }, [mayTriggerOTP, foundId, dispatch]);

  // Ignores an answer for an id that was typed before.
  const isOTPSent = isBusy && isFocused && foundId === employeeId && Boolean(mobileNumber);
  useEffect(() => {
    if (!isOTPSent) return;
    goOn();
    navigate(NAVIGATION.OTP_VERIFICATION, { employeeID: employeeId, mobileNumber, screenName });
  }, [isOTPSent, goOn, employeeId, mobileNumber, screenName]);

  const recordClick = (action: string) => handleRecordUserInteractionForButtonClick(page, action);

  const submit = () => {
    recordClick(getText('Continue'));
    if (!isValidEmployeeID(employeeId)) return showError(getText('employeeIDError'));
    if (!wait()) return;
    const data = { employeeId, dateOfBirth: toServerDate(birth) };
    dispatch(isReset ? verifyEmployeeID(data) : userCreation(data));
  };

  const leave = (label: string) => () => {
    if (isBusy) return;
    recordClick(label);
    openLogin();
  };

  return (
    <LoginHOC
      title={getText(isReset ? 'ResetPassword' : 'SignUp')}
      welcome={getText(isReset ? 'welcomeTextForgotPassword' : 'welcomeText')}
      onBackPress={isReset ? leave(getText('Back')) : undefined}
      isBusy={isBusy}
      errorMessage={error}
      errorTestID="signupErrorID"
    >
      <CTextInput
        title={getText('EmployeeID')}
        placeholder={getText('enterHere')}
        keyboardType="numeric"
        returnKeyType="done"
        maxLength={8}
        value={employeeId}
        onChangeText={isBusy ? undefined : (text) => setEmployeeId(text.trim())}
        onSubmitEditing={Keyboard.dismiss}
        textInputWrapper={styles.field}
      />
      <CTextInput
        title={getText('DateOfBirth')}
        placeholder="DD-MM-YYYY"
        keyboardType="numeric"
        maxLength={10}
        value={birth}
        onChangeText={(text) => setBirth(typeDate(text, birth))}
        textInputWrapper={styles.field}
      />
      <CButton
        buttonText={getText('Continue')}
        loading={isBusy}
        isDisable={isIncomplete}
        onButtonClick={submit}
        buttonStyle={[styles.button, isIncomplete && styles.inactive]}
      />
      {isReset ? null : (
        <Footer
          Title={getText('AlreadyHaveAccount')}
          ScreenName={getText('LogIn')}
          onPressAction={leave(getText('LogIn'))}
        />
      )}
    </LoginHOC>
  );
};
