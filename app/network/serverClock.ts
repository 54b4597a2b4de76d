const MINUTE = 60_000;

/** How far the server's clock is ahead of the phone's, in whole minutes. */
let ahead = 0;

/** Takes the `Date` header of an answer. In browsers it may be missing. */
export const noteServerTime = (date: string | null | undefined) => {
  const time = Date.parse(date ?? '');
  if (time) ahead = Math.round((time - Date.now()) / MINUTE) * MINUTE;
};

/** The time for comparisons with the server's records, because phones' clocks may be wrong. */
export const getServerTime = () => Date.now() + ahead;
