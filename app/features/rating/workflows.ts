import { call, put } from 'redux-saga/effects';
import { ShowToastMessage } from '@/components/messages/toast';
import type { AppAction } from '@/core/store';
import { getText, type TextKey } from '@/core/texts';
import { callServer } from '@/network/restService';
import { takeNewest } from '@/state/requests';
import { type AppRatingReports, fetchAppRatingSubmitStatus, type RatingRecord } from './state';

/** A skip must not take the place of stars, such as those given on another phone meanwhile. */
function* isRated(employeeCode: string | null): Generator {
  const known = yield call(callServer, fetchAppRatingSubmitStatus(`${employeeCode}`));
  return Boolean((known as AppRatingReports | null)?.rating);
}

function* submitRating(action: AppAction): Generator {
  const record = action.requestParams.data as RatingRecord;
  // Whoever skips the rating wants to hear no more of it.
  const tell = (key: TextKey) => record.isFeedBackSkipped || ShowToastMessage(getText(key));
  yield put({ type: 'APP_RATING_SUBMIT_DATA_LOADER' });
  try {
    if (record.isFeedBackSkipped && (yield* isRated(record.employeeCode))) {
      yield put({ type: 'APP_RATING_SUBMIT_DATA_FAIL' });
      return;
    }
    const payload = (yield call(callServer, action)) as { success?: boolean } | null;
    if (payload?.success) {
      tell('shareFeedbackSuccess');
      yield put({ type: 'APP_RATING_SUBMIT_DATA_SUCCESS', payload, record });
      return;
    }
    tell('notAbleToProcessRequest');
  } catch {
    // The choice is still on the screen, to be sent again.
  }
  yield put({ type: 'APP_RATING_SUBMIT_DATA_FAIL' });
}

export function* appRatingSaga(): Generator {
  yield* takeNewest('APP_RATING_SUBMIT_DATA', submitRating);
}
