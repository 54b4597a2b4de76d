import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CText } from '@/components/CText';
import { colors, readable } from '@/core/theme';

interface Figure {
  value?: string | number | null;
  /** What it is, or what it is compared with. */
  caption?: string | null;
  /** The server's, for how something has changed. */
  color?: string | null;
}

interface Props {
  title?: string | null;
  figures: Figure[];
  style?: StyleProp<ViewStyle>;
}

/** Figures about one thing, each above its caption. */
export const FigureBox = ({ title, figures, style }: Props) => (
  <View style={[styles.box, style]}>
    <CText look="label" role="heading" textMessage={title} numberOfLines={1} />
    <View style={styles.figures}>
      {figures.map(({ value, caption, color }, index) => (
        <View key={index} style={styles.figure}>
          <CText
            look="subtitle"
            color={color ? readable(color, colors.offGray) : undefined}
            textMessage={value}
          />
          <CText look="caption" textMessage={caption} />
        </View>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  box: { gap: 6, padding: 10, borderRadius: 8, backgroundColor: colors.offGray },
  figures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 14, rowGap: 8 },
  figure: { flexGrow: 1 },
});
