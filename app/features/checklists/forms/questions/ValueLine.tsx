import { Image, type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import type { Question } from '../../records';

interface Props {
  testID: string;
  item: Question;
  /** The selected value. */
  value?: string;
  /** Unset in reports. */
  icon?: Picture;
  iconStyle?: StyleProp<ImageStyle>;
  /** Whether the list below is open. */
  isOpen?: boolean;
  onPress: () => void;
}

/** A field that opens a selection. */
export const ValueLine = ({ testID, item, value, icon, iconStyle, isOpen, onPress }: Props) => (
  <Touchable
    testID={testID}
    aria-label={[item.label || item.placeholder, value].filter(Boolean).join(', ')}
    aria-expanded={isOpen}
    disabled={!icon}
    onPress={onPress}
    style={styles.line}
  >
    <CText
      look="body"
      color={value && icon ? undefined : colors.grayVariant}
      // In reports the placeholder may be the label already.
      textMessage={value || (item.placeholder === item.label ? '' : item.placeholder)}
      style={styles.value}
    />
    {icon ? <Image source={icon} style={[styles.icon, iconStyle]} /> : null}
  </Touchable>
);

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 44,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: colors.placeHolder_color,
  },
  value: { flex: 1 },
  icon: { width: 16, height: 16, resizeMode: 'contain', tintColor: colors.black },
});
