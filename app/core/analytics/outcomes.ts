import { AppConstants } from '@/core/constants';
import type { AppAction } from '@/core/store';
import { recordInteractionLogs, recordPageErrors } from './recorders';
import { constants } from './vocabulary';

type Text = string | null | undefined;

interface Who {
  employeeId: Text;
  appRole?: Text;
  storeId?: Text;
}

/** Events don't depend on the action's type. */
type RequestAction = Partial<AppAction>;

/** The data behind the sheet that confirms a request. */
export interface Confirmation {
  userId?: Text;
  userRole?: Text;
  storeID?: Text;
}

const { DM, GDM, OLO_REQ, INVENTORY_REQ } = AppConstants;

const outcomeOf =
  <Source>(event: string, who: (source: Source) => Who) =>
  (outcome: string, source: Source): void => {
    try {
      const { employeeId, appRole, storeId } = who(source);
      recordInteractionLogs(event, outcome, employeeId, appRole, storeId);
    } catch (error) {
      recordPageErrors(error, constants.errors.interactionLog);
    }
  };

const fromConfirmation = ({ userId, userRole, storeID }: Confirmation): Who => ({
  employeeId: userId,
  appRole: userRole,
  storeId: storeID,
});

const fromInventoryRequest = ({ requestParams: { data } }: RequestAction): Who => ({
  employeeId: data.createdByUserEmployeeCode,
  appRole: data.approverEmployeeCode === null ? DM : GDM,
  storeId: data.storeId,
});

const fromDecision =
  (employee: 'approverEmployeeCode' | 'rejectedByUserEmployeeCode') =>
  ({ requestParams: { data }, confirmObj }: RequestAction): Who => ({
    employeeId: data[employee],
    appRole: DM,
    storeId: confirmObj?.storeID,
  });

const olo = (step: string) => `${OLO_REQ}_${step}`;
const inventory = (step: string) => `${INVENTORY_REQ}_${step}`;
const { SUBMIT, APPROVAL, EXTEND, REJECT, RETRY, REQ_RESUME: RESUME } = AppConstants;

export const recordOLOReq = outcomeOf(
  olo(SUBMIT),
  ({ userType, requestParams: { data } }: RequestAction) => ({
    employeeId: data.actionByUserEmployeeCode,
    appRole: userType,
    storeId: data.storeId,
  }),
);
export const recordApprovedOloReq = outcomeOf(olo(APPROVAL), fromConfirmation);
export const recordExtendOLOReq = outcomeOf(olo(EXTEND), fromConfirmation);
export const recordResumeOLOReq = outcomeOf(olo(RESUME), fromConfirmation);

export const recordInvReq = outcomeOf(inventory(SUBMIT), fromInventoryRequest);
export const recordExtendInvReq = outcomeOf(inventory(EXTEND), fromInventoryRequest);
export const recordApprovedInvReq = outcomeOf(
  inventory(APPROVAL),
  fromDecision('approverEmployeeCode'),
);
export const recordRejectedInvReq = outcomeOf(
  inventory(REJECT),
  fromDecision('rejectedByUserEmployeeCode'),
);
export const recordRetryInvReq = outcomeOf(inventory(RETRY), fromConfirmation);
export const recordResumeInvReq = outcomeOf(inventory(RESUME), fromConfirmation);

export const recordUserLogin = outcomeOf(AppConstants.LOGIN, (employeeId: Text) => ({
  employeeId,
}));
export const recordSignup = outcomeOf(
  AppConstants.SIGNUP,
  ({ requestParams: { data } }: RequestAction) => ({ employeeId: data.employeeId }),
);
