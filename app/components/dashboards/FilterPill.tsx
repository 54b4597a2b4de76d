import { Image, StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors, Images, readable } from '@/core/theme';
import type { Picture } from '@/core/theme/images';

interface Props {
  /** The filter's name for screen readers. */
  name: string;
  text: string;
  /** Highlights the pill because something is selected. */
  isLit: boolean;
  isDisabled?: boolean;
  /** Shown before the text. */
  icon?: Picture;
  /** Lets a long text shrink in favour of the other pills. */
  shrinks?: boolean;
  onPress: () => void;
}

/** Shows the value of a filter and opens its choices. */
export const FilterPill = ({
  name,
  text,
  isLit,
  isDisabled = false,
  icon,
  shrinks = false,
  onPress,
}: Props) => {
  const color = isLit ? readable(colors.themeColor) : colors.grayVariantOne;
  return (
    <Touchable
      aria-label={text === name ? name : `${name}, ${text}`}
      disabled={isDisabled}
      onPress={onPress}
      style={[
        styles.pill,
        { borderColor: isLit ? colors.themeColor : colors.dullWhite },
        shrinks && styles.shrinking,
      ]}
    >
      {icon ? <Image source={icon} style={styles.icon} /> : null}
      <CText
        look="caption"
        color={color}
        textMessage={text}
        numberOfLines={1}
        style={styles.text}
      />
      <Image
        source={Images.images.arrow.rightArrow}
        tintColor={isLit ? colors.themeColor : undefined}
        style={styles.arrow}
      />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  pill: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minHeight: 44,
    paddingHorizontal: 8,
    borderWidth: 1.2,
    borderRadius: 50,
    backgroundColor: colors.white,
  },
  shrinking: { flexShrink: 1 },
  icon: { width: 18, height: 18, resizeMode: 'contain' },
  text: { flexShrink: 1 },
  arrow: { width: 12, height: 12, resizeMode: 'contain', transform: [{ rotate: '90deg' }] },
});
