import type { Rule } from './control';
import type { Fields } from './router';

const DAY = 24 * 3600 * 1000;

/** Whether a list begins today or, at night, yesterday. */
const isNew = (start: unknown, now: Date) =>
  now.getTime() - new Date(start as string).getTime() < 2 * DAY;

/** What the app's screens ask by themselves of the lists that it also looks things up in. */
const USUAL: [path: RegExp, isUsual: (asked: Fields, now: Date) => boolean][] = [
  [/olo\/requestHistory/, ({ pageSize, start }) => pageSize === '10' && start !== 'LAST_MONTH'],
  [/olo\/reporting/, ({ startDate }, now) => isNew(startDate, now)],
  [/inventory\/report/, ({ fromDate }, now) => isNew(fromDate, now)],
  [/rdmRequests\/count/, ({ startDate }, now) => isNew(startDate, now)],
  [/rdmRequests\?/, ({ pageSize, startDate }, now) => pageSize === '5' && isNew(startDate, now)],
  [/\/tasks\?/, ({ pageSize }) => pageSize === '5'],
  // Only reports of visits show it.
  [/task-mgmt\/view\/task/, () => false],
];

/**
 * The operator's servers may not answer what the app asks besides: for earlier days, before a decision
 * or after a lost answer. Everything must work without that.
 */
let strictness: Rule | undefined;

export const beStrict = (rule?: Rule) => {
  strictness = rule;
};

export const refuseUnusual = (url: string, body: unknown, now: Date) => {
  const asked = {
    ...Object.fromEntries(new URL(url, 'http://server').searchParams),
    ...(body as Fields),
  };
  const isUsual = USUAL.every(([path, test]) => !path.test(url) || test(asked, now));
  return isUsual ? undefined : strictness;
};
