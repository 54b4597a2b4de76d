/*
 * Draws a status dot whose halo spreads over the given size while its solid centre takes 44% of
 * it. One colour key picks both the fill and the label for screen readers; the animation is left
 * to the halo component.
 */
import { StyleSheet, View } from 'react-native';
import { getText } from '@/core/texts';
import { PulseHalo } from './PulseHalo';

const COLORS = { green: '#7EBF51', red: '#D35C5C', grey: '#BDBDBD' };
/**
 * Needs the same keys as the colours, because the same prop indexes both.
 */
const LABELS = { green: getText('online'), red: getText('offline'), grey: 'N/A' };

interface Props {
  color: keyof typeof COLORS;
  size: number;
  testID?: string;
}

/** A pulsing dot: green if orders are accepted, red if not. */
export const Pulse = ({ color, size, testID = `${color}Pulse` }: Props) => {
  const fill = { backgroundColor: COLORS[color] };
  return (
    <View
      testID={testID}
      role="img"
      aria-label={LABELS[color]}
      style={[styles.frame, { width: size, height: size }]}
    >
      <PulseHalo style={[styles.halo, fill]} />
      <View style={[styles.dot, fill]} />
    </View>
  );
};

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center' },
  halo: { position: 'absolute', width: '100%', height: '100%', borderRadius: 999 },
  dot: { width: '44%', height: '44%', borderRadius: 999 },
});
