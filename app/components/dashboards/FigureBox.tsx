import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CText } from '@/components/CText';
import { FigureRow } from './FigureRow';
import { box } from './styles';

interface Props extends Pick<ComponentProps<typeof FigureRow>, 'title' | 'figures'> {
  style?: StyleProp<ViewStyle>;
}

/** A group of figures with an optional title. */
export const FigureBox = ({ title, figures, style }: Props) => (
  <View style={[styles.box, style]}>
    {title === undefined ? null : (
      <CText look="label" role="heading" textMessage={title} numberOfLines={1} />
    )}
    <FigureRow look="subtitle" figures={figures} />
  </View>
);

const styles = StyleSheet.create({
  box: { ...box, gap: 6 },
});
