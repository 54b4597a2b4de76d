/*
 * Runs the home's two background jobs: finding the signed-in employee and switching channels on
 * again. `findEmployee` repeats its request until a usable reply or a refusal arrives and passes
 * that to `takeEmployee`, which updates storage, state and the chosen store. `resumeChannels`
 * reads the current status from the server before it changes anything. Both jobs check after
 * waiting that the employee or store they started with is still the current one.
 */
import { all, call, delay, fork, put, race, select, take } from 'redux-saga/effects';
import { logUserType } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { tellFeatures } from '@/core/feature';
import { getLoggedInEmpId, getStoreID } from '@/core/session';
import { employeeStoresKnown } from '@/core/sessionActions';
import { KEY_VALUE, StorageUtils } from '@/core/storage';
import { type AppAction, type AppState, getStore } from '@/core/store';
import { getAppRole } from '@/core/utils';
import { convertTimeToUtcTime } from '@/core/utils/dates';
import type { ServerError } from '@/network/apiClient';
import { isLost, isRefusal, toShow } from '@/network/refusals';
import { requestAction } from '@/network/request';
import { callServer, invokeRESTApi } from '@/network/restService';
import { endSession } from '@/network/session';
import { SET_NETWORK_STATUS } from '@/state/connectivity';
import { type Employee, getStoreStatusAction, type StoreStatus } from '@/state/employee';
import { getStopped, getSwitchOffEnd } from '@/state/employee/switchOff';
import { refreshScreen } from '@/state/refreshes';
import { takeNewest } from '@/state/takeNewest';

/**
 * Codes are compared as strings, so 10010 and '10010' match. The first check keeps a record
 * without a code from matching when no employee ID is known either.
 */
const isOwn = (record: Partial<Employee> | null | undefined): record is Employee =>
  Boolean(record?.employeeCode) && String(record?.employeeCode) === String(getLoggedInEmpId());

/**
 * The saved record is what `takeEmployee` falls back on when a later reply has no employee in it.
 */
const keep = (employee: Employee) => {
  const { hrisrole, appRole, employeeCode } = employee;
  StorageUtils.setDataWithKey(KEY_VALUE.EMPLOYEE_DETAILS, employee);
  if (hrisrole && appRole) logUserType(`${hrisrole}  ${appRole}`, employeeCode);
};

/**
 * Success and failure share one shape, so the fields must be tested to tell them apart.
 */
type Reply = Partial<Employee> & ServerError;

const isRefused = (reply: Reply) =>
  Boolean(reply.error || reply.error_description) || isRefusal(reply);

const ASK_AGAIN_AFTER = 5000;
/** On a bad network a request may hang while the next one gets through. */
const PATIENCE = 10_000;

/** Without an answer nobody is signed out. */
const askFor = (action: AppAction) => invokeRESTApi(action).catch(() => null);

/**
 * Pattern for `take`: going offline sends the same action type but has no truthy payload, so it
 * doesn't end the wait.
 */
const isOnline = ({ type, payload }: AppAction) => type === SET_NETWORK_STATUS && payload;

/**
 * The home needs the employee, so this repeats until there is an answer. If they are known from the
 * last start, it waits for the network: their role may have changed.
 */
function* findEmployee(action: AppAction): Generator {
  // Remembered so that the loop ends when somebody signs out or another employee signs in.
  const employeeId = getLoggedInEmpId();
  const isWaiting = () => getStore().getState().homeState.homeScreenLoader;
  // While the home is waiting, the attempts get 10, 20 and then 40 seconds, with a pause of 5
  // seconds after each. The doubling gives a slow network a chance to finish.
  for (let patience = PATIENCE; employeeId && getLoggedInEmpId() === employeeId; patience *= 2) {
    // When the delay wins, the race drops the request and `reply` is undefined. If the home isn't
    // waiting, no delay is added and the request may take as long as it needs.
    const { reply } = (yield race({
      reply: call(askFor, action),
      ...(isWaiting() && { isLate: delay(patience) }),
    })) as { reply?: Reply | null };
    // A refusal counts as an answer too. A lost request gives null and goes on to the next round.
    if (reply && (reply.employeeCode || isRefused(reply))) return yield* takeEmployee(reply);
    yield isWaiting() ? delay(ASK_AGAIN_AFTER) : take(isOnline);
  }
}

