import { getDays } from '@/core/utils/dates';

/** The days of all screens begin on a half hour, in every time zone. */
const HALF_HOUR = 30 * 60_000;

/**
 * Calls back whenever one of the days that screens show changes. Returns a function that stops it.
 */
export const onNextDay = (tell: () => void) => {
  let days = getDays();
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    timer = setTimeout(
      () => {
        const last = days;
        days = getDays();
        if (days !== last) tell();
        wait();
      },
      HALF_HOUR - (Date.now() % HALF_HOUR),
    );
  };
  wait();
  return () => clearTimeout(timer);
};
