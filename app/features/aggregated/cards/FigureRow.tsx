import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { readable } from '@/core/theme';

export interface Figure {
  value?: string | number | null;
  /** Small below it, such as "vs LMTD". */
  caption?: string | null;
  color?: string | null;
}

interface Props {
  title?: string | null;
  /** Nothing leaves a place free. */
  figures: readonly (Figure | null)[];
}

/** What some figures are about, and the figures beside it, each over its caption. */
export const FigureRow = ({ title, figures }: Props) => (
  <View style={styles.row}>
    {title === undefined ? null : <CText look="label" textMessage={title} style={styles.cell} />}
    {figures.map((figure, index) => (
      <View key={index} style={[styles.cell, styles.figure]}>
        {figure?.value ? (
          <>
            <CText
              look="strong"
              color={figure.color ? readable(figure.color) : undefined}
              textMessage={figure.value}
            />
            <CText look="caption" textMessage={figure.caption} style={styles.caption} />
          </>
        ) : figure ? (
          <CText look="strong" textMessage="NA" />
        ) : null}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 56 },
  cell: { flex: 1 },
  figure: { alignItems: 'center' },
  caption: { textAlign: 'center' },
});
