import { useEffect } from 'react';
import { useParams } from '@/core/navigation';
import { storeDataFromPendingRequest } from '@/state/employee';
import { useDispatch } from '@/state/hooks';
import { InventoryViewReport } from './InventoryViewReport';
import { useOneStore } from './useReport';

/** A store's requests with one status. Opened from a list of stores. */
export const NewRequestForDM = () => {
  const { locationCode, selectedTab = 'PENDING' } = useParams('NewRequestForDM');
  const dispatch = useDispatch();
  const one = useOneStore();
  useEffect(() => {
    if (locationCode) {
      dispatch(storeDataFromPendingRequest({ locationCode, selectedTab, isDM: true }));
    }
  }, [dispatch, locationCode, selectedTab]);
  const isSet = one?.locationCode === locationCode && one?.selectedTab === selectedTab;
  return isSet || !locationCode ? <InventoryViewReport /> : null;
};
