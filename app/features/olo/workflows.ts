import { call, put } from 'redux-saga/effects';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate, watchScreen } from '@/core/navigation';
import type { AppAction } from '@/core/store';
import { callServer } from '@/network/restService';
import { takeNewest } from '@/state/takeNewest';
import type { RequestList } from './records';

/** Opens a stop request with the store's earlier ones. */
function* openStopRequest(action: AppAction): Generator {
  const isStillOnTop = watchScreen();
  try {
    const answer = (yield call(callServer, action)) as RequestList | null;
    const payload = answer?.requestsList ?? [];
    yield put({ type: 'FETCH_PREV_REQ_SUCCESS', payload });
    if (!isStillOnTop()) return;
    navigate(payload.length ? NAVIGATION.PREVIOUS_REQUEST : NAVIGATION.NEW_REQUEST, {
      type: AppConstants.INV_CHANNEL_OLO,
      storeId: action.storeId,
    });
  } catch {
    // After a failure no screen opens.
  }
}

export function* oloWorkflows(): Generator {
  yield* takeNewest('FETCH_PREV_REQ', openStopRequest);
}
