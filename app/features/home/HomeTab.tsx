/*
 * Draws a touchable column of a strip, an icon and a label. It keeps no state: the caller says
 * whether the tab is marked. A fitted tab shares the width of its row and has a one-line label;
 * the others take a fifth of the row and allow two lines.
 */
import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { isAndroid } from '@/core/constants/shared';
import { colors, readable } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { fontScaling } from '@/core/utils';

interface Props {
  label: string;
  icon: Picture;
  /**
   * Colours the strip and the label and tells screen readers. The icon stays as given, so a caller
   * that wants another one for a marked tab has to pass it.
   */
  isMarked?: boolean;
  /** The width follows the name. */
  isFitted?: boolean;
  onPress: () => void;
  testID?: string;
}

/** An icon with a name, for the bottom bar and the module menu. */
export const HomeTab = ({
  label,
  icon,
  isMarked = false,
  isFitted = false,
  onPress,
  testID,
}: Props) => (
  <Touchable
    style={[styles.tab, isFitted && styles.fitted]}
    onPress={onPress}
    testID={testID}
    aria-selected={isMarked}
  >
    <View style={[styles.mark, isMarked && styles.marked]} />
    <Image source={icon} resizeMode="contain" style={styles.icon} />
    <CText
      look="caption"
      textMessage={label}
      numberOfLines={isFitted ? 1 : 2}
      style={[
        styles.label,
        !isFitted && (label.includes(' ') ? styles.words : styles.word),
        isMarked && styles.markedLabel,
      ]}
    />
  </Touchable>
);

/**
 * Also the radius of the strip's lower corners, which makes them full quarter circles.
 */
const MARK_HEIGHT = fontScaling(isAndroid ? 6 : 4);

/**
 * `fitted` comes after `tab` in the style list and so replaces its 20% width. An unmarked strip
 * has no colour but keeps its height, so nothing moves when the mark changes.
 */
const styles = StyleSheet.create({
  tab: { alignItems: 'center', width: '20%', paddingBottom: 8 },
  fitted: { flexGrow: 1, width: 'auto', minWidth: 44 },
  mark: {
    width: '45%',
    height: MARK_HEIGHT,
    marginBottom: 4,
    borderBottomLeftRadius: MARK_HEIGHT,
    borderBottomRightRadius: MARK_HEIGHT,
  },
  marked: { backgroundColor: colors.themeColor },
  icon: { width: 40, height: 40 },
  label: {
    marginTop: 2,
    textAlign: 'center',
    fontSize: fontScaling(10),
  },
  // "Announcements" is wider than its tab and can't wrap.
  word: { maxWidth: '150%', marginHorizontal: -16 },
  // So is "Management" on a small phone.
  words: { maxWidth: '115%', marginHorizontal: -4 },
  markedLabel: { color: readable(colors.themeColor) },
});
