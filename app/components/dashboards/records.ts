import type { Sent } from '@/network/request';

// Amounts, percentages and their colours come from the servers ready for display.

/** Sales and orders with their changes. */
interface Changes {
  salesToday: string | number;
  salesVariation: string;
  salesVarianceColor: string;
  ordersToday: string | number;
  ordersVariation: string;
  ordersVarianceColor: string;
}

/** The headline figures of a section. */
export type Headline = Sent<
  Changes & {
    key: string;
    /** Used if there is no `key`. */
    label: string;
    targetSales: string | number;
    /** How much of the target was reached, such as "95%" or "-2.4%". */
    targetPercentage: string;
    dopAmount: string;
    dopVariation: string;
    dopVariationColor: string;
  }
>;

export type RiderStats = Sent<{
  response: Sent<{ active_riders: string | number; variation_percentage: string | number }>;
}>;

/** A part of the sales, such as one source or channel. */
export type KpiItem = Sent<
  Changes & {
    label: string;
    /** The share of the total, or "N/A". */
    contributionPercentage: string;
    relatedData: TrendGroup;
  }
>;

export type KpiRow = Sent<{
  title: string;
  cardsData: KpiItem[];
  /** The label of the period that the figures are compared with. */
  mtdVsLmtdLabel: string;
}>;

export type KpiTile = Sent<
  Pick<Changes, 'salesToday' | 'salesVariation' | 'salesVarianceColor'> & {
    label: string;
    relatedData: BpoRow[];
  }
>;

/** Average bill per order. A group has further rows. */
export type BpoRow = Sent<{ title: string; score: string | number; sectionData: BpoRow[] }>;

/** An hour and the same hour of last week. A score of 1 is a full bar. */
export type TrendBars = Sent<{
  time: string;
  currentScore: string | number;
  currentValue: string | number;
  currentScoreColor: string;
  lwScore: string | number;
  lwValue: string | number;
  lwScoreColor: string;
}>;

export type TrendSeries = Sent<{
  header: string;
  totalValue: string | number;
  totalVariance: string;
  totalVarianceColor: string;
  chartData: TrendBars[];
}>;

type TrendSlot = Sent<{ timeRange: string; unitsValue: string; salesData: TrendSeries[] }>;
export type TrendGroup = Sent<{ title: string; hoursTrendData: TrendSlot[] }>;
export type HourlyTrend = Sent<{ title: string; hourlyTrendData: TrendGroup[] }>;
