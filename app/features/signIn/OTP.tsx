import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { OtpInputRef } from 'react-native-otp-entry';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { LoginHOC } from '@/components/LoginHOC';
import { showNoConnection } from '@/components/messages/showNoConnection';
import { Touchable } from '@/components/Touchable';
import { useAtTime } from '@/components/useClock';
import { recordClick } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { tellFeatures } from '@/core/feature';
import { NAVIGATION, navigate, navigateBack, useParams } from '@/core/navigation';
import { getFormattedMobileNo } from '@/core/session';
import { getText } from '@/core/texts';
import { colors, fonts, readable } from '@/core/theme';
import { isValidOTP } from '@/core/utils/validators';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import { CodeBoxes } from './CodeBoxes';
import {
  HELP_CENTER_SCREEN,
  removeMobileNumber,
  reSendGrevienceOTPAction,
  reSendOTPAction,
  triggerOTP,
  verifyOTP,
  verifyOTPForGrevience,
} from './state';
import { styles as formStyles } from './styles';
import { useAnswer } from './useAnswer';

const { OTP_LENGTH } = AppConstants;
const RESEND_AFTER = 40;

/** Uses the clock, because timers stop while people read the message in another app. */
const useCountdown = (seconds: number) => {
  const [end] = useState(() => Math.ceil(Date.now() / 1000) + seconds);
  return useAtTime((now) => Math.min(seconds, Math.max(0, end - now / 1000)));
};

interface ResendProps {
  isDisabled: boolean;
  onPress: () => void;
}

const ResendLink = ({ isDisabled, onPress }: ResendProps) => {
  const isSending = useAppState((state) => state.signUpState.reSendOTPLoad);
  const secondsLeft = useCountdown(RESEND_AFTER);
  if (isSending) return <ActivityIndicator size="small" color={colors.themeColor} />;
  return (
    <Touchable hitSlop={12} disabled={secondsLeft > 0 || isDisabled} onPress={onPress}>
      <CText
        look="caption"
        textMessage={secondsLeft ? `${getText('waiting')} (${secondsLeft})` : getText('resendOTP')}
        style={!secondsLeft && styles.resend}
      />
    </Touchable>
  );
};

/** Confirms a phone number with a one-time password. */
export const OTP = () => {
  const dispatch = useDispatch();
  const { employeeID, screenName = '' } = useParams('OTPVerification');
  const { employeeId, mobileNumber, isOTPVerify, reSendOTPLoad, isBack, formData } = useFields(
    'signUpState',
    'employeeId',
    'mobileNumber',
    'isOTPVerify',
    'reSendOTPLoad',
    'isBack',
    'formData',
  );
  const answer = useAnswer();
  const { isFocused, isConnected, error, showError, wait, goOn } = answer;
  const isSendingRequest = useAppState((state) => state.helpCenterState.isSubmitFormLoading);
  const isBusy = answer.isBusy || isSendingRequest;
  const boxes = useRef<OtpInputRef>(null);
  const [code, setCode] = useState('');
  const isIncomplete = !isValidOTP(code) || code.length !== OTP_LENGTH;
  const isForHelp = screenName === HELP_CENTER_SCREEN;
  const mobileNo = formData.mobileNumber ?? '';

  // After returning from the password step the last code is used up.
  const needsNewCode = isFocused && isBack && !mobileNumber;
  useEffect(() => {
    if (!needsNewCode) return;
    boxes.current?.clear();
    setCode('');
    dispatch(triggerOTP({ employeeId }));
  }, [needsNewCode, employeeId, dispatch]);

  const isVerified = answer.isBusy && isFocused && isOTPVerify;
  useEffect(() => {
    if (!isVerified) return;
    goOn();
    if (!isForHelp) return navigate(NAVIGATION.CREATE_PASSWORD, { employeeID, screenName });
    tellFeatures('whenHelpRequestVerified', formData);
  }, [isVerified, isForHelp, goOn, employeeID, screenName, formData]);

  const change = (typed: string) => {
    setCode(typed);
    showError(typed && !isValidOTP(typed) ? getText('OTPError') : '');
  };

  const verify = () => {
    recordClick(getText('verify'));
    if (!wait()) return;
    dispatch(
      isForHelp
        ? verifyOTPForGrevience({ employeeId, OTP: code, mobileNo })
        : verifyOTP({ employeeId, OTP: code }),
    );
  };

  const resend = () => {
    recordClick(getText('resendOTP'));
    if (!isConnected) return showNoConnection();
    dispatch(
      isForHelp
        ? reSendGrevienceOTPAction({ employeeId, mobileNo })
        : reSendOTPAction({ employeeId }),
    );
  };

  const goBack = () => {
    recordClick(getText('Back'));
    dispatch(removeMobileNumber());
    navigateBack();
  };

  return (
    <LoginHOC
      title={getText('verifyDetails')}
      onBackPress={goBack}
      isBusy={isBusy}
      errorMessage={error}
      errorTestID="otpError"
    >
      <View style={styles.sentTo}>
        <CText look="caption" testID="infoText" textMessage={`${getText('OTPSendTo')} `} />
        <CText
          look="caption"
          testID="infoTextNumber"
          textMessage={getFormattedMobileNo()}
          style={styles.number}
        />
      </View>
      <CText
        look="caption"
        testID="WelcomeTextTestID"
        textMessage={getText('welcomeTextForgotPassword')}
      />
      <View style={styles.label}>
        <CText look="caption" textMessage={getText('enterOTP')} />
        <ResendLink isDisabled={isBusy} onPress={resend} />
      </View>
      <CodeBoxes boxes={boxes} length={OTP_LENGTH} onChange={change} />
      <CButton
        testID="continueButton"
        buttonText={getText('Continue')}
        loading={isBusy || reSendOTPLoad}
        displayLoaderWithText
        isDisable={isIncomplete}
        onButtonClick={verify}
        buttonStyle={[formStyles.button, isIncomplete && formStyles.inactive]}
      />
    </LoginHOC>
  );
};

const styles = StyleSheet.create({
  sentTo: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 8, marginBottom: 4 },
  number: {
    fontFamily: fonts.families.interBold,
    // Otherwise the font draws the first asterisk higher than the others.
    fontVariant: ['no-contextual'],
  },
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 24,
    marginTop: 28,
    marginBottom: 12,
  },
  resend: {
    fontFamily: fonts.families.interBold,
    color: readable(colors.themeColor),
    textDecorationLine: 'underline',
  },
});
