/*
 * Shows a value with an optional name, unit and change in a row. Texts of different sizes share a
 * baseline, and the row wraps when it is too narrow.
 */
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { colors, fonts, type Look, readable } from '@/core/theme';

type Text = string | number | null;

interface Props {
  value?: Text;
  /** Small, before the value. */
  name?: string;
  /** Small, after the value. */
  unit?: string;
  /** The change against an earlier period, in the server's colour. */
  variation?: Text;
  /**
   * Colours only the variation, after passing through readable; grey is used if it is missing or
   * empty.
   */
  color?: string | null;
  /**
   * Applies to the value alone; the smaller texts keep their own looks.
   */
  look?: Look;
}

export const Amount = ({ value, name, unit, variation, color, look = 'strong' }: Props) => (
  <View style={styles.row}>
    {name ? <CText look="label" textMessage={name} /> : null}
    <CText look={look} textMessage={value} />
    {unit ? <CText look="label" textMessage={unit} /> : null}
    <CText
      look="caption"
      color={readable(color || colors.grayVariant)}
      textMessage={variation}
      style={styles.variation}
    />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
  variation: { fontFamily: fonts.families2.semiBold },
});
