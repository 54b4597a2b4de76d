import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { getLoggedInEmpId } from '@/core/session';
import { getStore } from '@/core/store';
import { getServerTime } from '@/network/serverClock';
import type { SentWrite } from './formActions';

dayjs.extend(utc);

/** A record that may be somebody else's, or of an earlier write. People are shown it in `words`. */
export class Alike {
  constructor(
    readonly record: unknown,
    readonly words: string,
  ) {}
}

/** The clocks of the operator's servers may differ by this much. */
const SKEW = 60_000;

/** Times without a zone may be local or UTC: returns the reading that makes the record a new one. */
export const getTimeSince = (time: string | number | null | undefined, { sentAt }: SentWrite) =>
  [dayjs(time ?? Number.NaN), dayjs.utc(time ?? Number.NaN)]
    .map((reading) => reading.valueOf())
    .find((at) => at > sentAt - SKEW && at < getServerTime(sentAt) + SKEW);

/** Some servers only tell people's names. */
export const isMe = (person?: { userId?: string | null; name?: string | null } | null) =>
  person?.userId
    ? person.userId === getLoggedInEmpId()
    : Boolean(person?.name) &&
      person?.name === getStore().getState().homeState.employeeDetails?.employeeName;

interface Found<Entry> {
  /** In the shape of the answer to the write. */
  record: Entry;
  id: unknown;
  /** As the server writes it. */
  madeAt: string | number | null | undefined;
  /** Whether the server tells that this employee has sent exactly this. */
  isCertain: boolean;
  words: string;
}

/**
 * Selects the record that a write has made from those that look like it. People are asked about one
 * that isn't certain, such as one that was made shortly before. Records of earlier writes don't count.
 */
export const findMade = <Entry>(alike: Found<Entry>[], write: SentWrite) => {
  const { claimed } = getStore().getState().draftState;
  // Some servers only tell the second.
  const begin = write.sentAt - (write.sentAt % 1000);
  const recent = alike.flatMap((found) => {
    const at = claimed.includes(found.id) ? undefined : getTimeSince(found.madeAt, write);
    return at === undefined ? [] : [{ ...found, at }];
  });
  const isSince = ({ at }: { at: number }) => at >= begin;
  const certain = recent.find((one) => one.isCertain && isSince(one));
  if (certain) return certain.record;
  const likely = recent.find(isSince) ?? recent[0];
  return (
    likely && new Alike(likely.record, `${likely.words}, ${dayjs(likely.at).format('h:mm A')}`)
  );
};
