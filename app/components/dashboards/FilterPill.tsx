import { Image, StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors, Images, readable } from '@/core/theme';
import type { Picture } from '@/core/theme/images';

interface Props {
  /** What is narrowed, for those who can't see it. */
  name: string;
  text: string;
  /** Something was chosen. */
  isLit: boolean;
  isDisabled?: boolean;
  /** Stands before the text. */
  icon?: Picture;
  /** May be long: it gives way to the others. */
  shrinks?: boolean;
  onPress: () => void;
}

/** What a dashboard is narrowed to; opens what else can be chosen. */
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
