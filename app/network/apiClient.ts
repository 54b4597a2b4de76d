import { AppConfig } from '@/core/config';
import { HTTP_401_RES, INVALID_TOKEN, isAndroid, isIOS } from '@/core/constants/shared';
import { getAccessToken } from '@/core/session';
import { isEmpty, withoutGaps } from '@/core/utils/empty';
import { GIVEN_UP, NO_ANSWER, toRefusal } from './refusals';
import { repeatAfterSleep } from './repeatAfterSleep';
import { noteServerTime } from './serverClock';
import { takeTurn } from './turns';
import { upload } from './upload';

export interface ServiceRequest {
  method?: string;
  headers?: Record<string, string>;
  data?: unknown;
  url: string;
  /** Changes nothing on the server. */
  isRead?: boolean;
  /** Has no overall time limit, but is aborted when it makes no progress. */
  isUpload?: boolean;
  /** The time limit in milliseconds; a minute if unset. */
  limit?: number;
  /** Plain words confirm it, too. For everything else they are no answer. */
  takesText?: boolean;
  /** Cancels an upload or a read. */
  signal?: AbortSignal;
}

/** What the operator's servers answer with when they refuse. */
export interface ServerError {
  error?: string;
  error_code?: number | string;
  error_description?: string;
  /** Some services put one of their own into their answers. */
  status?: number;
  /** The status of an answer that is a record. */
  httpStatus?: number;
  path?: string;
}

export const NETWORK_ERROR: ServerError = {
  error: 'Network Error',
  error_code: '404',
  error_description: 'Network Error',
};

const MINUTE = 60_000;
const isPhone = isAndroid || isIOS;
/**
 * Without this, browsers delay a request while another one to the same address hangs. On phones it
 * would add a parameter to the address.
 */
const CACHE = isPhone ? undefined : 'no-store';
/**
 * Phones may answer a GET from their cache, even with what an earlier employee got. React Native
 * avoids it on iPhones only for requests that name a version; no record has this one.
 */
const NO_CACHE = isPhone && { 'cache-control': 'no-cache, no-store', 'if-none-match': '"none"' };

/** Sends one request; gives the answer's body, or throws what the caller may store of the failure. */
export const apiClient = async (
  request: ServiceRequest,
  baseURL: string = AppConfig.api.url_adapter,
): Promise<unknown> => {
  const ask = () => send(request, baseURL);
  const read = () => ask().catch((failure) => (isStale(failure) ? ask() : Promise.reject(failure)));
  const { ok, status, statusText, text } = await (request.isRead
    ? repeatAfterSleep(read, () => request.signal?.aborted === true)
    : ask());
  const answer = parse(text);
  // A maintenance page or a cut record is no confirmation.
  if (answer === undefined && ok && request.takesText && !/^\s*[<{[]/.test(text)) return text;
  // The body is no JSON, such as a maintenance page.
  if (answer === undefined) throw { status, statusText };
  if (ok) return withoutGaps(answer);
  if (status === HTTP_401_RES && (answer as ServerError | null)?.error === INVALID_TOKEN) {
    throw { status, statusText, data: answer };
  }
  throw { ...(isEmpty(answer) ? NETWORK_ERROR : toRefusal(answer)), httpStatus: status };
};

/**
 * iPhones may use a connection that the server has just closed, often when people return to the app.
 * Other systems then repeat a read by themselves, iPhones only a GET.
 */
const isStale = (failure: unknown) => isIOS && failure === NO_ANSWER;

const join = (baseURL: string, url: string) =>
  url ? `${baseURL.replace(/\/$/, '')}/${url.replace(/^\//, '')}` : baseURL;

/** Aborts a request after its time limit, or with the caller's signal. */
const startLimit = (limit: number, signal?: AbortSignal) => {
  const control = new AbortController();
  const abort = () => control.abort();
  signal?.addEventListener('abort', abort);
  let timer = setTimeout(abort, limit);
  return {
    signal: control.signal,
    renew: () => {
      clearTimeout(timer);
      timer = setTimeout(abort, limit);
    },
    end: () => {
      clearTimeout(timer);
      signal?.removeEventListener('abort', abort);
    },
  };
};

const send = async (request: ServiceRequest, baseURL: string) => {
  const { method = 'GET', data, isRead, isUpload, limit = MINUTE, signal } = request;
  // A read that waited for a new token or for the app's return may have been replaced meanwhile.
  if (isRead && signal?.aborted) throw GIVEN_UP;
  const url = join(baseURL, request.url);
  const headers = headersOf(request);
  const body = data instanceof FormData ? data : JSON.stringify(data ?? undefined);
  if (isUpload) return upload(url, { method, headers, body, signal });

  const time = startLimit(limit, isRead ? signal : undefined);
  let endTurn: (() => void) | undefined;
  try {
    if (isRead) endTurn = await takeTurn(request.url, time.signal, time.renew);
    const response = await fetch(url, { method, headers, body, signal: time.signal, cache: CACHE });
    const { ok, status, statusText, headers: received } = response;
    noteServerTime(received?.get('date'), method === 'GET');
    return { ok, status, statusText, text: await response.text() };
  } catch {
    throw time.signal.aborted ? GIVEN_UP : NO_ANSWER;
  } finally {
    time.end();
    endTurn?.();
  }
};

const headersOf = ({ method = 'GET', headers = {}, data, isRead }: ServiceRequest) => {
  const token = getAccessToken();
  const all: Record<string, string> = { accept: 'application/json, text/plain, */*' };
  if (data != null) all['content-type'] = 'application/json';
  if (method.toUpperCase() === 'GET') Object.assign(all, NO_CACHE);
  // See config/HttpClient.java.
  if (isAndroid && !isRead) all['send-once'] = '1';
  for (const [name, value] of Object.entries(headers)) {
    if (value != null) all[name.toLowerCase()] = value;
  }
  // `fetch` sets the content type itself, with the boundary between the parts.
  if (data instanceof FormData) delete all['content-type'];
  if (token) all.authorization = `Bearer ${token}`;
  return all;
};

/** An empty body gives an empty string; a body that is no JSON gives undefined. */
const parse = (text: string): unknown => {
  try {
    return text.trim() && JSON.parse(text);
  } catch {
    return undefined;
  }
};
