/*
 * Shows the buttons below a store's channels. getLiveAction reduces the status to a single case,
 * and each case has its own buttons: a grey one that explains the wait, a pair to change or resume
 * a stop request, or one that starts a new request. The employee's rights then take away single
 * buttons, so the row can end up empty.
 */
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { useMay } from '@/state/employee';
import { findFirstOloRequestId } from '../channels';
import { startRequest } from '../doors';
import type { LiveStatus } from '../records';
import { getLiveAction } from './liveStatus';

/**
 * Names this screen as the origin, both when a request is changed and when a new one is started.
 */
const from = NAVIGATION.OLO_NEW_CONSOLIDATED_DETAILS;
const explainWait = () => navigate(NAVIGATION.OLO_NEW_REQUEST_ERROR);

/**
 * Grey like a disabled button, but it has to stay tappable because the tap opens the explanation.
 */
const Waiting = ({ text }: { text: string }) => (
  <CButton
    testID="waitingBtn"
    buttonText={text}
    isOfflineModeEnabled
    onButtonClick={explainWait}
    buttonStyle={[styles.button, styles.waiting]}
  />
);

/** The actions that the current status allows. */
export const LiveActions = ({ status }: { status: LiveStatus }) => {
  // All three rights are read up front, whatever the case, because hooks must not be called inside
  // the switch.
  const mayStop = useMay('stop_olo');
  const mayExtend = useMay('extend_olo');
  const mayResume = useMay('resume_olo');
  const renderAction = () => {
    switch (getLiveAction(status)) {
      case 'waitForApproval':
        return <Waiting text={getText('requestPending')} />;
      case 'waitForProcessing':
        return <Waiting text={getText('requestProcessing')} />;
      // Each button depends on a right of its own, so one may appear without the other. Changing
      // needs the id of the first request found, with null turned into undefined, whereas resuming
      // is given the whole status.
      case 'changeOrResume':
        return (
          <>
            {mayExtend ? (
              <CButton
                testID="modifyBtn"
                buttonText={getText('extendOrAddChannel')}
                onButtonClick={() =>
                  navigate(NAVIGATION.OLO_MODIFY_STOP_REQUEST, {
                    requestId: findFirstOloRequestId(status) ?? undefined,
                    from,
                  })
                }
                buttonStyle={[styles.button, styles.outlined]}
                buttonTextStyle={styles.outlinedText}
              />
            ) : null}
            {mayResume ? (
              <CButton
                testID="resumeAllBtn"
                buttonText={getText('resumeAll')}
                onButtonClick={() =>
                  navigate(NAVIGATION.OLO_RESUME_CHANNEL_CONFIRMATION, {
                    status,
                  })
                }
                buttonStyle={styles.button}
              />
            ) : null}
          </>
        );
      // Every result without a branch of its own ends here, so a new case in getLiveAction would
      // offer to turn the store off until it is handled above.
      default:
        return mayStop ? (
          <CButton
            testID="turnOffBtn"
            buttonText={getText('turnOff')}
            onButtonClick={() => startRequest(from)}
            buttonStyle={styles.button}
          />
        ) : null;
    }
  };
  return <View style={styles.row}>{renderAction()}</View>;
};

/**
 * With flex 1 and an automatic width, a single button fills the row and two share it equally.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingTop: 8, paddingBottom: 16, paddingHorizontal: 20 },
  button: { flex: 1, width: 'auto' },
  waiting: { backgroundColor: '#BDBDBD' },
  outlined: { borderWidth: 1, borderColor: colors.themeColor, backgroundColor: colors.white },
  outlinedText: { color: colors.themeColor },
});
