import { fontScaling } from '@/core/utils';
import type { ChartBar, ChartValue } from '@/core/utils/dashboard';

/** The height of a text's line, also on a tablet. */
export const LINE = Math.max(fontScaling(20), 20);

/** Servers leave values out, or write a word in their place. */
export const lengthOf = ({ value }: ChartValue) => Math.max(Number(value) || 0, 0);

export const largestOf = (values: readonly ChartValue[]) => Math.max(0, ...values.map(lengthOf));

export const textOf = ({ text, value }: ChartValue) => text ?? value ?? '';

/** The chart in words, for those who can't see it. */
export const inWords = (title: string, values: readonly ChartValue[]) =>
  `${title}: ${values.map((value) => `${value.label ?? value.spoken ?? ''} ${textOf(value)}`.trim()).join(', ')}`;

/** The bars that stand together under one name. */
export const groupBars = (bars: readonly ChartBar[]) => {
  const groups: ChartBar[][] = [];
  for (const bar of bars) {
    if (bar.label === undefined && groups.length) groups[groups.length - 1].push(bar);
    else groups.push([bar]);
  }
  return groups;
};
