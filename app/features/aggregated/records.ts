/*
 * Describes the answers that the aggregated dashboards read; there is no code here that runs. Most
 * types match one request, while the smaller ones are the rows, cards and series inside them. The
 * sections read the fields with fallbacks such as `?.` and `??`, since an answer may not have
 * arrived yet. Types rename nothing at run time, so each field must be spelt as it is in the data.
 */
import type { KpiItem, TrendGroup } from '@/components/dashboards/records';
import type { ChartItem } from '@/core/utils/charts';
import type { Sent } from '@/network/request';
import type { PeriodFigures } from '@/state/year';

// Amounts, percentages and their colours come from the servers ready for display.

type Figure = string | number;

export type Summary = Sent<{
  label: string;
  /** The time of the last update. */
  refreshInfo: string;
  mtdDetails: PeriodFigures;
  ytdDetails: PeriodFigures;
}>;

/** The monthly and yearly breakdown of the sales. */
export type Parts = Sent<{ title: string; cardsData: Sent<{ relatedData: KpiItem[] }>[] }>;
/**
 * The lists in `cardsData` are ordered by period: the sales section reads entry 0 for its first
 * period button and entry 1 for its second.
 */
export type BySource = Sent<{ bySource: Parts }>;
export type ByChannel = Sent<{ byChannels: Parts }>;

/**
 * The label, the monthly value and the LMTD and LYSM variances have the same names as in `Reason`,
 * which lets the same table rows show channels and reasons.
 */
type BpoChannel = Sent<{
  label: string;
  mtdValue: string;
  lmtdVariance: string;
  lmtdVarianceColor: string;
  lysmVariance: string;
  lysmVarianceColor: string;
  relatedData: TrendGroup;
}>;
/**
 * Used both as an answer in the store and as the parameter of the sheet that lists the channels.
 */
export type BpoChannels = Sent<{
  label: string;
  stores: number;
  mtdVsLmtdLabel: string;
  /**
   * The key figures section just tests whether this is present, to decide if the hint about trends
   * is added.
   */
  cardsData: Sent<{ relatedData: unknown }>;
  bpoChannelDetails: BpoChannel[];
}>;

// Week by week

export type Series = Sent<{
  label: string;
  labels: string;
  /** Shown after the numbers of the axis. */
  valueSuffix: string;
  /**
   * The delivery charts take the colours of their legend from the first item.
   */
  dataSet: ChartItem[];
}>;
/**
 * The discounts and the average weekly orders draw the first series of the list.
 */
export type SeriesTrend = Sent<{ title: string; requestedData: Series[] }>;
export type Trend = Sent<{
  title: string;
  label: string;
  subLabel: string;
  totalStore: number;
  requestedData: ChartItem[];
}>;
/**
 * Position matters here: the delivery section gives the first four series a card each.
 */
export type DeliveryTrends = Sent<{ details: Sent<{ relatedData: Series[] }> }>;

// Discounts

export type Discounts = Sent<{
  salesToday: Figure;
  targetPercentage: Figure;
  salesVariance: Figure;
  salesVarianceColor: string;
  ordersToday: Figure;
  ordersVariance: Figure;
  ordersVarianceColor: string;
}>;
/**
 * `bookedSales` is the total. The order of `kpiCards` is fixed by the buttons of the discounts
 * section: SG first, then TSG.
 */
export type DiscountCard = Sent<{
  details: Sent<{ bookedSales: Discounts; kpiCards: Discounts[] }>;
}>;
export type DiscountTrend = Sent<{ weeklyData: SeriesTrend }>;

// Concerns and cancellations

export type Reason = Sent<{
  label: string;
  mtdValue: Figure;
  lmtdVariance: Figure;
  lmtdVarianceColor: string;
  lysmVariance: Figure;
  lysmVarianceColor: string;
  cptkVariance: Figure;
  cptkVarianceColor: string;
}>;
/** Rows with column headings. */
export type Reasons = Sent<{
  label: string;
  subLabel: string;
  reasonLabel: string;
  mtdLabel: string;
  lmtdLabel: string;
  lysmLabel: string;
  cptkLabel: string;
  reasonDetails: Reason[];
}>;
export type ReasonList = Sent<{ details: Reasons }>;

type Concerned = Sent<{
  subLabel: string;
  mtdValue: Figure;
  mtdLabel: string;
  /**
   * The concerns section reads this field and its colour with this spelling.
   */
  lmtdVarinace: Figure;
  lmtdVarinaceColor: string;
  lmtdLabel: string;
  cptkVariance: Figure;
  cptkVarianceColor: string;
  cptkLabel: string;
}>;
export type Concerns = Sent<{
  details: Sent<{
    productConcerns: Concerned;
    /**
     * The series and its headings come as one object, so it can be passed to the trend card as it
     * is.
     */
    weeklyData: Series & Sent<{ title: string; subLabel: string }>;
  }>;
}>;

export type Cancelled = Sent<{
  label: string;
  /**
   * Shown with the caption for orders, despite the name.
   */
  salesToday: Figure;
  salesVariation: Figure;
  salesVarianceColor: string;
  targetPercentage: Figure;
}>;
type CancellationType = Sent<{
  label: string;
  percentageOfTotalOrders: Figure;
  ordersToday: Figure;
  ordersVariance: Figure;
  ordersVarianceColor: string;
}>;
export type Cancellations = Sent<{
  details: Sent<{ bookedSales: Cancelled; kpiCards: CancellationType[] }>;
}>;
/**
 * Unlike in `Parts`, `cardsData` is a flat list of items without a level for the period.
 * `mtdVsLmtdLabel` is also used as the remark above the cancellation types.
 */
export type CancelledBySource = Sent<{
  bySource: Sent<{ title: string; mtdVsLmtdLabel: string; cardsData: KpiItem[] }>;
}>;
