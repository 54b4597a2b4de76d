import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { navigateBack } from '@/core/navigation';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';

interface Props {
  leftTitle: string;
  leftSubTitle?: string;
  /** Mostly the store. */
  rightTitle?: string;
  disableBackNav?: boolean;
  /** False: there is no arrow, and nothing leads back. */
  enableBackNav?: boolean;
}

/** On top of all sheets about a ticket; its left part leads back. */
export const TicketHeader = ({
  leftTitle,
  leftSubTitle,
  rightTitle,
  disableBackNav = false,
  enableBackNav = true,
}: Props) => (
  <View testID="outerHeader" style={styles.row}>
    <Touchable
      testID="goToHomeTO"
      disabled={disableBackNav || !enableBackNav}
      onPress={() => navigateBack()}
      style={styles.left}
    >
      {enableBackNav ? (
        <Image
          testID="goToHome"
          source={Images.images.arrow.backArrowGrey}
          resizeMode="contain"
          style={styles.arrow}
        />
      ) : null}
      <View testID="validateHeaderDetails" style={styles.titles}>
        <CText look="title" testID="leftTitle" textMessage={leftTitle} numberOfLines={2} />
        {leftSubTitle ? (
          <CText look="hint" testID="leftSubTitle" textMessage={leftSubTitle} numberOfLines={2} />
        ) : null}
      </View>
    </Touchable>
    {rightTitle ? (
      <CText
        look="subtitle"
        testID="rightTitle"
        color={colors.grayVariant}
        textMessage={rightTitle}
        numberOfLines={2}
        style={styles.right}
      />
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: 10,
    paddingHorizontal: 20,
  },
  left: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44, flexShrink: 1 },
  arrow: { width: fontScaling(20), height: fontScaling(20) },
  titles: { flexShrink: 1, gap: 2 },
  right: { maxWidth: '33%', textAlign: 'right' },
});
