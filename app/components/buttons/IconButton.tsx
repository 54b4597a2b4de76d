import { Image, StyleSheet } from 'react-native';
import { Touchable, type TouchableProps } from '@/components/Touchable';
import type { Picture } from '@/core/theme/images';

interface Props extends Omit<TouchableProps, 'aria-label'> {
  /** For screen readers. */
  name: string;
  icon: Picture;
  /** The icon's width and height. The button is at least as large as a thumb. */
  size: number;
  tint?: string;
}

export const IconButton = ({ name, icon, size, tint, style, children, ...rest }: Props) => (
  <Touchable {...rest} aria-label={name} style={[styles.button, style]}>
    <Image
      source={icon}
      resizeMode="contain"
      tintColor={tint}
      style={{ width: size, height: size }}
    />
    {children}
  </Touchable>
);

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
});
