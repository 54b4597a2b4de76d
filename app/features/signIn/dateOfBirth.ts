import { getFormattedDateValue } from '@/core/utils/dates';

/** Inserts the dashes of DD-MM-YYYY while typing, and removes them while deleting. */
export const typeDate = (typed: string, held: string): string => {
  if (/[ .,]/.test(typed)) return held;
  if (typed.length < held.length) return typed;
  const dashed = typed.replace(/^(\d\d)(\d)/, '$1-$2').replace(/^(\d\d-\d\d)(\d)/, '$1-$2');
  return /^\d\d(-\d\d)?$/.test(dashed) ? `${dashed}-` : dashed;
};

/** Converts to YYYY-MM-DD. Invalid dates are sent as typed, and the server refuses them. */
export const toServerDate = (typed: string): string =>
  getFormattedDateValue(typed).replace(/-(\d)(?=-|$)/g, '-0$1');
