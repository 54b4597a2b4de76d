import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { CText } from '@/components/CText';
import { colors } from '@/core/theme';
import { TitleRow } from './TitleRow';

interface Props {
  leftTitle?: string;
  rightTitle?: string;
  leftTitleStyle?: StyleProp<TextStyle>;
  rightTitleStyle?: StyleProp<TextStyle>;
  /** Adds a back arrow to the left title. */
  backNavOnLeftTitle?: boolean;
  /** Replaces the default, which goes back. */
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
  <TitleRow
    testID="leftTitleWithNav"
    title={leftTitle}
    titleID="leftTitle"
    look="title"
    titleStyle={leftTitleStyle}
    hasArrow={backNavOnLeftTitle}
    disabled={disableBackNav}
    onPress={onBackPress}
  >
    {rightTitle ? (
      <CText
        look="title"
        color={colors.grayVariant}
        testID="rightTitle"
        textMessage={rightTitle}
        style={[styles.rightTitle, rightTitleStyle]}
      />
    ) : null}
  </TitleRow>
);

const styles = StyleSheet.create({ rightTitle: { flexShrink: 1, textAlign: 'right' } });