/**
 * Prefers the employee in the reply, then the one saved on the phone. A refusal therefore doesn't
 * take away a known employee: the saved record is put into the state, and the error message
 * follows.
 */
function* takeEmployee(reply: Reply): Generator {
  if (isOwn(reply)) keep(reply);

  const employee = isOwn(reply)
    ? reply
    : ((yield call(StorageUtils.getDataWithKey, KEY_VALUE.EMPLOYEE_DETAILS)) as Employee | null);
  if (isOwn(employee)) {
    StorageUtils.setDataWithKey(KEY_VALUE.LOGIN_USER_TYPE, getAppRole(employee.appRole));
    // Read before the `put`, which may change the chosen store; the comparison below needs the old
    // value.
    const before = getStoreID();
    yield put({ type: 'FETCH_EMPLOYEE_DETAILS_SUCCESS', payload: employee });
    // `flat` turns a single store and a list of stores into the same flat list.
    if (employee.storeId) yield put(employeeStoresKnown([employee.storeId].flat()));
    // Open forms keep their store.
    const storeId = getStoreID();
    if (storeId && storeId !== before) tellFeatures('whenStoreIsChosen', { storeId });
  } else if (!isRefused(reply)) {
    // The server did answer, but neither its reply nor the saved record belongs to the signed-in
    // employee, so the session ends.
    yield call(endSession, { byItself: true });
  }
  // Set last, because a successful look-up clears it.
  if (!isRefused(reply)) return;
  yield put({ type: 'EMPLOYEE_DETAILS_ERROR_MESSAGE', payload: toShow(reply) });
}

const RESUME_AGAIN_AFTER = 60_000;

/**
 * Each channel is copied first and then overwritten, so the new action, duration, reason and time
 * replace those of the switch-off.
 */
const resumeRequest = (
  { storeId, requestId }: StoreStatus,
  channels: object[],
  { emailId, employeeCode }: Partial<Employee>,
) =>
  requestAction('RESUME_REQUEST_ACTION', {
    data: {
      actionByUser: emailId,
      actionByUserEmployeeCode: employeeCode,
      actions: channels.map((channel) => ({
        ...channel,
        action: AppConstants.REQ_RESUME,
        stopFor: 0,
        reason: '',
        actionTimeStamp: convertTimeToUtcTime(),
      })),
      storeId,
      requestId,
    },
  });

/**
 * Checks the status first: somebody may have extended or ended the switch-off. Tries until there is an
 * answer, or the home would go on showing that no time is left.
 */
function* resumeChannels(action: AppAction): Generator {
  const { storeId } = action;
  const askStatus = getStoreStatusAction(storeId);
  try {
    const status = (yield call(callServer, askStatus)) as StoreStatus | null;
    const stopped = getStopped(status);
    // Taken once, so that the end is calculated and compared with the same moment.
    const now = Date.now();
    const end = getSwitchOffEnd(stopped, now);
    // If the end was 10:00 and it is now 10:02, the channels are resumed. If somebody extended it
    // to 10:30, or no channel is off any more, only the status is loaded again.
    if (status?.requestStatus === AppConstants.REQ_APPROVED && end !== null && end <= now) {
      const { homeState } = (yield select()) as AppState;
      yield call(callServer, resumeRequest(status, stopped, homeState.employeeDetails ?? {}));
    }
    // Sent through the store this time, because the direct call above only returned its answer to
    // this saga.
    yield put(askStatus);
    // Other cards show the same channels.
    yield put(refreshScreen());
  } catch (error) {
    // Only a lost request is repeated; after any other error the attempt ends here.
    if (!isLost(error)) return;
    yield delay(RESUME_AGAIN_AFTER);
    // The wait lasts a minute, in which another store may have been chosen. Its channels are not
    // this action's concern.
    if (getStoreID() === storeId) yield put(action);
  }
}

export function* fetchHomeContentSaga(): Generator {
  yield all([
    fork(takeNewest, 'FETCH_EMPLOYEE_DETAILS_ACTION', findEmployee),
    fork(takeNewest, 'AUTO_RESUME_ACTION', resumeChannels),
  ]);
}
