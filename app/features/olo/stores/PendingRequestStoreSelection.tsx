import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getLoggedInEmpId } from '@/core/session';
import { getText } from '@/core/texts';
import {
  fetchAllStoreDetailAction,
  fetchInventoryAllStoreDetailAction,
  fetchSelectedStore,
  storeDataFromPendingRequest,
} from '@/state/employee';
import { useDispatch } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { StoresToCheck } from './StoresToCheck';

const { OLO_OFF_REQUEST, INV_CHANNEL_OLO, REQ_PENDING, REQ_APPROVED } = AppConstants;

/** The stores with pending requests. A tap opens the request. */
const OloStores = () => {
  const dispatch = useDispatch();
  const request = useRequest(
    'allStoreDetailState',
    'oloOffRequest',
    () => fetchAllStoreDetailAction(),
    [getLoggedInEmpId()],
    { atFocus: true },
  );
  return (
    <StoresToCheck
      title={getText('oloOffRequest')}
      isOnline
      request={request}
      onSelect={(store) => {
        dispatch(fetchSelectedStore(store));
        navigate(NAVIGATION.REQUEST_DETAILS, { reqType: OLO_OFF_REQUEST, type: INV_CHANNEL_OLO });
      }}
    />
  );
};

/** The stores with items that are off or pending. A tap opens the store's report. */
const InventoryStores = ({ isPending }: { isPending: boolean }) => {
  const dispatch = useDispatch();
  const employee = getLoggedInEmpId();
  const status = isPending ? REQ_PENDING : REQ_APPROVED;
  const request = useRequest(
    'allStoreDetailState',
    'inventoryStoresByStatus',
    employee && (() => fetchInventoryAllStoreDetailAction(employee, status)),
    [employee, status],
    { atFocus: true },
  );
  return (
    <StoresToCheck
      title={getText(isPending ? 'inventoryOffReq' : 'inventoryOffStore')}
      request={request}
      onSelect={({ storeId }) => {
        dispatch(
          storeDataFromPendingRequest({ locationCode: storeId, selectedTab: status, isDM: true }),
        );
        navigate(NAVIGATION.INVENTORY_VIEW_REPORT, { type: INV_CHANNEL_OLO });
      }}
    />
  );
};

export const PendingRequestStoreSelection = () => {
  const kind = useParams('PendingRequestStoreSelection');
  if (kind === 'INVENTORY_OFF_STORE') return <InventoryStores isPending={false} />;
  return kind === 'INVENTORY_OFF_REQUEST' ? <InventoryStores isPending /> : <OloStores />;
};
