/** How far the server's clock is ahead of the phone's, in milliseconds. Unset until an answer came. */
let ahead: number | undefined;

/**
 * Takes the `Date` header of an answer. In browsers it may be missing. The header is a little old when
 * it arrives, so no record of a write seems older than the write. An answer that may come from a cache
 * counts only until there is another one.
 */
export const noteServerTime = (date: string | null | undefined, mayBeCached = false) => {
  const time = Date.parse(date ?? '');
  if (time && !(mayBeCached && ahead !== undefined)) ahead = time - Date.now();
};

/**
 * The time for comparisons with the server's records, because phones' clocks may be wrong. Right after
 * a start it is still the phone's. It is never before `least`, such as the time of a known record.
 */
export const getServerTime = (least = 0) => Math.max(Date.now() + (ahead ?? 0), least);
