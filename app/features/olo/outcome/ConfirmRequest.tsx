/*
 * Renders the closing sheet after a request or decision and reloads access rights where they are
 * counted. The route's parameters go unchanged from ConfirmRequest to Confirmation, which fills
 * gaps with defaults and hands the result to EndSheet. Confirmation itself loads nothing, so
 * another screen can use it without touching the rights.
 */
import { useEffect } from 'react';
import { StopOLORequestHeader } from '@/components/headers/StopOLORequestHeader';
import type { ConfirmParams } from '@/components/requests/useSubmit';
import { ACCESS_LEVELS } from '@/core/constants/shared';
import { useParams } from '@/core/navigation';
import { getStoreID } from '@/core/session';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { fetchInventoryAccessDetailsByRole, fetchOLOAccessDetailsByRole } from '@/state/employee';
import { useAppState } from '@/state/hooks';
import { EndSheet } from './EndSheet';

/** The number of requests without approval has changed, so the rights are loaded again. */
const getLookUps = (path?: string) => {
  // Reads a snapshot of the store, without a subscription, so the reloaded rights don't start
  // another load. The `{}` defaults cover rights that are undefined, not null.
  const { accessLevel, inventoryAccessLevel } = getStore().getState().homeState;
  const { oloAccess = {} } = accessLevel;
  const { inventoryAccess = {} } = inventoryAccessLevel;
  const levels: Record<string, [unknown, typeof fetchOLOAccessDetailsByRole] | undefined> = {
    STOP: [oloAccess.stop_olo, fetchOLOAccessDetailsByRole],
    EXTEND: [oloAccess.extend_olo, fetchOLOAccessDetailsByRole],
    STOPINVENTORY: [inventoryAccess.stop_inventory, fetchInventoryAccessDetailsByRole],
    EXTENDINVENTORY: [inventoryAccess.extend_inventory, fetchInventoryAccessDetailsByRole],
  };
  // A missing path yields neither level nor look-up, and so an empty list. With `EXTEND` and a
  // full-count level in `extend_olo`, the list holds one action, from
  // `fetchOLOAccessDetailsByRole`.
  const [level, lookUp] = levels[path ?? ''] ?? [];
  return lookUp && level === ACCESS_LEVELS.ACCESS_FULL_COUNT ? [lookUp()] : [];
};

/** The details of a successful request. */
export const Confirmation = ({
  requestID,
  duration,
  numOfItems,
  numOfProducts,
  storeID = getStoreID() ?? '',
  title = getText('sitBack'),
  desc,
  img_path = Images.images.GIF.success,
}: ConfirmParams) => {
  // A function is given the state, so the count follows it; a plain value is used as it came.
  const products = useAppState((state) =>
    typeof numOfProducts === 'function' ? numOfProducts(state) : numOfProducts,
  );
  return (
    <EndSheet
      header={
        <StopOLORequestHeader
          requestId={requestID}
          duration={duration}
          numOfItems={numOfItems}
          numOfProducts={products}
        />
      }
      picture={img_path}
      ribbon={`${getText('StoreID')} : ${storeID}`}
      title={title}
      text={desc}
    />
  );
};

/** Confirms a request for channels or items, or a decision. */
export const ConfirmRequest = () => {
  const params = useParams('ConfirmRequest');
  const { path } = params;

  // Depends on the path alone, so a change of other parameters causes no reload.
  useEffect(() => {
    getLookUps(path).forEach(getStore().dispatch);
  }, [path]);

  return <Confirmation {...params} />;
};
