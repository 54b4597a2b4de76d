import type { ConfirmParams } from '@/components/requests/useSubmit';
import { requestAction } from '@/network/request';
import type * as Olo from '../records';

const write =
  <Body>(type: string) =>
  (data: Body, confirmObj: ConfirmParams) =>
    requestAction(type, { data, confirmObj });

interface InventoryDecision {
  requestId: number;
}

interface InventoryRejection extends InventoryDecision {
  rejectedByUserEmployeeCode: string;
  approverComments: string;
}

// To be sent with `useSubmit`; the workflows tell whether the server has taken them.

export const stopOloAction = (data: Olo.StopRequest, userType: string) =>
  requestAction('STOP_OLO_ACTION', { data, userType });
export const extendOloAction = write<Olo.Extension>('EXTEND_OLO_ACTION');
export const resumeRequestAction = write<Olo.Resumption>('RESUME_REQUEST_ACTION');

export const approvedRequestAction = write<Olo.Approval>('APPROVE_REQUEST_ACTION');
export const rejectRequestAction = write<Olo.Rejection>('REJECT_REQUEST_ACTION');

export const inventoryApproveAction = write<InventoryDecision & { approverEmployeeCode: string }>(
  'INVENTORY_APPROVE_PENDING_REQUEST',
);
export const rejectInvRequestAction = write<InventoryRejection>('INV_REJECT_REQUEST_ACTION');
export const inventoryRetryAction = (variables: InventoryDecision, confirmObj: ConfirmParams) =>
  requestAction('INVENTORY_RETRY', { variables: { ...variables }, confirmObj });
