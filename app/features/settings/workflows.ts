import { all, call, delay, fork, put, race, select, take, takeLeading } from 'redux-saga/effects';
import { recordClick } from '@/core/analytics';
import {
  DEFAULT_ERROR_MESSAGE,
  ERROR_MESSAGE_CURRENT_PASSWORD_INVALID,
} from '@/core/constants/shared';
import { getDeviceID } from '@/core/session';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import type { AppAction, AppState } from '@/core/store';
import { getText, type TextKey } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { logoutApiAction } from '@/features/signIn/state';
import type { ServerError } from '@/network/apiClient';
import { ROUTE } from '@/network/endpoints';
import { isLost, toShow } from '@/network/refusals';
import { callServer, isSessionOver } from '@/network/restService';
import { brandKey, endSession, forgetLogin } from '@/network/session';
import { takeNewest } from '@/state/takeNewest';

/** Waits for the sign-out request, which still needs the token. */
const SIGN_OUT_DELAY = 2000;

interface PasswordStep {
  accepts: (answer: unknown) => boolean;
  /** Shown if the server gives no reason. */
  refusal: ServerError;
  /** Changes something, even if its answer is lost. */
  isWrite?: boolean;
}

/** The server confirms a current password with `true` or with an empty object. */
const CHECK: PasswordStep = {
  accepts: Boolean,
  refusal: ERROR_MESSAGE_CURRENT_PASSWORD_INVALID,
};
const CHANGE: PasswordStep = {
  accepts: (answer) => ['object', 'string'].includes(typeof answer) && !isEmpty(answer),
  refusal: DEFAULT_ERROR_MESSAGE,
  isWrite: true,
};

const runStep = ({ accepts, refusal, isWrite }: PasswordStep) =>
  function* run(action: AppAction): Generator {
    if (!action.requestParams) return;
    try {
      const payload = (yield call(callServer, action)) as ServerError;
      if (payload?.error) throw payload;
      yield accepts(payload)
        ? put({ type: `${action.type}_SUCCESS`, payload })
        : put({ type: `${action.type}_FAIL`, payload: { ...refusal } });
    } catch (failure) {
      if (isSessionOver(failure)) return;
      const payload =
        isWrite && isLost(failure)
          ? { error_description: getText('notKnownIfArrived') }
          : toShow(failure);
      yield put({ type: `${action.type}_FAIL`, payload });
    }
  };

function* leave(reason: TextKey): Generator {
  forgetLogin();
  recordClick(getText(reason));
  const deviceId = yield call(getDeviceID);
  const { signUpState, homeState } = (yield select()) as AppState;
  yield put(
    logoutApiAction({
      employeeId: homeState.employeeDetails?.employeeCode,
      deviceId,
      accessToken: signUpState.loginUserData.access_token,
      ...brandKey(),
    }),
  );
  const { isOver } = (yield race({
    isOver: take(LOGOUT_ACTION_SUCCESS),
    wait: delay(SIGN_OUT_DELAY),
  })) as { isOver?: AppAction };
  if (!isOver) yield call(endSession, { byItself: false });
}

/** Ends the session even if the employee has left the screen. */
function* leaveDeletedAccount({ payload }: AppAction): Generator {
  if (payload.message) yield* leave('deleteAccount');
}

/** The answer to an earlier try was lost: the account is deleted already. */
const isGone = ({ type, payload }: AppAction) =>
  type === 'DELETE_ACCOUNT_FAILED' && payload.error_code === ROUTE.ERROR_CODE.ACCOUNT_NOT_FOUND;

export function* userSettingMenuSaga(): Generator {
  yield all([
    // A reset cancels a running check.
    fork(
      takeNewest,
      ['VALIDATE_CURRENT_PASSWORD', 'VALIDATE_CURRENT_PASSWORD_RESET'],
      runStep(CHECK),
    ),
    fork(takeNewest, 'CHANGE_PASSWORD', runStep(CHANGE)),
    takeLeading('DELETE_ACCOUNT_SUCCESS', leaveDeletedAccount),
    takeLeading(isGone, leave, 'deleteAccount' as const),
    takeLeading('SIGN_OUT', leave, 'ConfirmSignOut' as const),
  ]);
}
