import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import type { SentWrite } from './formActions';

dayjs.extend(utc);

/** By how much the clocks of phones and servers may differ. */
const TOLERANCE = 10 * 60_000;

/**
 * Whether something is new enough to be what was sent, and not an older one with the same words. Of
 * times without a zone nobody knows whether they are local or UTC.
 */
export const isSince = (createdAt: string | number | null | undefined, { sentAt }: SentWrite) =>
  [dayjs(createdAt), dayjs.utc(createdAt)].some((time) => time.valueOf() > sentAt - TOLERANCE);
