import { colors } from '@/core/theme';
import type { Variance } from './records';

/** Formats a change as "+12.5%"; "" if there is none. */
export const writeVariance = (variance: Variance | undefined) => {
  if (variance === 'NA' || variance === null || variance === undefined) return '';
  return `${Number(variance) > 0 ? '+' : ''}${variance}%`;
};

export const getVarianceColor = (variance: Variance | undefined) =>
  Number(variance) < 0 ? colors.danger : colors.greenText;
