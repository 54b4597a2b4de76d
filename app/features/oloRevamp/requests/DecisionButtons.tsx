/*
 * Draws the Reject and Approve buttons for one request. It sends nothing itself: a press hands the
 * request id to a function of the decision passed in. The running write in that same object locks
 * both buttons and tells which of them shows a spinner.
 */
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors, fonts, Images } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { fontScaling } from '@/core/utils';
import type { useDecision } from './useDecision';

interface ButtonProps {
  testID: string;
  label: string;
  icon: Picture;
  color: string;
  isBusy: boolean;
  disabled: boolean;
  onPress: () => void;
}

/**
 * While busy, the spinner replaces icon and label, and the button keeps its full colour although
 * it is disabled; dimming is left to buttons that are disabled for another reason. The rest props
 * carry disabled and onPress to the Touchable.
 */
const DecisionButton = ({ testID, label, icon, color, isBusy, ...rest }: ButtonProps) => (
  <Touchable
    {...rest}
    testID={testID}
    aria-label={label}
    aria-busy={isBusy}
    style={[styles.button, { backgroundColor: color }, rest.disabled && !isBusy && styles.disabled]}
  >
    {isBusy ? (
      <ActivityIndicator testID={`${testID}Loader`} size="small" color={colors.white} />
    ) : (
      <>
        <Image testID={`${testID}Icon`} source={icon} style={styles.icon} />
        <CText
          testID={`${testID}Label`}
          textMessage={label}
          numberOfLines={1}
          style={styles.label}
        />
      </>
    )}
  </Touchable>
);

interface Props {
  requestId: string;
  decision: ReturnType<typeof useDecision>;
}

export const DecisionButtons = ({ requestId, decision }: Props) => {
  const { approve, reject, running } = decision;
  // Without an id there is nothing to decide on. A write for another request blocks these buttons
  // too, since running is checked here without its id.
  const shared = { disabled: !requestId || running !== undefined };
  // Both kind and id must match: while an approval of request 7 runs, its Approve button spins and
  // its Reject button is dimmed, and both buttons of request 8 are dimmed.
  const isRunning = (kind: 'approve' | 'reject') =>
    running?.kind === kind && running.requestId === requestId;
  return (
    <View style={styles.row}>
      <DecisionButton
        {...shared}
        testID="rejectBtn"
        label={getText('Reject')}
        icon={Images.olo_revamp.thickCrossIcon}
        color={colors.rejectRed}
        isBusy={isRunning('reject')}
        onPress={() => reject(requestId)}
      />
      <DecisionButton
        {...shared}
        testID="approveBtn"
        label={getText('approve')}
        icon={Images.olo_revamp.thickTickIcon}
        color={colors.approveGreen}
        isBusy={isRunning('approve')}
        onPress={() => approve(requestId)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    height: 48,
    borderRadius: 10,
  },
  disabled: { opacity: 0.5 },
  icon: { width: 15, height: 15 },
  label: {
    flexShrink: 1,
    color: colors.white,
    fontSize: fontScaling(16),
    fontFamily: fonts.families2.semiBold,
  },
});
