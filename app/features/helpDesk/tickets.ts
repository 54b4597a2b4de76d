import { colors } from '@/core/theme';
import { formattedUtcTime, parseDate } from '@/core/utils/dates';

const STATUS_COLORS = new Map([
  ['OPEN', { backgroundColor: colors.dawnPink, color: colors.red }],
  ['RESOLVED', { backgroundColor: colors.greenWhite, color: colors.statusGreen }],
]);
const OTHERS = { backgroundColor: colors.yellowishOrange, color: colors.ticketAmber };

export const getStatusBgColor = (status?: string | null) =>
  STATUS_COLORS.get(status ?? '') ?? OTHERS;

/** "Open" for "OPEN". */
export const showStatus = (status: string) =>
  status.toLowerCase().replace(/(^|\s)\S/g, (start) => start.toUpperCase());

export const getDateText = (time?: string | null) => formattedUtcTime(time, 'h.mmA, D MMMM');

/** For maintenance and quality tickets, whose system has a date format of its own. */
export const getFormattedDate = (time?: string | null) => {
  const date = parseDate(time ?? '', 'DD-MM-YYYY HH:mm');
  return date.isValid() ? date.format('DD MMM YYYY') : 'NA';
};

// For IT tickets, with the same clock as in their list
const writeTime = (pattern: string) => (time?: string | null) => {
  const text = formattedUtcTime(time, pattern);
  return time && text === 'NA' ? 'N/A' : text;
};
export const getDatePart = writeTime('DD MMM YYYY');
export const getDateWithHHMM = writeTime('HH:mm A, DD MMM YYYY');
