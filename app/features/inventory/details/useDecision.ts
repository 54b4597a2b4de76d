/*
 * Provides who may decide on a request and what the two decisions do. An approval is submitted
 * right here, while a rejection opens a sheet that gets a function for building the action once
 * the reason is known. Either one also switches on the loading of the products.
 */
import { useState } from 'react';
import { useSubmit } from '@/components/requests/useSubmit';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { useMay } from '@/state/employee';
import { useFields } from '@/state/hooks';
import { getConfirmObjectForInventory, getConfirmObjectForInventoryReject } from '../confirmations';
import type { StoredRequest } from '../records';
import { isExtension } from '../rules';
import { inventoryApproveAction, rejectInvRequestAction } from '../state';
import { recordPress } from './steps';
import { useProducts } from './useProducts';

/** Whether the employee decides on requests. */
export const useDecides = () => {
  const { userType } = useFields('homeState', 'userType');
  const mayApprove = useMay('approve_inventory');
  // Both are needed: the right alone doesn't make another user type a decider.
  return userType === AppConstants.DM && mayApprove;
};

/** Approves a request, or opens the sheet for the reason of a rejection. */
export const useDecision = (request: StoredRequest) => {
  const { requestId, locationCode, storeId } = request;
  const [submit, isSending] = useSubmit();
  // Starts as false, so just viewing a request doesn't load its products from here. It is never
  // reset, so a second decision doesn't switch the loading on anew.
  const [isDeciding, setDeciding] = useState(false);
  // Loads the products for the confirmation, which shows their number.
  useProducts(requestId, isDeciding);

  const onApprove = () => {
    setDeciding(true);
    submit(inventoryApproveAction(getConfirmObjectForInventory(request), request));
    recordPress('approve');
  };

  const onReject = () => {
    setDeciding(true);
    recordPress('reject');
    navigate(NAVIGATION.REJECT_REQUEST, {
      requestID: requestId,
      storeID: locationCode ?? storeId,
      // Only returns the action and doesn't dispatch it. The confirmation is built when the
      // function is called, from the request of the render in which reject was pressed.
      getRejection: (reason, form) =>
        rejectInvRequestAction(reason, getConfirmObjectForInventoryReject(request), request, form),
      type: AppConstants.INVENTORY_OFF_SERVICE,
    });
  };

  return {
    running: isSending ? ('approve' as const) : undefined,
    isExtension: isExtension(request),
    onApprove,
    onReject,
  };
};
