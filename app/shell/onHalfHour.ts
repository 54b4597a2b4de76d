import { getDays } from '@/core/utils/dates';

/** The days of all screens begin on a half hour, in every time zone. */
const HALF_HOUR = 30 * 60_000;

/**
 * Calls back every half hour, and at once when one of the days that screens show has changed.
 * Returns a function that stops it.
 */
export const onHalfHour = (tell: (isNextDay: boolean) => void) => {
  // Counted from the app's start: the servers would feel it if all phones asked in the same second.
  const every = setInterval(() => tell(false), HALF_HOUR);
  let days = getDays();
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    timer = setTimeout(
      () => {
        const last = days;
        days = getDays();
        if (days !== last) tell(true);
        wait();
      },
      HALF_HOUR - (Date.now() % HALF_HOUR),
    );
  };
  wait();
  return () => {
    clearInterval(every);
    clearTimeout(timer);
  };
};
