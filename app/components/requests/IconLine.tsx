import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { type Look, readable } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { fontScaling } from '@/core/utils';

export interface IconLineProps {
  icon: Picture;
  text: string;
  look?: Look;
  color?: string;
  numberOfLines?: number;
  testID?: string;
}

/** A line of text with an icon. */
export const IconLine = ({ icon, text, look = 'hint', color, ...rest }: IconLineProps) => (
  <View style={styles.line}>
    <Image source={icon} style={styles.icon} />
    <CText
      {...rest}
      look={look}
      color={color && readable(color)}
      textMessage={text}
      style={styles.text}
    />
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { width: fontScaling(18), height: fontScaling(18) },
  text: { flex: 1 },
});
