import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { CText } from '@/components/CText';
import { colors } from '@/core/theme';
import { BackTitle } from './BackTitle';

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
      <BackTitle
        testID="leftTitleWithNav"
        title={leftTitle}
        look="title"
        titleStyle={leftTitleStyle}
        disabled={disableBackNav}
        onPress={onBackPress}
      />
    ) : (
      <CText
        look="title"
        testID="leftTitle"
        textMessage={leftTitle}
        style={[styles.title, leftTitleStyle]}
      />
    )}
    {rightTitle ? (
      <CText
        look="title"
        color={colors.grayVariant}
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
  title: {
    flexShrink: 1,
  },
  rightTitle: { textAlign: 'right' },
});
