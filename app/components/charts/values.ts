import { fontScaling } from '@/core/utils';
import type { ChartBar, ChartValue } from '@/core/utils/charts';

/** The line height of the labels, also on tablets. */
export const LINE = Math.max(fontScaling(20), 20);

/** Servers omit values or send words instead: these count as 0. */
export const lengthOf = ({ value }: ChartValue) => Math.max(Number(value) || 0, 0);

export const largestOf = (values: readonly ChartValue[]) => Math.max(0, ...values.map(lengthOf));

export const textOf = ({ text, value }: ChartValue) => text ?? value ?? '';

/** The chart's text for screen readers. */
export const inWords = (title: string, values: readonly ChartValue[]) =>
  `${title}: ${values.map((value) => `${value.label ?? value.spoken ?? ''} ${textOf(value)}`.trim()).join(', ')}`;

/** Groups adjacent bars that share a label. */
export const groupBars = (bars: readonly ChartBar[]) => {
  const groups: ChartBar[][] = [];
  for (const bar of bars) {
    if (bar.label === undefined && groups.length) groups[groups.length - 1].push(bar);
    else groups.push([bar]);
  }
  return groups;
};
