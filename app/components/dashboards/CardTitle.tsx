import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';

interface Props {
  title?: string | null;
  /** Small beside the title, such as the unit of the figures. */
  remark?: string | null;
  /** Small at the right. */
  note?: string | null;
  /** In place of the note. */
  aside?: ReactNode;
}

/** What a card's figures are about. */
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
  // A long one leaves room for the title.
  note: { maxWidth: '60%', textAlign: 'right' },
});
