import { createUrl } from '@/core/utils/url';
import type { ROUTE } from '@/network/endpoints';

/** What an action creator asks for; `type` names the server call. */
export type Request = {
  type: string;
  data?: unknown;
  requestVariables?: Record<string, unknown>;
  [field: string]: unknown;
};

export type Method = keyof typeof ROUTE.METHOD;
export type Headers = Record<string, string>;

export type Route = {
  method: Method;
  /** Changes nothing on the server. */
  isRead: boolean;
  /** Carries files: no overall time limit. Everything else times out after a minute. */
  isUpload: boolean;
  /** A path whose `{name}`s are filled from `requestVariables`, or a function that builds it. */
  url: string | ((request: Request) => string);
  headers?: (request: Request) => Headers;
};

/** Routes by action type text. */
export type RouteTable = Record<string, Route>;

const route =
  (method: Method, { isRead = false, isUpload = false } = {}) =>
  (url: Route['url'], headers?: Route['headers']): Route => ({
    method,
    isRead,
    isUpload,
    url,
    headers,
  });

export const get = route('GET', { isRead: true });
export const post = route('POST');
export const put = route('PUT');
export const patch = route('PATCH');
export const remove = route('DELETE');

export const upload = route('POST', { isUpload: true });

/** For queries that send their parameters in the body, and for the few writes without one. */
export const readByPost = route('POST', { isRead: true });
export const writeByGet = route('GET');

/** For the calls whose path takes its values from the body. */
export const fromData = (path: string) => (request: Request) =>
  createUrl(path, request.data as Record<string, unknown> | undefined);

export const multipart = (): Headers => ({ 'Content-Type': 'multipart/form-data' });

/** The customer-satisfaction service reads its filters from headers. */
export const filterHeaders = ({ requestVariables }: Request): Headers => ({
  ...(requestVariables?.headersData as Headers | undefined),
});
