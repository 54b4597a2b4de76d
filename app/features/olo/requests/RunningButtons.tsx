import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { recordClick } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { ACCESS_LEVELS } from '@/core/constants/shared';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText, type TextKey } from '@/core/texts';
import { useFields } from '@/state/hooks';

const { INV_CHANNEL_OLO } = AppConstants;

const STEPS = [
  { right: 'extend_olo', text: 'extOlo', route: NAVIGATION.EXTEND_OLO, testID: 'extendOloPress' },
  { right: 'resume_olo', text: 'resumeOlo', route: NAVIGATION.RESUME, testID: 'resumeOloPress' },
] as const satisfies { right: string; text: TextKey; route: string; testID: string }[];

/** What can be done about a request whose channels are off, as far as one's rights go. */
export const RunningButtons = ({ requestId }: { requestId: number | string }) => {
  const { accessLevel } = useFields('homeState', 'accessLevel');
  const steps = STEPS.filter(
    ({ right }) => accessLevel.oloAccess?.[right] !== ACCESS_LEVELS.ACCESS_NONE,
  );
  return (
    <View style={styles.row}>
      {steps.map(({ right, text, route, testID }) => (
        <CButton
          key={right}
          testID={testID}
          isOutLined={right === 'extend_olo'}
          isOfflineModeEnabled
          buttonText={getText(text)}
          onButtonClick={() => {
            recordClick(getText(text), INV_CHANNEL_OLO);
            navigate(route, String(requestId));
          }}
          buttonStyle={styles.button}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  button: { flex: 1, width: 'auto', height: 48, marginTop: 0, borderRadius: 8 },
});
