import { MODULES } from '@/core/constants';
import { getLoggedInEmpId } from '@/core/session';
import type { AppAction } from '@/core/store';
import type { ServerError, ServiceRequest } from './apiClient';
import { getServiceConfig, type Request } from './serviceConfig';

/** The server call behind a request: where it goes and what it carries. */
export const getRequestObj = (request: Request): ServiceRequest => {
  const config = getServiceConfig(request);
  if (!config) throw new Error(`${request.type} has no route in app/network/routes`);
  const { method, headers, isRead, isUpload, url } = config;
  const data = method === 'GET' ? null : request.data;
  return { method, headers, data, url, isRead, isUpload };
};

/**
 * How a request is sent and who hears of its end: fields of its action besides the server call. The
 * hooks that send requests set most of them, and `app/state/requestWorkers.ts` obeys them.
 */
export interface RequestControl {
  /** What a read is about, such as a store: its answer shows nowhere else. */
  of?: string;
  /** A refresh in the background, without loader and error. For a paged list: a further page. */
  isSilent?: boolean;
  /** Requests for all pages that a list holds, to replace them together. */
  pages?: AppAction[];
  /** The draft that a write sends: locked until the answer comes, and discarded after a success. */
  form?: string;
  /** An earlier write without an answer: the server is searched for it before anything is sent. */
  write?: AppAction;
  /** For writes that wait on the phone until it is online. */
  worksOffline?: boolean;
  /** Tells people about the success if they have left the screen. */
  doneText?: string;
  /** Also for an empty answer. Null fields are left out. */
  // biome-ignore lint/suspicious/noExplicitAny: answers are as the server sends them
  onDone?: (answer: any) => void;
  onRefused?: (error: ServerError) => void;
  /** The answer to a write was lost: nobody knows whether it has arrived. */
  onDoubt?: () => void;
  /** Whatever the outcome. A request with `onEnd` isn't cancelled by a newer one. */
  onEnd?: () => void;
}

/** A request as the workers see it: what else an action carries is its feature's affair. */
export interface RequestAction extends RequestControl {
  type: string;
  requestParams?: ServiceRequest;
}

export interface RequestOptions extends RequestControl {
  /** Fills the places in the route's path. */
  variables?: Record<string, unknown>;
  data?: unknown;
  takesText?: boolean;
  /** The key in the route table, if it differs from the action's type. */
  route?: string;
  /** Further fields of the action, for the reducers and look-ups of its feature. */
  fields?: Record<string, unknown>;
}

/** Which service a path belongs to; the adapter if undefined. See `endpoints.ts`. */
const moduleOf = (url: string) => {
  const [first] = url.replace(/^\//, '').split('/');
  if (first === 'v1') return undefined;
  return first === 'auth' ? MODULES.AUTH : MODULES.ANNOUNCEMENT;
};

/** Creates an action that sends a request. Nearly all action creators of the features use it. */
export const requestAction = (type: string, options: RequestOptions = {}): AppAction => {
  const { variables, data, takesText, route = type, fields, ...control } = options;
  const request = getRequestObj({ type: route, data, requestVariables: variables });
  const requestParams = { ...request, takesText };
  return { type, requestParams, moduleType: moduleOf(requestParams.url), ...fields, ...control };
};

/** The same for gateway services that take the employee id in the path. */
export const askGateway = (type: string, { variables, ...rest }: RequestOptions = {}) =>
  requestAction(type, {
    variables: { empId: getLoggedInEmpId(), ...variables },
    ...rest,
  });

/** A record as servers send it: any field may be missing or null. */
export type Sent<Fields> = { [Name in keyof Fields]?: Fields[Name] | null };
