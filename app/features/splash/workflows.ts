import { all, call, put, takeEvery } from 'redux-saga/effects';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import { StorageUtils } from '@/core/storage';
import type { AppAction } from '@/core/store';
import { fetchOLOReportAction, SET_IS_DISPLAY_INTRO, SET_IS_DISPLAY_INTRO_SUCCESS } from './state';

const MARKER = 'onboardingscreenloaded';

function* setStatusOfOnBoardingUI({ data }: AppAction): Generator {
  StorageUtils.setDataWithKey(MARKER, 'true');
  yield put({ type: SET_IS_DISPLAY_INTRO_SUCCESS, payload: data });
}

/** The actions for a marker that was saved on this phone. */
export const readMarker = async () =>
  (await StorageUtils.getDataWithKey(MARKER)) === 'true' ? [fetchOLOReportAction(false)] : [];

function* repeatMarker(): Generator {
  for (const action of (yield call(readMarker)) as AppAction[]) yield put(action);
}

export function* fetchOnBoardingUIStatusSaga(): Generator {
  yield all([
    takeEvery(SET_IS_DISPLAY_INTRO, setStatusOfOnBoardingUI),
    takeEvery(LOGOUT_ACTION_SUCCESS, repeatMarker),
  ]);
}
