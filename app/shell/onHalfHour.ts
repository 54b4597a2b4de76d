import { getDays } from '@/core/utils/dates';

/** The days of all screens begin on a half hour, in every time zone. */
const HALF_HOUR = 30 * 60_000;

/**
 * Calls back every half hour, and tells whether one of the days that screens show has changed.
 * Returns a function that stops it.
 */
export const onHalfHour = (tell: (isNextDay: boolean) => void) => {
  let days = getDays();
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    timer = setTimeout(
      () => {
        const last = days;
        days = getDays();
        tell(days !== last);
        wait();
      },
      HALF_HOUR - (Date.now() % HALF_HOUR),
    );
  };
  wait();
  return () => clearTimeout(timer);
};
