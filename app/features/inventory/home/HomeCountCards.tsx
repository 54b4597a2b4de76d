/*
 * Shows two counts on the home as tiles that lead to the matching list of stores. The fixed part
 * of each tile is built once, when the module loads, and the component only adds the loaded
 * numbers. The request runs again at focus, so the counts follow changes made on other screens.
 */
import { CountCards } from '@/components/insights/CountCards';
import { feature, recordClick } from '@/core/analytics';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getStore } from '@/core/store';
import { getText, type TextKey } from '@/core/texts';
import { Images } from '@/core/theme';
import { fetchInventoryTurnedOffDetailsFor } from '@/state/employee';
import { useRequest } from '@/state/useRequest';
import { clearInventoryFilter } from '../state';

const { storesOffline, pendingRequests } = Images.images.home;

/** A tile that opens the list of the counted stores. */
const toCard = (key: TextKey, kind: 'INVENTORY_OFF_STORE' | 'INVENTORY_OFF_REQUEST') => {
  const title = getText(key);
  const onPress = () => {
    recordClick(title, feature.inventory);
    // Has to come before navigating, so that the list doesn't open with filters left from an
    // earlier visit.
    getStore().dispatch(clearInventoryFilter());
    // The same value tells the screen which stores to list and serves as the tile's testID.
    navigate(NAVIGATION.PENDING_REQUEST_STORE_SELECTION, kind);
  };
  return { title, onPress, testID: kind };
};

const OFF_STORES = {
  ...toCard('inventoryStoreOffLine', 'INVENTORY_OFF_STORE'),
  icon: storesOffline,
};
const NEW_REQUESTS = {
  ...toCard('inventoryOffRequest', 'INVENTORY_OFF_REQUEST'),
  icon: pendingRequests,
};

/** The numbers of stores with items that are off and with pending requests. */
export const HomeCountCards = () => {
  const { data } = useRequest(
    'allStoreDetailState',
    'invAllStoreWidget',
    () => fetchInventoryTurnedOffDetailsFor(),
    [],
    { atFocus: true },
  );
  return (
    <CountCards
      cards={[
        { ...OFF_STORES, count: data.offlineStores },
        { ...NEW_REQUESTS, count: data.newInventoryOffRequests },
      ]}
    />
  );
};
