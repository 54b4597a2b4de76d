import { StyleSheet, View } from 'react-native';
import { LabelledValue } from '@/components/requests/LabelledValue';
import { colors } from '@/core/theme';

interface Props {
  /** Labels with values, and a prefix for their test identifiers. */
  lines: readonly (readonly [label: string, value: string | null | undefined, id: string])[];
  testID?: string;
}

/** The details on a result sheet. */
export const Summary = ({ lines, testID }: Props) => (
  <View testID={testID} style={styles.card}>
    {lines.map(([label, value, id]) => (
      <LabelledValue
        key={label}
        label={label}
        value={value}
        labelID={`${id}Header`}
        valueID={`${id}Value`}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    gap: 12,
    padding: 16,
    borderRadius: 8,
    backgroundColor: colors.aliceBlue,
  },
});
