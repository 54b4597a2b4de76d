import { Image, StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors, readable } from '@/core/theme';
import type { Picture } from '@/core/theme/images';

interface Props {
  title: string;
  imagePath: Picture;
  onPress: () => void;
  testID?: string;
}

/** Leads to something that can't be taken back, such as a deletion. */
export const TextWithButton = ({ title, imagePath, ...rest }: Props) => (
  <Touchable {...rest} style={styles.button}>
    <Image source={imagePath} style={styles.icon} />
    <CText look="strong" color={readable(colors.red)} textMessage={title} />
  </Touchable>
);

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 44,
    paddingHorizontal: 14,
    borderWidth: 1.5,
    borderRadius: 22,
    borderColor: colors.red,
  },
  icon: { width: 18, height: 18 },
});
