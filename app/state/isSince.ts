import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import type { SentWrite } from './formActions';

dayjs.extend(utc);

/** Tolerated difference between the clocks of phones and servers. */
const TOLERANCE = 10 * 60_000;

/**
 * Whether a record is new enough to be the write, not an older one with the same text. Times
 * without a zone may be local or UTC, so both are tried.
 */
export const isSince = (createdAt: string | number | null | undefined, { sentAt }: SentWrite) =>
  [dayjs(createdAt), dayjs.utc(createdAt)].some((time) => time.valueOf() > sentAt - TOLERANCE);
