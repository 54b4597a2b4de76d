import { useEffect } from 'react';
import { useParams } from '@/core/navigation';
import { storeDataFromPendingRequest } from '@/state/home';
import { useDispatch } from '@/state/hooks';
import { InventoryViewReport } from './InventoryViewReport';
import { useOneStore } from './useReport';

/** The requests of one store that stand alike, as a list of stores leads to them. */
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
