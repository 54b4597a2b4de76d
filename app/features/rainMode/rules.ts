// The possible actions for a request, by status and role.
import dayjs from 'dayjs';
import { AppConstants, RAINMODE } from '@/core/constants';
import { getUserType, isUserCmAndAbove } from '@/core/session';
import type { GeneralStatus, RainModeRequest, Stage } from './records';

const { STATUS, STATUSDETAILS } = RAINMODE;

export const isCorpUser = () => getUserType() === AppConstants.CORPORATE;

/**
 * This one object is returned whenever nothing is offered, so callers must not change it.
 */
const NO_BUTTONS = { approveReject: false, extendEnd: false, endView: false, viewOnly: false };

type Buttons = typeof NO_BUTTONS;

/**
 * Picks the one button group to show, or undefined for none. A request without a status ends in
 * the default branch and gets none.
 */
const getButtons = (request: RainModeRequest): keyof Buttons | undefined => {
  const { generalStatus, statusDetail } = request.requestStatus ?? {};
  const isWatching = isCorpUser();
  // Corporate users pass isUserCmAndAbove too, so they have to be excluded here. Otherwise they
  // would be offered to approve and reject.
  const isDeciding = !isWatching && isUserCmAndAbove();
  switch (generalStatus) {
    case STATUS.PENDING:
      return isDeciding && statusDetail === STATUSDETAILS.AWAITING ? 'approveReject' : undefined;
    case STATUS.ACTIVE:
      // Must come before the next line, which returns nothing for corporate users: they may still
      // view a partly processed request.
      if (statusDetail === STATUSDETAILS.PARTIAL) return isWatching ? 'viewOnly' : 'endView';
      if (isWatching || statusDetail === STATUSDETAILS.DEACTIVATION) return undefined;
      // Other details of an active request, also unknown ones, count as plainly active and can be
      // extended or ended.
      if (statusDetail !== STATUSDETAILS.ACTIVEEXTEND) return 'extendEnd';
      return isDeciding ? 'approveReject' : 'viewOnly';
    default:
      return statusDetail === STATUSDETAILS.ENDPARTIAL ? 'viewOnly' : undefined;
  }
};

/** At most one of the fields is true. */
export const showBottomButtonsOnStatus = (request: RainModeRequest): Buttons => {
  const shown = getButtons(request);
  return shown ? { ...NO_BUTTONS, [shown]: true } : NO_BUTTONS;
};

/**
 * Makes a check for one status. A missing request or status gives false, so a request that isn't
 * loaded is neither active, pending nor closed.
 */
const hasStatus = (status: GeneralStatus) => (request?: RainModeRequest | null) =>
  request?.requestStatus?.generalStatus === status;

export const isRequestActive = hasStatus(STATUS.ACTIVE);
export const isRequestPending = hasStatus(STATUS.PENDING);
export const isRequestClosed = hasStatus(STATUS.CLOSED);

/** When the active restrictions run out. */
export const getEnds = (requests: RainModeRequest[]) =>
  requests
    .filter(isRequestActive)
    .map(({ duration }) => dayjs(duration?.endTime ?? null).valueOf());

/** True if an extension waits for approval. */
export const isExtending = ({ requestStatus }: RainModeRequest) =>
  requestStatus?.statusDetail === STATUSDETAILS.ACTIVEEXTEND;

const getStages = ({ requestStatus }: RainModeRequest): Stage[] => requestStatus?.stages ?? [];

/** How much longer a waiting extension asks for: null if the server doesn't tell, undefined if none waits. */
export const getAskedMinutes = (request: RainModeRequest) => {
  if (!isExtending(request)) return undefined;
  // A request can be extended several times, so the last such stage is taken. With extensions of
  // 30 and then 60 minutes, the answer is 60.
  const asked = getStages(request).findLast(({ stageType }) => stageType === 'EXTENSION');
  return asked?.durationInMins ?? null;
};

/** The approved extensions. */
export const getExtensionDetails = (request: RainModeRequest) =>
  getStages(request).filter(
    ({ stageType, isSuccess, extensionStatus }) =>
      stageType === 'EXTENSION' && isSuccess === true && extensionStatus === 'EXTENDED',
  );

export const getApprovals = (request: RainModeRequest) =>
  getStages(request).filter(
    ({ stageType, approvalStatus }) => stageType === 'APPROVAL' && approvalStatus === 'APPROVED',
  );

/**
 * The comparison is strict: a stage that lacks the flag belongs neither to starting nor to ending.
 */
const processing = (isForClosure: boolean) => (request: RainModeRequest) =>
  getStages(request).filter(
    ({ stageType, isProcessingForClosure }) =>
      stageType === 'PROCESSING' && isProcessingForClosure === isForClosure,
  );

export const retrieveInfoForActivate = processing(false);
export const retrieveInfoForDeactivate = processing(true);
