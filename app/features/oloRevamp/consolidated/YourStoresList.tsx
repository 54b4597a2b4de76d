import { FilteredList } from '@/components/lists/FilteredList';
import { useRunOut } from '@/components/requests/useRunOut';
import { useDispatch, useFields } from '@/state/hooks';
import { usePages, useRequest } from '@/state/useRequest';
import { getEnds } from '../ends';
import { getYourStores, getYourStoresCount, setYourStoreTab } from '../state';
import { YourStoresItem } from './YourStoresItem';

const FILTERS = [
  { label: 'All', field: 'all', status: 'ALL' },
  { label: 'Fully Offline', field: 'fullyOffline', status: 'FULLY_OFFLINE' },
  { label: 'Partially Offline', field: 'partiallyOffline', status: 'PARTIALLY_OFFLINE' },
] as const;

/** The stores with channels that are off. */
export const YourStoresList = () => {
  const dispatch = useDispatch();
  const { yourStoreSelectedTab: preset } = useFields('oloRevampState', 'yourStoreSelectedTab');
  const options = { atRefresh: true };
  const counts = useRequest(
    'oloRevampState',
    'yourStoresCountData',
    getYourStoresCount,
    [],
    options,
  );
  const selected = FILTERS.find(({ label }) => label === preset) ?? FILTERS[0];
  const { status } = selected;
  const stores = usePages(
    'oloRevampState',
    'oloYourStoresData',
    () => getYourStores(status),
    [status],
    options,
  );
  useRunOut(getEnds(stores.list), counts, stores);
  return (
    <FilteredList
      testID="yourStoresList"
      filters={FILTERS}
      selected={selected}
      onSelect={({ label }) => dispatch(setYourStoreTab(label))}
      counts={counts}
      request={stores}
      keyExtractor={({ storeId }) => storeId}
      renderItem={({ item }) => <YourStoresItem item={item} />}
    />
  );
};
