import { clock } from './clock';
import type { Fields, Service } from './router';
import type { Spoiling } from './spoil';
import { resetState } from './state';
import { tokens } from './tokens';

type LogEntry = {
  at: string;
  service: Service;
  method: string;
  url: string;
  headers: Fields;
  body: unknown;
};

/** Holds for the next `times` requests that fit (0: until the next reset). */
export type Rule = {
  method?: string;
  url: string;
  /** Only for requests whose body holds this text, such as a store. */
  holds?: string;
  times?: number;
  delay?: number;
  status?: number;
  /** null is an empty answer. */
  body?: unknown;
  /** Answers with this as it stands, such as a maintenance page or JSON that is cut off. */
  text?: string;
  /** Answers as usual, but for some fields. */
  spoil?: Spoiling;
  /** Never answers, and does nothing of what was asked. */
  hang?: boolean;
  /** Does what was asked, but the answer is lost: it never comes, or the connection ends. */
  lose?: 'hang' | 'cut';
};

let log: LogEntry[] = [];
let rules: { rule: Rule; left: number }[] = [];

export const record = (entry: LogEntry) => log.push(entry);

/** The first rule that fits, used up by one. */
export const takeRule = (method: string, url: string, body: unknown): Rule | undefined => {
  const found = rules.find(
    ({ rule, left }) =>
      left > 0 &&
      url.includes(rule.url) &&
      (!rule.method || rule.method.toUpperCase() === method) &&
      (!rule.holds || JSON.stringify(body)?.includes(rule.holds)),
  );
  if (found) found.left -= 1;
  return found?.rule;
};

/** What a test may ask of the server, by method and path; each gives the answer's body. */
export const controls: Record<string, (body: Fields) => unknown> = {
  'POST /control/reset': ({ now }) => {
    const time = now === undefined ? undefined : new Date(now);
    if (time && Number.isNaN(time.getTime())) throw new Error(`No time: ${now}`);
    clock.set(time);
    log = [];
    rules = [];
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
  'POST /control/expire': ({ refresh }) => tokens.expire({ refresh: refresh === true }),
};
