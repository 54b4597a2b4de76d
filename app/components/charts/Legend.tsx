/*
 * Shows a centred row of coloured dots with their texts, which wraps when there is no room.
 */
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';

interface Props {
  /**
   * The text is also the React key, so it must differ between entries.
   */
  entries: readonly { color: string; text: string; testID?: string }[];
}

/** What the colours of a chart stand for. */
export const Legend = ({ entries }: Props) => (
  <View style={styles.legend}>
    {entries.map(({ color, text, testID }) => (
      <View key={text} testID={testID} style={styles.entry}>
        <View style={[styles.dot, { backgroundColor: color }]} />
        <CText look="caption" textMessage={text} />
      </View>
    ))}
  </View>
);

/**
 * The radius is more than half of 9, which makes the dot a full circle.
 */
const styles = StyleSheet.create({
  legend: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 15 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  dot: { width: 9, height: 9, borderRadius: 5 },
});
