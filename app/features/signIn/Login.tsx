import { useEffect, useRef, useState } from 'react';
import { Image, Keyboard, type TextInput } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { CTextInput } from '@/components/inputs/CTextInput';
import { PasswordInput } from '@/components/inputs/PasswordInput';
import { LoginHOC } from '@/components/LoginHOC';
import { Touchable } from '@/components/Touchable';
import { recordClick } from '@/core/analytics';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getDeviceID } from '@/core/session';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { encodePassword } from '@/core/utils/base64';
import { isValidEmployeeID, isValidPassword } from '@/core/utils/validators';
import type { ServerError } from '@/network/apiClient';
import { brandKey } from '@/network/session';
import { deviceOS } from '@/platform/device';
import { useAppState, useDispatch } from '@/state/hooks';
import { Footer } from './Footer';
import {
  beginSignIn,
  changeStatusOfVerifyOtp,
  FORGOT_PWD_SCREEN,
  loginUserAction,
  SIGNUP_SCREEN,
  setRouteScreenName,
} from './state';
import { styles } from './styles';
import { useAnswer } from './useAnswer';

const answer = {
  textOf: ({ error, error_description }: ServerError) => error || error_description || '',
  shownFor: 5000,
};

export const Login = () => {
  const dispatch = useDispatch();
  const deviceToken = useAppState(({ signUpState }) => signUpState.deviceToken);
  const [employeeId, setEmployeeId] = useState('');
  const [password, setPassword] = useState('');
  const passwordInput = useRef<TextInput>(null);
  const { isBusy, isFocused, error, showError, wait } = useAnswer(answer);
  const isIncomplete = !employeeId.trim() || !password.trim();

  useEffect(() => {
    dispatch(changeStatusOfVerifyOtp());
  }, [dispatch]);

  const hasBegun = Boolean(employeeId || password) || !isFocused;
  useEffect(() => {
    if (hasBegun) dispatch(beginSignIn());
  }, [hasBegun, dispatch]);

  const submit = async () => {
    if (isBusy) return;
    if (isIncomplete) return Keyboard.dismiss();
    recordClick(getText('Submit'));
    if (!isValidEmployeeID(employeeId)) return showError(getText('employeeIDError'));
    if (!isValidPassword(password)) return showError(getText('inValidPwd'));
    if (!wait()) return;
    dispatch(
      loginUserAction({
        employeeId,
        password: encodePassword(password),
        deviceId: await getDeviceID(),
        deviceOS,
        ...brandKey(),
        deviceToken,
      }),
    );
  };

  const openSignUp = (screenName: string, label: string) => () => {
    if (isBusy) return;
    recordClick(label);
    dispatch(setRouteScreenName(screenName));
    navigate(NAVIGATION.SIGNUP);
  };

  const openHelp = () => {
    if (isBusy) return;
    recordClick(getText('getHelp'));
    navigate(NAVIGATION.HELPCENTER);
  };

  return (
    <LoginHOC
      title={getText('LogIn')}
      welcome={getText('welcomeText')}
      errorMessage={error}
      errorTestID="loginErrorID"
    >
      <CTextInput
        testID="loginEmployeeID"
        title={getText('EmployeeID')}
        placeholder={getText('enterHere')}
        keyboardType="numeric"
        maxLength={8}
        value={employeeId}
        onChangeText={isBusy ? undefined : (text) => setEmployeeId(text.trim())}
        onSubmitEditing={() => passwordInput.current?.focus()}
        textInputWrapper={styles.field}
        rightIcon={
          employeeId && !isBusy ? (
            <Touchable aria-label={getText('Clear')} hitSlop={10} onPress={() => setEmployeeId('')}>
              <Image source={Images.images.loginIcon.closeIcon} style={styles.icon} />
            </Touchable>
          ) : null
        }
      />
      <PasswordInput
        ref={passwordInput}
        testID="loginPasswordID"
        title={getText('Password')}
        rightTitle={getText('ForgotPassword')}
        onRightTitle={openSignUp(FORGOT_PWD_SCREEN, 'forgot password')}
        rightTitleStyle={styles.link}
        returnKeyType="done"
        value={password}
        onChangeText={isBusy ? undefined : setPassword}
        onSubmitEditing={submit}
        textInputWrapper={styles.field}
      />
      <CButton
        testID="loginSubmitID"
        buttonText={getText('Continue')}
        loading={isBusy}
        isDisable={isIncomplete}
        onButtonClick={submit}
        buttonStyle={[styles.button, isIncomplete && styles.inactive]}
      />
      <Footer
        testID="footerID"
        Title={getText('DoNotHaveAccount')}
        ScreenName={getText('SignUp')}
        onPressAction={openSignUp(SIGNUP_SCREEN, getText('SignUp'))}
      />
      <Touchable testID="getHelp" role="link" onPress={openHelp} style={styles.help}>
        <CText look="link" textMessage={getText('getHelp')} />
      </Touchable>
    </LoginHOC>
  );
};
