import { MODULES } from '@/core/constants';
import { getLoggedInEmpId } from '@/core/session';
import type { AppAction } from '@/core/store';
import type { ServiceRequest } from './apiClient';
import { getServiceConfig, type Request } from './serviceConfig';

/** The server call behind a request: where it goes and what it carries. */
export const getRequestObj = (request: Request): ServiceRequest => {
  const config = getServiceConfig(request);
  if (!config) throw new Error(`${request.type} has no route in app/network/routes`);
  const { method, headers, isRead, isUpload, url } = config;
  const data = method === 'GET' ? null : request.data;
  return { method, headers, data, url, isRead, isUpload };
};

interface Options {
  /** Fills the places in the route's path. */
  variables?: Record<string, unknown>;
  data?: unknown;
  /** The key in the route table, if it differs from the action's type. */
  route?: string;
  /** Further fields of the action. */
  [field: string]: unknown;
}

/** Which service a path belongs to; the adapter if undefined. See `endpoints.ts`. */
const moduleOf = (url: string) => {
  const [first] = url.replace(/^\//, '').split('/');
  if (first === 'v1') return undefined;
  return first === 'auth' ? MODULES.AUTH : MODULES.ANNOUNCEMENT;
};

/** Creates an action that sends a request. Nearly all action creators of the features use it. */
export const requestAction = (type: string, options: Options = {}): AppAction => {
  const { variables, data, route = type, ...fields } = options;
  const requestParams = getRequestObj({ type: route, data, requestVariables: variables });
  return { type, requestParams, moduleType: moduleOf(requestParams.url), ...fields };
};

/** The same for gateway services that take the employee id in the path. */
export const askGateway = (type: string, { variables, ...rest }: Options = {}) =>
  requestAction(type, {
    variables: { empId: getLoggedInEmpId(), ...variables },
    ...rest,
  });

/** A record as servers send it: any field may be missing or null. */
export type Sent<Fields> = { [Name in keyof Fields]?: Fields[Name] | null };
