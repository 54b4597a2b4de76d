import { getFormattedDateValue } from '@/core/utils/dates';

/** Puts the dashes of DD-MM-YYYY in as the date is typed, and leaves them out as it is deleted. */
export const typeDate = (typed: string, held: string): string => {
  if (/[ .,]/.test(typed)) return held;
  if (typed.length < held.length) return typed;
  const dashed = typed.replace(/^(\d\d)(\d)/, '$1-$2').replace(/^(\d\d-\d\d)(\d)/, '$1-$2');
  return /^\d\d(-\d\d)?$/.test(dashed) ? `${dashed}-` : dashed;
};

/** YYYY-MM-DD. What is no date goes as it was typed, for the server to refuse. */
export const toServerDate = (typed: string): string =>
  getFormattedDateValue(typed).replace(/-(\d)(?=-|$)/g, '-0$1');
