import type { Sent } from '@/network/request';

// Amounts, percentages and their colours come from the servers ready for display.

/** Figures of the month to date (MTD) or the financial year to date (YTD), with comparisons. */
export type PeriodFigures = Sent<{
  label: string;
  salesMTD: string;
  varianceLMTD: string;
  varianceLMTDColor: string;
  varianceLYSM: string;
  varianceLYSMColor: string;
  salesYTD: string;
  varianceLYTD: string;
  varianceLYTDColor: string;
}>;

export type TotalSales = Sent<{
  label: string;
  dataShownForLabel: string;
  /** The first entry is the total. The others are groups of sales. */
  details: PeriodFigures[];
}>;
type KeyFigure = Sent<{
  label: string;
  value: string;
  variance: string;
  varianceColor: string;
  varianceVsLabel: string;
}>;
export type KeyFigures = Sent<{
  label: string;
  details: Sent<{ label: string; details: KeyFigure[] }>[];
}>;
export type Score = Sent<{ name: string; value: string; variance: string; varianceColor: string }>;
export type ScoreCard = Sent<{ label: string; subLabel: string; kpisDetails: Score[] }>;
