/*
 * Blocks the home with a sheet that explains a server error and leads to signing out. Title and
 * advice are derived from the error on each render. Signing out takes three steps: the button asks
 * for confirmation, confirming sets `isLeaving`, and an effect on that state ends the session
 * after a delay.
 */
import { BlurView } from 'expo-blur';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { recordClick } from '@/core/analytics';
import { ACCESS_PROBLEMS, AppConstants } from '@/core/constants';
import { navigateToFirst, useBar } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, fonts } from '@/core/theme';
import type { ServerError } from '@/network/apiClient';
import { endSession } from '@/network/session';
import { showAlert } from '@/platform/alert';

const { STORE_NOT_ENABLED, STORE_NOT_ENABLED_DESCRIPTION, HOD_EMAIL_ID } = AppConstants;

const SIGN_OUT_DELAY = 2000;

/** Covers the home if the server refuses the employee. The only button signs out. */
export const AccessErrorOverlay = ({ errorInfo }: { errorInfo: ServerError }) => {
  const { error_description, error_code } = errorInfo;
  // The description may be missing or not a string; then a general text is the title, and the
  // comparison below works on that text.
  const title =
    typeof error_description === 'string' ? error_description : getText('somethingWentWrong');
  const isNotRolledOut = title === STORE_NOT_ENABLED;
  // A code without an entry leaves `advice` undefined, so the message consists of the address
  // alone. For a known code the text is trimmed and gets exactly one space, which separates it
  // from the address.
  const problem = ACCESS_PROBLEMS[`${error_code}`];
  const advice = problem && `${problem.trim()} `;
  const [isLeaving, setLeaving] = useState(false);

  useBar(true);
  // Other screens may be open when the refusal arrives.
  useEffect(navigateToFirst, []);

  // Runs on mount too, where `isLeaving` is still false. The cleanup stops the timer if the
  // overlay disappears within the two seconds, so the session is not ended then.
  useEffect(() => {
    if (!isLeaving) return;
    const timer = setTimeout(() => endSession({ byItself: false }), SIGN_OUT_DELAY);
    return () => clearTimeout(timer);
  }, [isLeaving]);

  const leave = () => {
    recordClick(getText('ConfirmSignOut'));
    // Never set back to false here: the button keeps its loading state until the overlay is gone.
    setLeaving(true);
  };
  const confirm = () =>
    showAlert(
      getText('ConfirmSignOut'),
      getText('signOutDescription'),
      [{ text: getText('Okay'), onPress: leave }],
      { cancelable: false },
    );

  return (
    <View style={styles.screen} testID="accessErrorOverlay" role="alertdialog" aria-label={title}>
      <BlurView tint="dark" intensity={15} style={StyleSheet.absoluteFill} />
      <View style={styles.sheet}>
        <CText look="heading" role="heading" textMessage={title} />
        <CText look="message" style={styles.text}>
          {isNotRolledOut ? STORE_NOT_ENABLED_DESCRIPTION : advice}
          {isNotRolledOut ? null : <CText textMessage={HOD_EMAIL_ID} style={styles.address} />}
        </CText>
        <CButton
          isOfflineModeEnabled
          buttonText={getText('Okay')}
          loading={isLeaving}
          onButtonClick={confirm}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    backgroundColor: colors.containerGreyTransparent,
  },
  sheet: {
    padding: 20,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.whiteColor,
  },
  text: {
    marginVertical: 16,
  },
  address: { color: colors.primaryText, fontFamily: fonts.families.interSemiBold },
});
