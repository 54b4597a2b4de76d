import { getText } from '@/core/texts';

/** A value as the servers send it. */
export interface ChartItem {
  value: number;
  xlabel?: string;
  ylabel?: string;
  label?: string;
  bottomColor?: string;
  topColor?: string;
  frontColor?: string;
  gradientColor?: string;
}

/** A bar or a slice of a chart. */
export interface ChartValue {
  value: number;
  /** A bar without a label stands close to the one before it. */
  label?: string;
  /** For screen readers, if there is no label. */
  spoken?: string;
  /** Shown at the end of the bar. */
  text?: string | number;
  textColor?: string;
}

export interface ChartBar extends ChartValue {
  color: string;
  /** The end of the bar's colour gradient. */
  endColor?: string;
}

export const convertedBarChartData = (
  items: readonly ChartItem[] | null | undefined,
  textColor: string,
): ChartBar[] =>
  (items ?? []).map((item) => ({
    value: item.value,
    label: item.ylabel ?? '',
    color: item.bottomColor ?? item.frontColor ?? '',
    endColor: item.topColor ?? item.gradientColor ?? '',
    text: item.xlabel ?? '',
    textColor,
  }));

export const convertedDeliveryData = (
  items: readonly ChartItem[] | null | undefined,
  suffix: string | null | undefined,
  textColor: string,
): ChartBar[] =>
  (items ?? []).map(({ value, label, xlabel = '', frontColor = '', gradientColor = '' }) => ({
    value,
    label: label || undefined,
    spoken: getText('peak'),
    color: frontColor,
    endColor: gradientColor,
    text: xlabel === 'N/A' ? xlabel : `${xlabel}${suffix ?? ''}`,
    textColor,
  }));

/** The texts of the two slices are moved away from the edge. */
export const convertedPieChartData = <Slice extends object>(
  slices: readonly Slice[] | null | undefined,
) =>
  slices
    ? [
        { ...slices[0], shiftTextX: -30, shiftTextY: 14 },
        { ...slices[1], shiftTextX: -4, shiftTextY: -2 },
      ]
    : [];

export const getMaxValueForXaxisBound = (items: readonly ChartItem[]): number =>
  Math.max(...items.map(({ value }) => Number(value) || 0));
