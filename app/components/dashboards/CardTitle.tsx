import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';

interface Props {
  title?: string | null;
  /** Small, next to the title, such as the unit. */
  remark?: string | null;
  /** Small, at the right edge. */
  note?: string | null;
  /** Replaces the note. */
  aside?: ReactNode;
}

export const CardTitle = ({ title, remark, note, aside }: Props) => (
  <View style={styles.row}>
    <View style={styles.titles}>
      <CText look="subtitle" role="heading" textMessage={title} />
      {remark ? <CText look="caption" textMessage={remark} /> : null}
    </View>
    {aside ?? (note ? <CText look="caption" textMessage={note} style={styles.note} /> : null)}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 28, marginBottom: 8 },
  titles: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: 6 },
  // Limits a long note, so that the title keeps some space.
  note: { maxWidth: '60%', textAlign: 'right' },
});
