import { clock } from './clock';
import type { Fields, Service } from './router';
import type { Spoiling } from './spoil';
import { resetState } from './state';
import { beStrict, refuseUnusual } from './strict';
import { tokens } from './tokens';

type LogEntry = {
  at: string;
  service: Service;
  method: string;
  url: string;
  headers: Fields;
  body: unknown;
};

/** Applies to the next `times` matching requests (0: to all until the next reset). */
export type Rule = {
  method?: string;
  url: string;
  /** Matches only requests whose body contains this text, such as a store. */
  holds?: string;
  times?: number;
  delay?: number;
  status?: number;
  /** Null gives an empty answer. */
  body?: unknown;
  /** Sent as it is, such as a maintenance page or truncated JSON. */
  text?: string;
  /** Damages some fields of the normal answer. */
  spoil?: Spoiling;
  /** Never answers and ignores the request. */
  hang?: boolean;
  /**
   * Processes the request, but the answer never arrives ('hang') or the connection breaks ('cut').
   */
  lose?: 'hang' | 'cut';
};

let log: LogEntry[] = [];
let rules: { rule: Rule; left: number }[] = [];

export const record = (entry: LogEntry) => log.push(entry);

/** Whether somebody has called the services since the start or the last reset. */
export const isInUse = () => log.length > 0;

/** Returns the first matching rule and counts it as used. */
export const takeRule = (method: string, url: string, body: unknown): Rule | undefined => {
  const found = rules.find(
    ({ rule, left }) =>
      left > 0 &&
      url.includes(rule.url) &&
      (!rule.method || rule.method.toUpperCase() === method) &&
      (!rule.holds || JSON.stringify(body)?.includes(rule.holds)),
  );
  if (found) found.left -= 1;
  return found?.rule ?? refuseUnusual(url, body, clock.now());
};

/** Endpoints for tests. Each returns the answer's body. */
export const controls: Record<string, (body: Fields) => unknown> = {
  'POST /control/reset': ({ now }) => {
    const time = now === undefined ? undefined : new Date(now);
    if (time && Number.isNaN(time.getTime())) throw new Error(`No time: ${now}`);
    clock.set(time);
    log = [];
    rules = [];
    beStrict();
    resetState();
  },
  'POST /control/skip': ({ minutes }) => clock.skip(Number(minutes)),
  'GET /control/requests': () => log,
  'POST /control/rules': (body) => {
    if (typeof body.url !== 'string') throw new Error('A rule needs the url that it holds for');
    rules.push({
      rule: body as Rule,
      left: body.times === 0 ? Infinity : (body.times ?? 1),
    });
  },
  /** How unusual questions are answered: `status`, `body` and `hang` of a rule. */
  'POST /control/strict': (rule) => beStrict(rule as Rule),
  'POST /control/expire': ({ refresh }) => tokens.expire({ refresh: refresh === true }),
};
