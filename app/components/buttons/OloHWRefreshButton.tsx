import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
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
    style={styles.row}
  >
    <Image source={Images.olo_revamp.refresh} style={styles.icon} />
    <CText look="link" testID="refreshBtnLabel" textMessage={label} style={styles.label} />
    {isBusy ? <View testID="refreshBtnDisableView" style={styles.cover} /> : null}
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: `${colors.white}99` },
  icon: { width: fontScaling(14), height: fontScaling(14) },
  label: { textDecorationLine: 'underline' },
});
