import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { FittedText } from '@/components/FittedText';
import { FoldArrow } from '@/components/FoldArrow';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors, fonts, readable } from '@/core/theme';
import { asList } from '@/core/utils/asList';
import { formattedDateTime } from '@/core/utils/dates';
import type { Kpi, KpiFigures } from '../records';

type Figure = string | number | null | undefined;

const NOTHING = '--';

const asPercentage = (value: Figure) => (value == null || value === '-' ? value : `${value}%`);

interface FiguresProps {
  figures: readonly Figure[];
  color?: string;
  /** True for the last entry, which is the payout. */
  isFinal?: boolean;
  isHeading?: boolean;
}

const Figures = ({ figures, color, isFinal = false, isHeading = false }: FiguresProps) =>
  figures.map((figure, index) => {
    const isPayout = index === figures.length - 1 && !isHeading;
    const Figure = isHeading ? CText : FittedText;
    return (
      <Figure
        key={index}
        look="caption"
        color={isPayout && isFinal ? readable(colors.incentiveGreen) : color}
        textMessage={figure ?? NOTHING}
        style={[styles.figure, index < 2 && styles.amount, isPayout && styles.payout]}
      />
    );
  });

const figuresOf = ({ target, actual, achievement, incentive }: KpiFigures): Figure[] => [
  target,
  actual,
  asPercentage(achievement),
  asPercentage(incentive),
];

interface ItemProps {
  kpi: Kpi;
  isFinal: boolean;
  isExpanded: boolean;
  onExpand: () => void;
}

const KPIItem = ({ kpi, isFinal, isExpanded, onExpand }: ItemProps) => {
  const { kpiName, calculate, lastUpdatedOn } = kpi;
  const months = asList(kpi.monthlyDetails);
  const counts = calculate === true;
  return (
    <View
      testID={`kpi-item-${kpiName}`}
      style={[styles.item, !counts && !isFinal && styles.leftOut]}
    >
      <Touchable
        testID="kpi-item-touchable"
        aria-expanded={months.length ? isExpanded : undefined}
        onPress={onExpand}
        style={styles.row}
      >
        <View style={styles.name}>
          <CText look="caption" textMessage={kpiName} style={styles.kpi} />
          {counts && !isFinal ? (
            <CText
              look="caption"
              textMessage={`${getText('asOf')} ${formattedDateTime(lastUpdatedOn, 'DD MMM')}`}
            />
          ) : null}
        </View>
        <Figures figures={figuresOf(kpi)} color={colors.charcoal} isFinal={isFinal} />
        <View style={styles.arrow}>{months.length ? <FoldArrow isOpen={isExpanded} /> : null}</View>
      </Touchable>
      {isExpanded && months.length ? (
        <View style={styles.months}>
          {months.map((month, index) => (
            <View key={String(month.month ?? index)} style={styles.month}>
              <CText look="caption" textMessage={month.month} style={styles.name} />
              <Figures figures={figuresOf(month)} isFinal={isFinal} />
              <View style={styles.arrow} />
            </View>
          ))}
        </View>
      ) : null}
    </View>
  );
};

interface Props {
  kpis: readonly Kpi[];
  isFinal: boolean;
}

/** The parts of an incentive. Each opens to show its months, one at a time. */
export const IncentiveKpisList = ({ kpis, isFinal }: Props) => {
  const [expanded, setExpanded] = useState<string | null>();
  return (
    <Card testID="incentive-kpis-list" style={styles.card}>
      <View testID="kpi-header" style={styles.heading}>
        <CText look="subtitle" role="heading" textMessage={getText('yourKpis')} />
        <View style={styles.columns}>
          <CText look="caption" textMessage="KPI" style={styles.name} />
          <Figures
            isHeading
            figures={[
              getText('target'),
              getText('actual'),
              getText('achievedShare'),
              isFinal ? getText('incentiveShare') : getText('incentiveShareToDate'),
            ]}
          />
          <View style={styles.arrow} />
        </View>
      </View>
      {kpis.map((kpi, index) => {
        const isExpanded = expanded !== undefined && kpi.kpiName === expanded;
        return (
          <KPIItem
            key={String(kpi.kpiName ?? index)}
            kpi={kpi}
            isFinal={isFinal}
            isExpanded={isExpanded}
            onExpand={() => setExpanded(isExpanded ? undefined : kpi.kpiName)}
          />
        );
      })}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { padding: 0, overflow: 'hidden' },
  heading: { gap: 8, padding: 10, paddingBottom: 8 },
  columns: { flexDirection: 'row', alignItems: 'flex-end', gap: 3 },
  item: { borderTopWidth: 1, borderColor: colors.dividerColor },
  leftOut: { backgroundColor: '#e8e8e8' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    minHeight: 52,
    paddingVertical: 8,
    paddingHorizontal: 10,
  },
  // Fits a store's sales and each word of a name on one line, even on the smallest phones.
  name: { flex: 1.7 },
  kpi: { color: colors.darkerBlue, fontFamily: fonts.families2.semiBold },
  figure: { flex: 1, textAlign: 'right' },
  amount: { flex: 1.23 },
  payout: { fontFamily: fonts.families2.bold },
  arrow: { width: 14, alignItems: 'center' },
  months: {
    gap: 8,
    marginHorizontal: 10,
    paddingVertical: 10,
    borderTopWidth: 1,
    borderColor: colors.dividerColor,
  },
  month: { flexDirection: 'row', gap: 3 },
});
