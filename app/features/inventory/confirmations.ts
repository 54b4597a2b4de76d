/*
 * Turns a request into the parameters of a confirmation sheet. `about` gives the facts that the
 * sheets share, and each builder spreads it first, so that its own title, text, path or image
 * completes or replaces them. Where the text depends on the case, `isExtension` or the presence of
 * an approver chooses it.
 */
import type { ConfirmParams } from '@/components/requests/useSubmit';
import { AppConstants } from '@/core/constants';
import { getLoggedInEmpId, getUserType } from '@/core/session';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import type { RequestEntry } from './entries';
import type { StoredItem, StoredRequest, TurnOffReply } from './records';
import { getItems, isExtension } from './rules';

const { STOPINVENTORY, EXTENDINVENTORY, INVENTORY_OFF_SERVICE } = AppConstants;

/** The products that are switched off with the items, without duplicates. */
export const getDisableProducts = (items: StoredItem[]) => {
  const products = items.flatMap((item) => item.products ?? []);
  // Keeps a product only at the first place where its `menuId` occurs: the ids 7, 9, 7 have the
  // first indexes 0, 1, 0, so the third product is dropped.
  return products.filter(
    ({ menuId }, index) => products.findIndex((one) => one.menuId === menuId) === index,
  );
};

/** Lists of requests have no products, so their number is loaded separately. */
const about = (request: StoredRequest): ConfirmParams => {
  const items = getItems(request);
  // A count of 0 falls through `||` to a function that reads the count from the state when it is
  // called. That gives undefined unless the loaded products belong to this very request.
  return {
    requestID: request.requestId,
    storeID: request.locationCode ?? request.storeId,
    numOfItems: items.length,
    numOfProducts:
      getDisableProducts(items).length ||
      (({ InventoryReportState: { inventoryProductsOffByRequestId: products } }) =>
        products?.requestId === request.requestId ? products.productsCount : undefined),
    img_path: Images.images.GIF.success,
    userId: getLoggedInEmpId(),
    userRole: getUserType(),
    type: INVENTORY_OFF_SERVICE,
  };
};

// The content of the sheets that confirm requests and decisions

export const confirmTurnOff = (
  { requestId, storeId }: TurnOffReply,
  entries: RequestEntry[],
  approverDetails: string | null,
): ConfirmParams => ({
  ...about({ requestId: requestId ?? 0, storeId }),
  requestID: requestId,
  numOfItems: entries.length,
  numOfProducts: entries.flatMap(({ disabledProducts }) => disabledProducts).length,
  title: getText('sitBack'),
  desc: getText(approverDetails ? 'newInvtReqDes' : 'newInvtReqDesNoApproval'),
  path: STOPINVENTORY,
});

export const getConfirmObjectForInventory = (request: StoredRequest): ConfirmParams => ({
  ...about(request),
  title: getText('clockTick'),
  desc: getText(isExtension(request) ? 'invExtSuccessMsgForDM' : 'inventoryApproval'),
});

/**
 * Title and description both follow `approverDetails` and have to be switched together, or the
 * sheet would contradict itself.
 */
export const getConfirmObjectForExtension = (
  request: StoredRequest,
  approverDetails: string | null,
): ConfirmParams => ({
  ...about(request),
  title: getText(approverDetails ? 'sitBack' : 'extensionSuccessful'),
  desc: getText(approverDetails ? 'invExtSuccessMsg' : 'invExtSuccessMsgForDM'),
  path: EXTENDINVENTORY,
});

export const getConfirmObjectForInventoryReject = (request: StoredRequest): ConfirmParams => ({
  ...about(request),
  title: getText('invRejectTitle'),
  desc: getText(isExtension(request) ? 'invExtRejected' : 'invRejectDes'),
});

/**
 * `img_path` has to come after the spread, since `about` sets the success GIF.
 */
export const getConfirmObjectForInventoryResume = (request: StoredRequest): ConfirmParams => ({
  ...about(request),
  img_path: Images.images.Resume_Success,
  title: getText('invResumeSuccessmsg'),
  desc: getText('invResumeSuccessDetailmsg'),
});
