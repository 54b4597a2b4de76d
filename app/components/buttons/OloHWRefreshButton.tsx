import { Image, StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';

interface Props {
  label?: string;
  onPress: () => void;
  isBusy?: boolean;
}

/** Fetches a card's data again. */
export const OloHWRefreshButton = ({
  label = getText('oloRefreshStatus'),
  onPress,
  isBusy = false,
}: Props) => (
  <Touchable
    testID="refreshBtn"
    hitSlop={11}
    disabled={isBusy}
    aria-busy={isBusy}
    onPress={onPress}
    style={[styles.row, isBusy && styles.busy]}
  >
    <Image source={Images.olo_revamp.refresh} style={styles.icon} />
    <CText look="link" testID="refreshBtnLabel" textMessage={label} style={styles.label} />
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  busy: { opacity: 0.4 },
  icon: { width: fontScaling(14), height: fontScaling(14) },
  label: { textDecorationLine: 'underline' },
});
