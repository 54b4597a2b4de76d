import { all, call, fork, put } from 'redux-saga/effects';
import {
  recordApprovedInvReq,
  recordApprovedOloReq,
  recordExtendOLOReq,
  recordOLOReq,
  recordRejectedInvReq,
  recordResumeOLOReq,
  recordRetryInvReq,
} from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate, watchScreen } from '@/core/navigation';
import type { AppAction } from '@/core/store';
import { isEmpty } from '@/core/utils';
import { ROUTE } from '@/network/endpoints';
import { callServer } from '@/network/restService';
import { takeNewest } from '@/state/requests';
import { byConfirmation, type Recorder, serveWrites, type Write } from '@/state/writes';
import type { RequestList } from './records';

const { OLO, INVENTORY } = ROUTE;

/** Of requests the server gives back what they have become. */
const request = (loader: string, path: string, ...record: Recorder[]): Write => ({
  loader,
  path,
  isTaken: (answer) => typeof answer === 'object' && answer !== null && 'actions' in answer,
  record,
});

/** To a decision it says nothing, unless it refuses. */
const decision = (loader: string, path: string, ...record: Recorder[]): Write => ({
  loader,
  path,
  isTaken: isEmpty,
  record,
});

const approval = decision(
  'APPROVED_REQUEST_LOADER',
  OLO.APPROVE,
  recordApprovedInvReq as Recorder,
  byConfirmation(recordApprovedOloReq),
);
const rejection = decision('REJECT_REQUEST_LOADER', OLO.REJECT, recordRejectedInvReq as Recorder);

const WRITES: Record<string, Write> = {
  STOP_OLO_ACTION: request('STOP_OLO_LOADER', OLO.STOP_OLO, recordOLOReq as Recorder),
  EXTEND_OLO_ACTION: request('EXTEND_OLO_LOADER', OLO.EXTEND, byConfirmation(recordExtendOLOReq)),
  RESUME_REQUEST_ACTION: request('SUBMIT_LOADER', OLO.RESUME, byConfirmation(recordResumeOLOReq)),
  APPROVE_REQUEST_ACTION: approval,
  REJECT_REQUEST_ACTION: rejection,
  INVENTORY_APPROVE_PENDING_REQUEST: approval,
  INV_REJECT_REQUEST_ACTION: rejection,
  INVENTORY_RETRY: decision(
    'APPROVED_REQUEST_LOADER',
    INVENTORY.INVENTORY_RETRY,
    byConfirmation(recordRetryInvReq),
  ),
};

/** A stop request begins with the store's last ones, which may be sent again. */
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
    // People stay where they were.
  }
}

export function* oloWorkflows(): Generator {
  yield all([fork(takeNewest, 'FETCH_PREV_REQ', openStopRequest), fork(serveWrites(WRITES))]);
}
