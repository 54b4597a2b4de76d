import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getLoggedInEmpId } from '@/core/session';
import { getText } from '@/core/texts';
import { fetchOfflineStoreList, fetchSelectedStore } from '@/state/employee';
import { useDispatch } from '@/state/hooks';
import { type Requested, useRequest } from '@/state/useRequest';
import type { StoreWithRequest } from '../records';
import { StoresToCheck } from './StoresToCheck';

const { OLO_OFFLINE_STORES: reqType, INV_CHANNEL_OLO: type } = AppConstants;

/** The stores with channels that are off. A tap opens the request. */
export const OfflineStores = () => {
  const dispatch = useDispatch();
  const request = useRequest(
    'homeState',
    'offlineStoreList',
    () => fetchOfflineStoreList(),
    [getLoggedInEmpId()],
    { atFocus: true },
  );
  return (
    <StoresToCheck
      title={getText('OfflineStores')}
      isOnline={false}
      request={request as Requested<StoreWithRequest[]>}
      channelsLabel={getText('NoOfChannel')}
      onSelect={(store) => {
        dispatch(fetchSelectedStore({ ...store }));
        navigate(NAVIGATION.REQUEST_DETAILS, { reqType, type });
      }}
    />
  );
};
