/*
 * Helpers for the report lists: a text search over rows, a count, a percentage and a day as text.
 * Missing or unusable values give an empty text, 0 or false rather than an error, so cards can
 * show the results directly.
 */
import { getText } from '@/core/texts';
import { parseDate } from '@/core/utils/dates';
import type { ReportRow } from './records';
import { DAY } from './rules';

type Searched = 'storeId' | 'storeAddress' | 'lastFilledDate' | 'checklistName';

/** Filters rows by a text in one of their fields, ignoring case. */
const searchIn =
  (...fields: Searched[]) =>
  (text: string, rows: ReportRow[]) => {
    const wanted = text.toLowerCase();
    // An empty search returns the given array itself, not a copy.
    if (!wanted) return rows;
    return rows.filter((row) =>
      fields.some((field) =>
        String(row[field] ?? '')
          .toLowerCase()
          .includes(wanted),
      ),
    );
  };

export const searchChecklists = searchIn('lastFilledDate', 'checklistName');
export const searchStores = searchIn('storeId', 'storeAddress');

/** "Total 05" */
export const ShowCount = (list: readonly unknown[] | null | undefined): string => {
  const count = list?.length ?? 0;
  // 5 gives "05" and 12 stays "12", but 0 stays a single digit.
  return `${getText('Total')} ${count ? String(count).padStart(2, '0') : 0}`;
};

export const getPercentValue = (part: unknown, total: unknown): number => {
  const percent = (Number(part) / Number(total)) * 100;
  // 3 of 4 gives 75. A total of 0 gives NaN or Infinity, which becomes 0.
  return Number.isFinite(percent) ? percent : 0;
};

export const isPositivePercentage = (value: unknown): boolean => Number(value) >= 75;

/** Formats a day such as "05-03-2026". */
export const formattedDate = (day: string | null | undefined, pattern: string): string => {
  const date = parseDate(day ?? '', DAY);
  return date.isValid() ? date.format(pattern) : '';
};
