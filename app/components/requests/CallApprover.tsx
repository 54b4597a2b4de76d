/*
 * Shows who approves a request and opens the phone's dialer with their number. The outcome of
 * `openPhoneDialer` decides what appears below the row: a failure shows an error text, and a
 * success clears it.
 */
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { useErrorMessage } from '@/components/messages/useErrorMessage';
import { recordClick } from '@/core/analytics';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { openPhoneDialer } from '@/core/utils';
import { Detail } from './Detail';

interface Props {
  name?: string;
  /** Without the country code. */
  mobile?: string;
}

const FAILURE_MS = 3000;

/** The approver's name, with a button that calls them. */
export const CallApprover = ({ name = '', mobile }: Props) => {
  const [failure, showFailure] = useErrorMessage();
  const dial = () => {
    // Recorded before the dialer is asked, so presses that end in an error count, too.
    recordClick(getText('call'));
    // Both outcomes are handled in one `then`, so a failed dialer leaves no unhandled rejection.
    // The empty text removes the message of an earlier attempt.
    openPhoneDialer(mobile).then(
      () => showFailure(''),
      () => showFailure(getText('dialerError'), FAILURE_MS),
    );
  };

  return (
    <>
      <View style={styles.row}>
        <View style={styles.approver}>
          <Detail icon={Images.images.requestCard.user} label={getText('approver')} value={name} />
        </View>
        <CButton
          testID="callBtn"
          buttonText={getText('call')}
          isOfflineModeEnabled
          onButtonClick={dial}
          buttonStyle={styles.button}
        />
      </View>
      {failure ? <CText look="caption" color={colors.red} textMessage={failure} /> : null}
    </>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  approver: { flex: 1 },
  button: { width: 'auto', paddingHorizontal: 24 },
});
