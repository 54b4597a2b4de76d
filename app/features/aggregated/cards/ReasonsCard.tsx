/*
 * Draws a table of reasons with a name and three figures per row. ReasonsCard passes its request
 * to FiguresCard and builds the table from the answer, or shows the answer's own label above a
 * notice if there are no rows. ReasonRows and ReasonHeadings can also be used alone, for instance
 * for rows handed in through "above". The cells are prepared first, with missing values replaced
 * and variances rounded, and only then drawn.
 */
import type { ReactElement } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { CardTitle } from '@/components/dashboards/CardTitle';
import { FiguresCard, type Shown } from '@/components/dashboards/FiguresCard';
import { FittedText } from '@/components/FittedText';
import { getText } from '@/core/texts';
import { colors, fonts, readable } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { roundToOnePosition } from '@/core/utils/figures';
import type { Reason, Reasons } from '../records';
import { NoFigures } from './NoFigures';

/**
 * The type of one figure stands for all of them, so that textOf accepts any cell's value and
 * returns it unrounded by default.
 */
type Value = Reason['mtdValue'];

/** Missing values must be replaced before rounding. */
const textOf = (value: Value, round = (known: Value) => known) =>
  value === getText('dataNotAvailable') ? getText('noData') : round(value);

/**
 * The third cell holds cptkVariance, unrounded, if there is one. If it is null, empty or 0, the
 * cell holds lysmVariance instead, rounded and with its own colour. ReasonsCard picks the column
 * heading in the same order, cptk before lysm.
 */
const cellsOf = (row: Reason) => [
  { text: textOf(row.mtdValue) },
  { text: textOf(row.lmtdVariance, roundToOnePosition), color: row.lmtdVarianceColor },
  row.cptkVariance
    ? { text: textOf(row.cptkVariance), color: row.cptkVarianceColor }
    : { text: textOf(row.lysmVariance, roundToOnePosition), color: row.lysmVarianceColor },
];

interface RowsProps {
  /**
   * Null or undefined draws nothing.
   */
  rows?: readonly Reason[] | null;
  /** Replaces the name and the figures of the totals row with a heading. */
  heading?: string;
  /**
   * Drawn only beside the heading, so it has no effect without one.
   */
  icon?: Picture;
}

/** Table rows with three figures each. */
export const ReasonRows = ({ rows, heading, icon }: RowsProps) =>
  rows?.map((row, index) => {
    // Rows are told apart by their labels alone. A label must equal the app's text exactly, or the
    // row is drawn like an ordinary one.
    const isSum = row.label === getText('overall');
    // Only undefined leaves the totals row its own name; an empty heading still replaces it.
    const isHeading = isSum && heading !== undefined;
    const isStrong =
      isSum || row.label === getText('bpoNonDelivery') || row.label === getText('delivery');
    // In a heading row the figures are blanked, but the text for a missing value stays. A totals
    // row with the values 120, missing and 4 thus shows only the middle cell.
    return (
      <View key={index} role="row" style={[styles.row, styles.line, isSum && styles.sum]}>
        <View role="cell" style={styles.name}>
          {isHeading && icon ? <Image source={icon} style={styles.icon} /> : null}
          <CText
            look="label"
            color={isSum ? readable(colors.themeColor) : colors.black}
            textMessage={isHeading ? heading : row.label}
            style={[styles.label, isStrong && styles.strong]}
          />
        </View>
        {cellsOf(row).map(({ text, color }, place) => (
          <View key={place} role="cell" style={styles.cell}>
            <FittedText
              look="strong"
              color={color ? readable(color) : undefined}
              textMessage={isHeading && text !== getText('noData') ? '' : text}
              style={styles.figure}
            />
          </View>
        ))}
      </View>
    );
  }) ?? null;

/** The column headings. */
export const ReasonHeadings = ({ names }: { names: readonly (string | null | undefined)[] }) => (
  <View role="row" style={[styles.row, styles.headings]}>
    {names.map((name, index) => (
      <View key={index} role="columnheader" style={index ? styles.cell : styles.name}>
        <CText look="caption" textMessage={name} />
      </View>
    ))}
  </View>
);

interface Props extends Shown<Reasons> {
  /**
   * Undefined leaves out the title above the table, whereas null still draws the title line. An
   * answer without rows is titled with its own label in either case.
   */
  title?: string | null;
  /**
   * Shown only along with the title. Without rows, the answer's subLabel takes its place.
   */
  note?: string | null;
  /** Prefix of the periods that the figures are compared with. */
  versus?: string;
  /** Rows with their own heading, above the others. */
  above?: ReactElement;
  /**
   * Goes to the totals row of the answer's own rows. The element in "above" has to bring its own
   * icon.
   */
  icon?: Picture;
}

/** The reasons for failed orders with their figures. */
export const ReasonsCard = ({ title, note, versus = '', above, icon, ...shown }: Props) => (
  <FiguresCard {...shown}>
    {({ label, subLabel, reasonDetails, ...names }) =>
      reasonDetails?.length ? (
        <>
          {title === undefined ? null : <CardTitle title={title} note={note} />}
          <View role="table">
            <ReasonHeadings
              names={[
                names.reasonLabel,
                names.mtdLabel,
                versus + (names.lmtdLabel ?? ''),
                versus + (names.cptkLabel || names.lysmLabel || ''),
              ]}
            />
            {above}
            <ReasonRows rows={reasonDetails} heading={getText('byCategory')} icon={icon} />
          </View>
        </>
      ) : (
        <>
          <CardTitle title={label} note={subLabel} />
          <NoFigures />
        </>
      )
    }
  </FiguresCard>
);

/**
 * Headings and rows share the styles row, name and cell, which keeps the columns in line: the name
 * takes 2 of 5 parts of the width and each of the three figures 1 part. A change to one of these
 * styles has to suit both.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 6 },
  headings: { minHeight: 36, borderRadius: 6, backgroundColor: colors.offGray },
  line: { minHeight: 44, borderBottomWidth: 1, borderColor: colors.bggrey },
  sum: { backgroundColor: colors.aliceBlue },
  name: { flex: 2, flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: { flexShrink: 1 },
  strong: { fontFamily: fonts.families2.semiBold },
  cell: { flex: 1, alignItems: 'center' },
  figure: { alignSelf: 'stretch', textAlign: 'center' },
  icon: { width: 18, height: 18, resizeMode: 'contain' },
});
