import type { ConfirmParams } from '@/components/requests/useSubmit';
import { requestAction } from '@/network/request';
import type * as Inventory from '../records';

// To be sent with `useSubmit`; the workflows tell whether the server has taken them. Decisions on
// requests of stores and the retry of a failed one are with those on channels (`features/olo/state`).

/** What the sheet shows that follows depends on the answer: see `confirmTurnOff`. */
export const createNewInventoryTurnOffRequest = (data: Inventory.TurnOffRequest) =>
  requestAction('CREATE_NEWINVENTORY_TURNOFF_REQUEST', { data });
export const extendInventoryAction = (data: Inventory.Extension, confirmObj: ConfirmParams) =>
  requestAction('INVENTORY_EXTEND', { data, confirmObj });
export const resumeInventoryAction = (data: Inventory.Resumption, confirmObj: ConfirmParams) =>
  requestAction('INVENTORY_RESUME', { data, confirmObj });
