import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { CText } from '@/components/CText';
import { FontFamily2, shadows } from '@/components/styles';
import { Touchable } from '@/components/Touchable';
import { isAndroid } from '@/core/constants/shared';
import { displaySingleStore, isUserCM } from '@/core/session';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { fontScaling } from '@/core/utils';

export interface TabStyles {
  /** Its `fontSize` is used for the title. */
  customTabStyle?: StyleProp<TextStyle>;
  customTabTextStyle?: StyleProp<TextStyle>;
}

interface Props extends TabStyles {
  title: string;
  selected?: boolean;
  onPress?: () => void;
  disabled?: boolean;
  /** For people who oversee a cluster, the status tab is named after it. */
  fromOlo?: boolean;
  testID?: string;
}

const getTitle = (title: string) =>
  title === getText('oloLiveStatus') && isUserCM() && !displaySingleStore()
    ? getText('viewLiveStatus')
    : title;

export const TabItem = ({
  title,
  selected = false,
  onPress,
  disabled = false,
  customTabStyle,
  customTabTextStyle,
  fromOlo = false,
  testID,
}: Props) => {
  const { fontSize = styles.title.fontSize, ...tabStyle } =
    StyleSheet.flatten(customTabStyle) ?? {};
  return (
    <Touchable
      testID={testID}
      role="tab"
      hitSlop={4}
      pressedStyle={null}
      aria-selected={selected}
      disabled={disabled}
      onPress={onPress}
      style={[styles.tab, selected && styles.selectedTab, tabStyle]}
    >
      <CText
        textMessage={fromOlo ? getTitle(title) : title}
        style={[
          styles.title,
          customTabTextStyle,
          selected ? styles.selectedTitle : styles.otherTitle,
          { fontSize },
        ]}
      />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  tab: {
    alignItems: 'center',
    justifyContent: 'center',
    width: '48%',
    minHeight: 44,
    paddingHorizontal: 6,
    paddingVertical: 8,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: colors.otherIconCon,
    backgroundColor: colors.disabledButtonGrey,
  },
  selectedTab: {
    ...shadows.revamp.small,
    shadowColor: colors.darkerBlue,
    backgroundColor: colors.white,
  },
  title: { textAlign: 'center', fontSize: fontScaling(isAndroid ? 13 : 12) },
  selectedTitle: { color: colors.primaryHeader, fontFamily: FontFamily2.bold },
  otherTitle: { color: colors.grayVariant, fontFamily: FontFamily2.medium },
});
