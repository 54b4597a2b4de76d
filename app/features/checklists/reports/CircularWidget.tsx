import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Ring } from '@/components/charts/Ring';
import { FittedText } from '@/components/FittedText';
import { colors } from '@/core/theme';

interface Props {
  /** For screen readers, and shown unless the card explains it. */
  label?: string;
  /** From 0 to 100. */
  percent?: number | null;
}

const GOOD = 80;

/** A percentage in a ring. */
export const CircularWidget = memo(({ label, percent: given }: Props) => {
  const percent = given ?? 0;
  return (
    <View testID="isValidateFunctionality" style={styles.column}>
      {label ? <CText look="caption" textMessage={`${label} %`} /> : null}
      <Ring
        percent={Number(percent)}
        size={60}
        width={6}
        color={percent > GOOD ? colors.toggleEnable : colors.dark_orange}
      >
        <FittedText look="strong" textMessage={`${percent}%`} />
      </Ring>
    </View>
  );
});

const styles = StyleSheet.create({
  // The label is below the ring, but screen readers read it first.
  column: { flexDirection: 'column-reverse', alignItems: 'center', gap: 4 },
});
