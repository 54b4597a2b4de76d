import type { Employee } from '../organisation';
import { refuseWith } from './answer';

export type Service = 'auth' | 'adapter' | 'gateway';

// biome-ignore lint/suspicious/noExplicitAny: callers may send any record
export type Fields = Record<string, any>;

export type Call = {
  params: Record<string, string>;
  query: Record<string, string>;
  /** The JSON body, or a multipart form's fields with its files under their field names. */
  body: Fields;
  headers: Record<string, string>;
  /** The signed-in employee. Not available in routes made with `openRoute`. */
  employee: Employee;
  now: Date;
};

/** Returns the answer's body. Undefined gives an empty answer. */
export type Handler = (call: Call) => unknown;

export type Route = {
  service: Service;
  method: string;
  path: string;
  handler: Handler;
  /** Also answers people who aren't signed in. */
  open: boolean;
};

/**
 * `path` is written like the app's endpoints: `{name}` takes one segment, and `{name...}` at the
 * end takes the rest. Of several paths that fit, the one with the fewest placeholders answers.
 */
export const route = (service: Service, method: string, path: string, handler: Handler): Route => ({
  service,
  method,
  path,
  handler,
  open: false,
});

export const openRoute = (...args: Parameters<typeof route>): Route => ({
  ...route(...args),
  open: true,
});

/** For features whose paths all start alike. */
export const routesUnder = (service: Service, start: string) => {
  const by = (method: string) => (path: string, handler: Handler) =>
    route(service, method, `${start}/${path}`, handler);
  return { get: by('GET'), post: by('POST') };
};

const segmentsOf = (path: string) => path.replace(/^\/+/, '').split('/');

const decode = (segment: string) => {
  try {
    return decodeURIComponent(segment);
  } catch {
    return refuseWith(400, 400, `No valid path segment: ${segment}`);
  }
};

const placeholders = (path: string) => path.split('{').length;

const match = (pattern: string, segments: string[]) => {
  const names = segmentsOf(pattern);
  const rest = pattern.endsWith('...}');
  if (rest ? segments.length < names.length : segments.length !== names.length) return undefined;
  const params: Record<string, string> = {};
  for (const [index, name] of names.entries()) {
    if (name.endsWith('...}')) {
      params[name.slice(1, -4)] = segments.slice(index).join('/');
    } else if (name.startsWith('{')) {
      params[name.slice(1, -1)] = segments[index];
    } else if (name !== segments[index]) {
      return undefined;
    }
  }
  return params;
};

export const createRouter = (routes: Route[]) => {
  const seen = new Set<string>();
  for (const { service, method, path } of routes) {
    const key = `${service} ${method} ${path.replace(/\{\w+/g, '{')}`;
    if (seen.has(key)) throw new Error(`Two features answer ${key}`);
    seen.add(key);
  }
  const ordered = [...routes].sort((a, b) => placeholders(a.path) - placeholders(b.path));

  return (service: Service, method: string, rawPath: string) => {
    // Decoded after splitting, because values may contain a slash.
    const segments = segmentsOf(rawPath).map(decode);
    for (const candidate of ordered) {
      if (candidate.service !== service || candidate.method !== method) continue;
      const params = match(candidate.path, segments);
      if (params) return { route: candidate, params };
    }
    return undefined;
  };
};
