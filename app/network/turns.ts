/**
 * Phones have five connections to each server. If a service hangs, the requests to the others must
 * still get through, so no service gets more than this many reads at a time.
 */
const MOST = 3;

interface Waiting {
  start: () => void;
  /** Gives the read its whole time limit again. */
  stay: () => void;
}
interface Service {
  running: number;
  waiting: Waiting[];
}
const services = new Map<string, Service>();

/** The path up to the first name after the version, such as "notification-service/v1/task-mgmt". */
const serviceOf = (path: string) =>
  /^\/?(([\w-]+-service\/|api\/)?(v\d+\/)?[^/?]*)/.exec(path)?.[1] ?? '';

/**
 * Waits until the service has room for one more read. Returns a function that frees it again. As long
 * as a slow service answers, the waiting reads `stay`.
 */
export const takeTurn = async (path: string, signal: AbortSignal, stay: () => void) => {
  const name = serviceOf(path);
  const service = services.get(name) ?? { running: 0, waiting: [] };
  services.set(name, service);
  if (service.running < MOST) service.running += 1;
  else {
    await new Promise<void>((start, reject) => {
      service.waiting.push({ start, stay });
      signal.addEventListener('abort', () => {
        service.waiting = service.waiting.filter((one) => one.start !== start);
        reject();
      });
    });
  }
  return (isAnswered: boolean) => {
    if (isAnswered) for (const one of service.waiting) one.stay();
    const next = service.waiting.shift();
    if (next) next.start();
    else service.running -= 1;
  };
};
