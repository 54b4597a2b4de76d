import { recordApiFailures } from '@/core/analytics';
import { AppConfig } from '@/core/config';
import { MODULES } from '@/core/constants';
import {
  EXPIRED_TOKEN,
  HTTP_401_RES,
  ROLE_NOT_ENABLED_ERROR_CODE,
  STOREID_NOT_TAGGED_ERROR_CODE,
} from '@/core/constants/shared';
import { getAccessToken, getLoggedInEmpId } from '@/core/session';
import { type AppAction, getStore } from '@/core/store';
import { isEmptyObject } from '@/core/utils';
import { apiClient, NETWORK_ERROR, type ServerError } from './apiClient';
import { ROUTE } from './endpoints';
import { isRefusal, NO_WORDS, toRefusal } from './refusals';
import { endSession, refreshTokenAction } from './session';
import { abandonUploads } from './upload';

const { ERROR_CODE, ERROR_DESC } = ROUTE;

/** Requests whose access token has expired. They are sent again once there is a new one. */
let waiting: { resolve: () => void; reject: (error: unknown) => void }[] = [];
let refreshing = false;
/** The last access token that a renewal has given. The session behind it was valid then. */
let renewed: { token?: string; at: number } = { at: 0 };
/** A session may be revoked later: after this time an outage is a reason to ask again. */
const VALID_MS = 10 * 60_000;
/** Rejects the requests of the current session. */
const ofThisSession = new Set<(error: unknown) => void>();

export const SESSION_OVER = { message: 'The session is over' };

/** True if a request was aborted because its session ended. */
export const isSessionOver = (error: unknown) => error === SESSION_OVER;

const getBaseURL = (moduleType?: string) => {
  const { url_adapter, url_announcement, url_auth } = AppConfig.api;
  if (moduleType === MODULES.AUTH) return url_auth;
  const isGateway = moduleType === MODULES.ANNOUNCEMENT || moduleType === MODULES.NOTIFICATION;
  return isGateway ? url_announcement : url_adapter;
};

/**
 * Fails when the session ends, even if the work goes on. Requests do so by themselves; it is also for
 * what a write reads before it is sent, so that it isn't sent as the next employee.
 */
export const duringSession = <T>(work: Promise<T>): Promise<T> =>
  new Promise((resolve, reject) => {
    ofThisSession.add(reject);
    work.then(resolve, reject).finally(() => ofThisSession.delete(reject));
  });

/**
 * Sends a request action. Gives the answer's body, and throws the server's error record. Three
 * refusals come back as answers, for sign-in and the employee look-up, which show them: everybody
 * else calls `callServer`.
 */
export const invokeRESTApi = async (action: AppAction): Promise<unknown> => {
  const { type, requestParams, moduleType, isRetry } = action;
  const token = getAccessToken();
  const request = apiClient(requestParams, getBaseURL(moduleType));
  try {
    return await (token ? duringSession(request) : request);
  } catch (caught) {
    const error = caught as ServerError;
    const isUnwanted = requestParams.isRead && requestParams.signal?.aborted;
    if (isSessionOver(error) || isUnwanted) throw error;
    recordFailure(action, error);
    const isRenewal = type === 'REFRESH_TOKEN';
    if (isExpired(error) && !isRetry && !isRenewal) {
      await renewToken(token);
      return invokeRESTApi({ ...action, isRetry: true });
    }
    // What was sent before the sign-in says nothing about the session.
    if (token && isOutage(error) && !isRenewal) endIfRefused(token);
    else if (token && endsSession(error)) endSession({ byItself: true });
    if (isShownBySignIn(error)) return error;
    throw error;
  }
};

/** Like `invokeRESTApi`, but every refusal is thrown. */
export const callServer = async <Answer = unknown>(action: AppAction): Promise<Answer> => {
  const answer = await invokeRESTApi(action);
  if (isRefusal(answer)) throw toRefusal(answer);
  return answer as Answer;
};

