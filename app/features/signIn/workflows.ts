import { all, call, delay, fork, put, race, take } from 'redux-saga/effects';
import { hideToast, ShowToastMessage } from '@/components/messages/toast';
import { recordPageErrors, recordSignup, recordUserLogin } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { getAccessToken } from '@/core/session';
import { LOGIN_USER_SUCCESS, LOGOUT_ACTION, LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import { type AppAction, getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import type { ServerError } from '@/network/apiClient';
import { ROUTE } from '@/network/endpoints';
import { isLost, isRefusal, toShow } from '@/network/refusals';
import {
  abandonRequests,
  handleTokenRefresh,
  invokeRESTApi,
  isSessionOver,
} from '@/network/restService';
import { keepLogin } from '@/network/session';
import { clearCookies } from '@/platform/cookies';
import { removeNotifications } from '@/platform/push';
import { takeNewest } from '@/state/takeNewest';
import type { LoginRecord } from './state';

const { SUCCESS, FAILED } = AppConstants;

type Reply = (ServerError & Record<string, unknown>) | null | undefined;

/** Some servers answer with `true` or a number instead of nothing. Words may be a refusal. */
const isNothing = (reply: unknown) =>
  !['object', 'string'].includes(typeof reply) || isEmpty(reply);

interface Step {
  /** Prefix of the result types, if no others are given. */
  type: string;
  success?: string;
  fail?: string;
  accepts: (reply: Reply) => boolean;
  /** An error code that counts as success. */
  acceptsCode?: number;
  /** Hides the server's text if an answer with HTTP status 200 is a refusal. */
  hidesAnswer?: boolean;
  /** Sets a password: if the answer is lost, nobody knows which one is valid. */
  setsPassword?: boolean;
  /** Adds fields to the success action. */
  result?: (reply: Reply, action: AppAction) => object;
  start?: AppAction;
  end?: (outcome: string, action: AppAction) => void;
}

const employeeOf = (_: Reply, { employeeId }: AppAction) => ({ payload: employeeId });
const replyOf = (reply: Reply, { requestParams }: AppAction) => ({
  payload: reply,
  userId: requestParams.data.employeeId,
});
const isSomething = (reply: Reply) => !isNothing(reply);

/**
 * The steps of a sign-up, a password reset and a help request, and which answers count as success.
 */
const STEPS: Step[] = [
  {
    type: 'CREATE_USER',
    success: 'USER_CREATION_SUCCESS',
    fail: 'ERROR_IN_USER_CREATION',
    accepts: isNothing,
    acceptsCode: ROUTE.ERROR_CODE.USER_ALREADY_PRESENT,
    result: employeeOf,
  },
  { type: 'VERIFY_EMPLOYEE_ID', accepts: isNothing, result: employeeOf },
  {
    type: 'TRIGGER_OTP',
    accepts: (reply) => Boolean(reply?.mobileNo),
    // Some servers send phone numbers as numbers.
    result: (reply) => ({ payload: String(reply?.mobileNo) }),
    start: { type: 'TRIGGER_OTP_LOADER' },
  },
  { type: 'VERIFY_OTP', accepts: isNothing },
  {
    type: 'RE_SEND_OTP',
    accepts: isNothing,
    result: () => ({ payload: false }),
    start: { type: 'RE_SEND_OTP_SUCCESS', payload: true },
    end: (outcome) => {
      if (outcome === SUCCESS) ShowToastMessage(getText('newOTPSent'));
    },
  },
  {
    type: 'SIGNUP_USER',
    success: 'SIGNUP_SUCCESS',
    fail: 'SIGNUP_FAIL',
    accepts: isSomething,
    hidesAnswer: true,
    setsPassword: true,
    result: replyOf,
    end: recordSignup,
  },
  { type: 'UPDATE_PASSWORD', accepts: isSomething, setsPassword: true, result: replyOf },
];

/** At its first start the phone may learn its address for push messages late, or never. */
const ADDRESS_MS = 3000;

/** Sends a request. If it tells the address, it waits for that. */
function* send(action: AppAction): Generator {
  const { data } = action.requestParams;
  if (data?.deviceToken !== '') return yield call(invokeRESTApi, action);
  const getToken = () => getStore().getState().signUpState.deviceToken;
  if (!getToken()) yield race([take('ADD_DEVICE_TOKEN'), delay(ADDRESS_MS)]);
  const requestParams = { ...action.requestParams, data: { ...data, deviceToken: getToken() } };
  return yield call(invokeRESTApi, { ...action, requestParams });
}

const runStep = (step: Step) => {
  const { type, success = `${type}_SUCCESS`, fail = `${type}_FAIL`, accepts, acceptsCode } = step;
  return function* run(action: AppAction): Generator {
    if (step.start) yield put(step.start);
    let reply: Reply;
    let isRefused = false;
    try {
      reply = (yield call(send, action)) as Reply;
      isRefused = Boolean(reply?.error) || isRefusal(reply);
      if (isRefused && step.hidesAnswer) reply = null;
    } catch (error) {
      const isUnknown = step.setsPassword && isLost(error);
      reply = isUnknown ? { error_description: getText('maybeNewPassword') } : (error as Reply);
      isRefused = true;
    }
    const isDone = isRefused
      ? acceptsCode !== undefined && reply?.error_code === acceptsCode
      : accepts(reply);
    step.end?.(isDone ? SUCCESS : FAILED, action);
    yield put(
      isDone
        ? { type: success, ...step.result?.(reply, action) }
        : { type: fail, payload: toShow(reply) },
    );
  };
};

function* keepSession(payload: LoginRecord, userId?: string): Generator {
  keepLogin(payload, userId);
  yield put({ type: LOGIN_USER_SUCCESS, payload, userId });
}

function* clearNotifications(): Generator {
  yield call(() => removeNotifications().catch(recordPageErrors));
}

function* loginUser(action: AppAction): Generator {
  let failure: Reply;
  try {
    const reply = (yield call(send, action)) as Reply & LoginRecord;
    if (reply?.access_token && !isRefusal(reply)) {
      hideToast();
      // Signed-out phones still receive the last employee's messages.
      const { lastEmpId } = getStore().getState().signUpState;
      if (action.employeeId !== lastEmpId) yield* clearNotifications();
      yield* keepSession(reply, action.employeeId);
      recordUserLogin(SUCCESS, action.employeeId);
      return;
    }
    // A short `error` text alone is not meant for people.
    failure = reply?.error_description || typeof reply?.error === 'object' ? reply : null;
  } catch (error) {
    failure = error as Reply;
  }
  recordUserLogin(FAILED, action.employeeId);
  yield put({ type: 'LOGIN_USER_ERROR_MESSAGE', payload: toShow(failure) });
}

function* refreshToken(action: AppAction): Generator {
  try {
    const reply = (yield call(invokeRESTApi, action)) as Reply & LoginRecord;
    if (!reply?.access_token) throw toShow(reply);
    yield* keepSession(reply, action.employeeId);
    handleTokenRefresh();
  } catch (error) {
    // That employee has signed out meanwhile: don't restore their session.
    if (!isSessionOver(error)) handleTokenRefresh(error);
  }
}

/** At the top, because the buttons of the login are further down. */
const tellWhy = () =>
  ShowToastMessage(getText('sessionEnded'), {
    position: 'top',
    topOffset: 50,
    visibilityTime: 7000,
  });

function* logOut({ byItself }: AppAction): Generator {
  if (byItself && getAccessToken()) tellWhy();
  abandonRequests();
  clearCookies();
  yield put({ type: LOGOUT_ACTION_SUCCESS, byItself });
}

function* sendLogout(action: AppAction): Generator {
  try {
    yield call(invokeRESTApi, action);
  } catch {
    // The phone signs out even if the server fails.
  }
}

function* restoreLogin({ data }: AppAction): Generator {
  yield put({ type: LOGIN_USER_SUCCESS, payload: data, userId: data.employeeId });
}

function* checkDevice(action: AppAction): Generator {
  try {
    const payload = (yield call(invokeRESTApi, action)) as { signupRequired?: unknown };
    if (payload?.signupRequired === true) {
      yield put({ type: 'SET_FIRST_SIGNUP_SUCCESS', payload });
      return;
    }
  } catch {
    // If the check fails, the app opens the login.
  }
  yield put({ type: 'SET_FIRST_SIGNUP_FAIL' });
}

export function* signInSaga(): Generator {
  yield all([
    fork(takeNewest, 'LOGIN_USER', loginUser),
    fork(takeNewest, 'REFRESH_TOKEN', refreshToken),
    fork(takeNewest, 'LOGOUT_API_ACTION', sendLogout),
    fork(takeNewest, LOGOUT_ACTION, logOut),
    fork(takeNewest, LOGOUT_ACTION_SUCCESS, clearNotifications),
    fork(takeNewest, 'SAVE_LOGIN_USER_DATA', restoreLogin),
    fork(takeNewest, 'SET_FIRST_SIGNUP_SCREEN', checkDevice),
    ...STEPS.map((step) => fork(takeNewest, step.type, runStep(step))),
  ]);
}
