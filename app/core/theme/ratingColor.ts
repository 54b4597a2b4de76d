/*
 * Turns a star rating into a colour.
 */
import { colors } from './colors';

/**
 * Highest first, because the first match wins: 4.5 misses 5 and takes the band of 4.
 */
const BANDS: [least: number, color: string][] = [
  [5, '#3DB942'],
  [4, colors.csatLigthGreen],
  [3, colors.csatYellowDark],
  [2, colors.csatOrange],
];

/** How good so many stars are. */
export const getColorForValue = (stars: number | string | null | undefined): string => {
  if (stars === 'NA') return '#B5B5B5';
  // null counts as 0 and undefined as NaN, so both get red.
  return BANDS.find(([least]) => Number(stars) >= least)?.[1] ?? colors.csatRed;
};
