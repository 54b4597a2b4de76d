import { getDays } from '@/core/utils/dates';

/** All of them begin on a half hour, in every time zone. */
const HALF_HOUR = 30 * 60_000;

/** Tells when one of the days that screens show turns into the next one. Gives what ends that. */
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
