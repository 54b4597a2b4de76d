import { Image, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { navigateBack } from '@/core/navigation';
import { colors, fonts, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { CText } from './CText';
import { Touchable } from './Touchable';

interface Props {
  leftTitle?: string;
  rightTitle?: string;
  leftTitleStyle?: StyleProp<TextStyle>;
  rightTitleStyle?: StyleProp<TextStyle>;
  /** The left title carries an arrow and leads back. */
  backNavOnLeftTitle?: boolean;
  /** In place of the step back. */
  onBackPress?: () => void;
  disableBackNav?: boolean;
}

/** The titles at both ends of an online-ordering sheet. */
export const OloRequestHeader = ({
  leftTitle = '',
  rightTitle = '',
  leftTitleStyle,
  rightTitleStyle,
  backNavOnLeftTitle = false,
  onBackPress,
  disableBackNav = false,
}: Props) => (
  <View style={styles.row}>
    {backNavOnLeftTitle ? (
      <Touchable
        testID="leftTitleWithNav"
        style={styles.back}
        disabled={disableBackNav}
        onPress={() => (onBackPress ? onBackPress() : navigateBack())}
      >
        <Image testID="backArrow" source={Images.images.arrow.backArrowGrey} style={styles.arrow} />
        <CText textMessage={leftTitle} style={[styles.title, leftTitleStyle]} />
      </Touchable>
    ) : (
      <CText testID="leftTitle" textMessage={leftTitle} style={[styles.title, leftTitleStyle]} />
    )}
    {rightTitle ? (
      <CText
        testID="rightTitle"
        textMessage={rightTitle}
        style={[styles.title, styles.rightTitle, rightTitleStyle]}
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
    minHeight: 44,
  },
  back: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, flexShrink: 1 },
  arrow: { width: fontScaling(20), height: fontScaling(20) },
  title: {
    flexShrink: 1,
    color: colors.darkerBlue,
    fontFamily: fonts.families2.semiBold,
    fontSize: fontScaling(18),
  },
  rightTitle: { textAlign: 'right', opacity: 0.5 },
});
