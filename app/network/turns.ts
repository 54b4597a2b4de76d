/**
 * Phones have five connections to each server. If a service hangs, the requests to the others must
 * still get through, so no service gets more than this many reads at a time.
 */
const MOST = 3;

/** Reads follow each other within this time, in milliseconds, if one screen has asked for them. */
const TOGETHER_MS = 300;

/** A read that waits for its turn. */
interface Waiting {
  start: () => void;
  /** Gives it its whole time limit again. */
  renewLimit: () => void;
  askedAt: number;
}

/** The running and waiting reads of each service. */
const services = new Map<string, { running: number; waiting: Waiting[] }>();

/** The path up to the first name after the version, such as "notification-service/v1/task-mgmt". */
const serviceOf = (path: string) =>
  /^\/?(([\w-]+-service\/|api\/)?(v\d+\/)?[^/?]*)/.exec(path)?.[1] ?? '';

/** People wait for what was asked for last, so that goes first. One screen's reads keep their order. */
const findNext = (waiting: Waiting[]) =>
  waiting.findLast(
    ({ askedAt }, place) =>
      place === 0 || Math.abs(askedAt - waiting[place - 1].askedAt) > TOGETHER_MS,
  );

/**
 * Waits until the service has room for one more read. Returns a function that ends the turn. A read
 * whose signal aborts waits no longer, but as long as a slow service answers others, all that wait
 * get their time limit again.
 */
export const takeTurn = async (path: string, signal: AbortSignal, renewLimit: () => void) => {
  const name = serviceOf(path);
  const service = services.get(name) ?? { running: 0, waiting: [] };
  services.set(name, service);

  if (service.running < MOST) service.running += 1;
  else {
    await new Promise<void>((start, reject) => {
      service.waiting.push({ start, renewLimit, askedAt: Date.now() });
      signal.addEventListener('abort', () => {
        service.waiting = service.waiting.filter((one) => one.start !== start);
        reject();
      });
    });
  }

  return () => {
    const isAnswered = !signal.aborted;
    if (isAnswered) for (const one of service.waiting) one.renewLimit();
    // The next one takes over the place of this one.
    const next = findNext(service.waiting);
    service.waiting = service.waiting.filter((one) => one !== next);
    if (next) next.start();
    else service.running -= 1;
  };
};
