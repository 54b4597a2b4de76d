/*
 * Builds the parameters of the sheets that appear after an olo request was stopped, extended,
 * resumed, approved or rejected. Two private helpers supply the common part: ofRequest for stops
 * and decisions, with a duration, and ofRunning for extensions and resumptions, with a fixed title
 * and the submitter's code. The exported functions add the text and the path that fit the case.
 */
import type { ConfirmParams } from '@/components/requests/useSubmit';
import { AppConstants } from '@/core/constants';
import { getUserType } from '@/core/session';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { getMaxDuration } from '@/core/utils/dates';
import { getSubmitter } from './forms/submitter';
import type { OloRequest } from './records';
import { isExtension } from './rules';

const { APPROVE_OLO, DM, EXTEND, INV_CHANNEL_OLO, REJECT_OLO, REQ_APPROVED, RESUME_OLO, STOP } =
  AppConstants;

type Request = Pick<OloRequest, 'requestId' | 'actions'> & { storeId?: string };

/**
 * A request can cover several channels with different times, but the sheet has room for one
 * duration, so the actions are reduced to a single value.
 */
const ofRequest = ({ requestId, storeId, actions }: Request): ConfirmParams => ({
  requestID: requestId,
  duration: getMaxDuration(actions),
  storeID: storeId,
  img_path: Images.images.GIF.success,
});

const ofRunning = ({ requestId, storeId }: Request): ConfirmParams => ({
  requestID: requestId,
  storeID: storeId,
  title: getText('sitBack'),
  img_path: Images.images.Resume_Success,
  userId: getSubmitter().actionByUserEmployeeCode,
  type: INV_CHANNEL_OLO,
});

// The content of the sheets that confirm requests and decisions

/** Without a status in the answer the role decides. */
export const confirmStop = (request: OloRequest, userType: string): ConfirmParams => {
  const { requestStatus } = request;
  // A status outranks the role: a DM whose answer carries anything but REQ_APPROVED gets
  // 'successDescription', and another role with REQ_APPROVED gets 'successDescriptionDM'.
  const isOff = requestStatus ? requestStatus === REQ_APPROVED : userType === DM;
  return {
    ...ofRequest(request),
    title: getText('successTitle'),
    desc: getText(isOff ? 'successDescriptionDM' : 'successDescription'),
    path: STOP,
  };
};

/**
 * An extension that needs no approval gets the same text as one that is approved later in
 * confirmApproval.
 */
export const confirmExtension = (
  request: OloRequest,
  needsApproval: boolean,
  userRole: string,
): ConfirmParams => ({
  ...ofRunning(request),
  desc: getText(needsApproval ? 'extendSucessDes' : 'extendSucessDesDM'),
  path: EXTEND,
  userRole,
});

export const confirmResumption = (request: OloRequest): ConfirmParams => ({
  ...ofRunning(request),
  desc: getText('successMsg'),
  path: RESUME_OLO,
  userRole: getUserType(),
});

export const confirmApproval = (request: OloRequest): ConfirmParams => ({
  ...ofRequest(request),
  title: getText('clockTick'),
  desc: getText(isExtension(request) ? 'extendSucessDesDM' : 'oloClose'),
  path: APPROVE_OLO,
  userId: getSubmitter().actionByUserEmployeeCode,
  userRole: getUserType(),
});

/**
 * Takes the narrower Request, so a caller needs no complete OloRequest; isExtension has to manage
 * with these fields too.
 */
export const confirmRejection = (request: Request): ConfirmParams => ({
  ...ofRequest(request),
  title: getText('rejReqTitle'),
  desc: getText(isExtension(request) ? 'rejExtDesc' : 'rejReqDesc'),
  path: REJECT_OLO,
});
