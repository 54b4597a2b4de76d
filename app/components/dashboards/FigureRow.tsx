import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { FittedText } from '@/components/FittedText';
import { colors, type Look, readable } from '@/core/theme';

export interface Figure {
  value?: string | number | null;
  /** The figure's name, or what it is compared with. */
  caption?: string | null;
  /** The colour that the server gives to a change. */
  color?: string | null;
  /** Gives it more width than the others. */
  isLong?: boolean;
}

interface Props {
  /** Shown to the left of the figures. */
  title?: string | null;
  /** Null leaves a gap. */
  figures: readonly (Figure | null)[];
  look?: Look;
}

/** Names wrap like any text; amounts wrap only at spaces. */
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

/** Figures in columns, each with a caption. The columns of several rows are aligned. */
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
