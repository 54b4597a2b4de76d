/*
 * Shows a single coloured dot with its name beside it and leaves the arrangement of several to the
 * caller.
 */
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';

interface Props {
  color: string;
  name: string;
  /**
   * Set on the row, so it finds the dot and the name together.
   */
  testID?: string;
}

export const LegendEntry = ({ color, name, testID }: Props) => (
  <View testID={testID} style={styles.entry}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <CText look="caption" textMessage={name} />
  </View>
);

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  dot: { width: 9, height: 9, borderRadius: 5 },
});
