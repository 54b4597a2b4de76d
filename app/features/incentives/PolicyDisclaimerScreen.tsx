/*
 * Asks whether the employee has already accepted the notice and shows a loader, the notice or an
 * error. Both an earlier acceptance and a new one lead through `isPassed` to the effect that opens
 * the figures. A failed status request and a failed acceptance share the error view, whose button
 * only leads back.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { Loader } from '@/components/lists/Answer';
import { ShowToastMessage } from '@/components/messages/toast';
import { HighSheet } from '@/components/sheets/HighSheet';
import { useWrite } from '@/components/useWrite';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate, navigateBack } from '@/core/navigation';
import { getLoggedInEmpId } from '@/core/session';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { useRequest } from '@/state/useRequest';
import { getPolicyDisclaimerStatus, markPolicyDisclaimerStatus } from './state';

/**
 * Explains once that the figures are preliminary. After it was accepted, it goes straight to them.
 */
export const PolicyDisclaimerScreen = () => {
  const employeeId = getLoggedInEmpId();
  const status = useRequest(
    'storeIncentivesState',
    'policyDisclaimerStatusDetails',
    () => getPolicyDisclaimerStatus(employeeId),
    [employeeId],
  );
  const [send, isSending] = useWrite();
  const [isAccepted, setAccepted] = useState(false);
  // Not reset while the screen is mounted: after a failed acceptance the employee has to leave and
  // open the notice again.
  const [isRefused, setRefused] = useState(false);
  const isOnTop = useIsFocused();

  // The local flag lets the employee through at once, without waiting for the status to be loaded
  // again.
  const isPassed = isAccepted || status.data.visited === true;
  useEffect(() => {
    // Waits for focus, because `navigateBack` acts on the navigation as a whole and could
    // otherwise close a screen lying above this one.
    if (!isPassed || !isOnTop) return;
    // Goes back first, so that this sheet isn't left underneath the figures and returning from
    // them doesn't lead through it again.
    navigateBack();
    navigate(NAVIGATION.RESOURCE_QUARETER_VIEW, { from: 'Incentives', isForwardNavigation: true });
  }, [isPassed, isOnTop]);

  const hasFailed = isRefused || !isEmpty(status.error);
  const accept = () =>
    send(
      markPolicyDisclaimerStatus(employeeId),
      (answer?: { visited?: boolean | null }) => {
        // A successful request alone isn't enough: unless the server confirms the visit, the
        // notice stays open and the button can be pressed again.
        if (answer?.visited !== true) return;
        setAccepted(true);
        // Updates the saved answer for the next start.
        status.refresh();
      },
      () => {
        ShowToastMessage(AppConstants.SOMETHINGWENTWRONG);
        setRefused(true);
      },
    );

  // Also covers the moment between acceptance and navigation, so the notice doesn't flash up
  // again.
  if (isPassed || status.isLoading) {
    return (
      <HighSheet head={false} flexValue={1}>
        <Loader testID="loading-indicator" />
      </HighSheet>
    );
  }
  return (
    <HighSheet
      head={false}
      flexValue={1}
      footer={
        <CButton
          testID="submit-button"
          isOfflineModeEnabled={hasFailed}
          loading={isSending}
          buttonText={getText(hasFailed ? 'Okay' : 'agreeAndContinue')}
          onButtonClick={hasFailed ? navigateBack : accept}
        />
      }
    >
      <Image
        source={Images.incentives.explainationIcon}
        resizeMode="contain"
        style={styles.picture}
      />
      <CText
        look="title"
        role="heading"
        textMessage={getText('importantNotice')}
        style={styles.text}
      />
      <CText
        look="message"
        textMessage={getText(hasFailed ? 'SomethingWentWrong' : 'importantNoticeNoteDesc')}
        style={styles.text}
      />
    </HighSheet>
  );
};

const styles = StyleSheet.create({
  picture: { width: 80, height: 80, alignSelf: 'center', marginTop: 32, marginBottom: 16 },
  text: { marginBottom: 12, textAlign: 'center' },
});
