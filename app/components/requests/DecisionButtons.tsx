/*
 * Shows the buttons that reject or approve a request, side by side. `DecisionButtons` picks the
 * texts, icons and colours and works out which button is busy, while `DecisionButton` draws a
 * single one. No state is kept here: the parent sends the decision and reports it back through
 * `running`, which locks both buttons and puts a spinner in one of them.
 */
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import type { Picture } from '@/core/theme/images';

interface ButtonProps {
  kind: 'approve' | 'reject';
  testID: string;
  label: string;
  /**
   * Without an icon, the label has room for two lines, as the texts for extensions need no icon
   * beside them.
   */
  icon?: Picture;
  color: string;
  isBusy: boolean;
  disabled: boolean;
  onPress: () => void;
}

/**
 * `rest` hands `disabled` and `onPress` on to the `Touchable`. A busy button is disabled as well
 * but not dimmed, so the spinner keeps its full colour behind it. The `aria-label` still names the
 * button while the spinner replaces its text.
 */
const DecisionButton = ({ kind, testID, label, icon, color, isBusy, ...rest }: ButtonProps) => (
  <Touchable
    {...rest}
    testID={testID}
    aria-label={label}
    aria-busy={isBusy}
    style={[styles.button, { backgroundColor: color }, rest.disabled && !isBusy && styles.disabled]}
  >
    {isBusy ? (
      <ActivityIndicator testID={`${kind}-loader`} size="small" color={colors.white} />
    ) : (
      <>
        {icon ? <Image testID={`${testID}Icon`} source={icon} style={styles.icon} /> : null}
        <CText
          look={icon ? 'subtitle' : 'strong'}
          color={colors.white}
          testID={`${testID}Label`}
          textMessage={label}
          numberOfLines={icon ? 1 : 2}
          style={styles.label}
        />
      </>
    )}
  </Touchable>
);

interface Props {
  /** Buttons without an action are hidden. */
  onReject?: () => void;
  onApprove?: () => void;
  /** The request extends a running switch-off. */
  isExtension?: boolean;
  /** The decision that is being sent. */
  running?: 'approve' | 'reject';
  /** Also true while another request's decision is being sent. */
  disabled?: boolean;
  /**
   * Also the stem for the parts inside: 'rejectBtn' leads to 'rejectBtnIcon' and 'rejectBtnLabel'.
   * The spinner's identifier comes from `kind` instead, so it stays 'reject-loader' whatever is
   * passed here.
   */
  rejectID?: string;
  approveID?: string;
}

export const DecisionButtons = ({
  onReject,
  onApprove,
  isExtension = false,
  running,
  disabled = false,
  rejectID = 'rejectBtn',
  approveID = 'approveBtn',
}: Props) => {
  if (!onReject && !onApprove) return null;
  // One running decision blocks both buttons, so the opposite one cannot be sent meanwhile. With
  // `running` set to 'approve', Approve shows the spinner and Reject is dimmed.
  const shared = { disabled: disabled || running !== undefined };
  return (
    <View style={styles.row}>
      {onReject ? (
        <View testID="reject-button" style={styles.place}>
          <DecisionButton
            {...shared}
            kind="reject"
            testID={rejectID}
            label={getText(isExtension ? 'rejectExt' : 'Reject')}
            icon={isExtension ? undefined : Images.olo_revamp.thickCrossIcon}
            color={colors.rejectRed}
            isBusy={running === 'reject'}
            onPress={onReject}
          />
        </View>
      ) : null}
      {onApprove ? (
        <View testID="approve-button" style={styles.place}>
          <DecisionButton
            {...shared}
            kind="approve"
            testID={approveID}
            label={getText(isExtension ? 'approveExt' : 'approve')}
            icon={isExtension ? undefined : Images.olo_revamp.thickTickIcon}
            color={colors.approveGreen}
            isBusy={running === 'approve'}
            onPress={onApprove}
          />
        </View>
      ) : null}
    </View>
  );
};

/**
 * `place` lets two buttons share the width equally and a single one fill the row. The fixed height
 * keeps the row from jumping when a spinner replaces a label.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  place: { flex: 1 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    height: 48,
    borderRadius: 10,
  },
  disabled: { opacity: 0.5 },
  icon: { width: 15, height: 15 },
  label: { flexShrink: 1, textAlign: 'center' },
});
