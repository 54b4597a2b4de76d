import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { FittedText } from '@/components/FittedText';
import { colors, type Look, readable } from '@/core/theme';

export interface Figure {
  value?: string | number | null;
  /** What it is, or what it is compared with. */
  caption?: string | null;
  /** The server's, for how something has changed. */
  color?: string | null;
  /** Long: it takes more room than the others. */
  isLong?: boolean;
}

interface Props {
  /** What they are about, beside them. */
  title?: string | null;
  /** Nothing leaves a place free. */
  figures: readonly (Figure | null)[];
  look?: Look;
}

/** Names go on below like any text; amounts don't break, but at a blank. */
const Value = ({ text, ...rest }: { text: string; look: Look; color?: string }) => {
  if (!/\d/.test(text)) return <CText {...rest} textMessage={text} />;
  const amounts = text.match(/\S+\s*/g) ?? [];
  return (
    <View style={styles.value}>
      {amounts.map((amount, index) => (
        <FittedText key={index} {...rest} textMessage={amount} />
      ))}
    </View>
  );
};

/** Figures side by side, each over its caption; those of rows below each other are aligned. */
export const FigureRow = ({ title, figures, look = 'strong' }: Props) => (
  <View style={[styles.row, title !== undefined && styles.titled]}>
    {title === undefined ? null : <CText look="label" textMessage={title} style={styles.cell} />}
    {figures.map((figure, index) => (
      <View key={index} style={[styles.cell, figure?.isLong && styles.long]}>
        {figure?.value ? (
          <>
            <Value
              look={look}
              color={figure.color ? readable(figure.color, colors.offGray) : undefined}
              text={String(figure.value)}
            />
            <CText look="caption" textMessage={figure.caption} />
          </>
        ) : figure ? (
          <CText look={look} textMessage="NA" />
        ) : null}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  titled: { paddingVertical: 8 },
  cell: { flex: 1 },
  value: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 4 },
  long: { flex: 1.5 },
});