/** Resolves when there is another access token than `refused`. */
export const renewToken = (refused: string | undefined) =>
  new Promise<void>((resolve, reject) => {
    if (refused !== getAccessToken()) return resolve();
    waiting.push({ resolve, reject });
    refreshToken();
  });

const refreshToken = () => {
  if (refreshing) return;
  const employeeId = getLoggedInEmpId();
  if (!employeeId) return handleTokenRefresh(NETWORK_ERROR);
  refreshing = true;
  getStore().dispatch(refreshTokenAction(employeeId));
};

/** Ends a token renewal: waiting requests are sent again, or fail with its error. */
export const handleTokenRefresh = (error?: unknown) => {
  const ended = waiting;
  waiting = [];
  refreshing = false;
  if (!error) renewed = { token: getAccessToken(), at: Date.now() };
  for (const { resolve, reject } of ended) error ? reject(error) : resolve();
};

/** Aborts everything that is under way: no answer for one employee may reach the next one. */
export const abandonRequests = () => {
  handleTokenRefresh(SESSION_OVER);
  for (const reject of [...ofThisSession]) reject(SESSION_OVER);
  ofThisSession.clear();
  abandonUploads();
};

const isExpired = ({ error, error_code }: ServerError) =>
  error_code === ERROR_CODE.USER_ACCESS_TOKEN_EXPIRED && error === EXPIRED_TOKEN;

/** The gateway answers like this for an invalid session, and also when a service is down. */
const isOutage = ({ error, error_code }: ServerError) =>
  error_code === ERROR_CODE.INTERNAL_SERVER_ERROR &&
  [ERROR_DESC.INTERNAL_SERVER_ERROR, ERROR_DESC.GETWAY_ERROR].some((text) => error?.includes(text));

/** Then the gateway hasn't reached the service that was asked, not even for a new token. */
const isOfGateway = ({ error }: ServerError) => error?.includes(ERROR_DESC.GETWAY_ERROR);

/** True if the authentication service rejects the session. Codes of server failures don't count. */
const isRefused = (error: ServerError) =>
  error.status === HTTP_401_RES ||
  (isRefusal(error) && !isOfGateway(error) && !/^(0+|404|5\d\d)$/.test(String(error.error_code)));

/** Renews the token to find out whether the session is valid, unless that has just been done. */
const endIfRefused = (token: string) => {
  // The phone's clock may have been set back.
  if (token === renewed.token && Math.abs(Date.now() - renewed.at) < VALID_MS) return;
  renewToken(token).catch((error) => {
    if (isRefused(error) && token === getAccessToken()) endSession({ byItself: true });
  });
};

const endsSession = (failure: ServerError) => {
  const { error_code, error_description } = failure;
  switch (error_code) {
    case ERROR_CODE.REFRESH_TOKEN_EXPIRED:
      return true;
    case ERROR_CODE.INTERNAL_SERVER_ERROR:
      return isOutage(failure) && !isOfGateway(failure);
    case ERROR_CODE.INVALID_EMPLOYEE:
    case ERROR_CODE.INVALID_EMPLOYEE_CODE:
    case ERROR_CODE.INVALID_EMPLOYEE_REFRESH_TOKEN:
      return error_description === ERROR_DESC.INVALID_EMPLOYEE;
    default:
      return false;
  }
};

const SHOWN_BY_SIGN_IN = [
  STOREID_NOT_TAGGED_ERROR_CODE,
  ROLE_NOT_ENABLED_ERROR_CODE,
  ERROR_CODE.ACCOUNT_NOT_FOUND,
];

/** The code may be a string. */
const isShownBySignIn = ({ error_code }: ServerError) =>
  SHOWN_BY_SIGN_IN.includes(Number(error_code));

const recordFailure = (action: AppAction, failure: ServerError & { statusText?: string }) => {
  if (failure.error === NO_WORDS || isEmptyObject(failure)) return;
  const { status, statusText, error = '' } = failure;
  recordApiFailures(action.requestParams.url, status, statusText ?? error);
};
