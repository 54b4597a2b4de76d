import type { Sent } from '@/network/request';

// Amounts, percentages and their colours come from the servers ready for display.

/** Of the month to date (MTD), or of the financial year to date (YTD), and what they are compared with. */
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
  /** Of all sales first, then of groups of them. */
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
