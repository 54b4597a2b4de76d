import { StyleSheet } from 'react-native';
import { ListFilters } from '@/components/lists/ListFilters';
import { PagedList } from '@/components/lists/PagedList';
import { useDispatch, useFields } from '@/state/hooks';
import { usePages, useRequest } from '@/state/useRequest';
import { getYourStores, getYourStoresCount, setYourStoreTab } from '../state';
import { YourStoresItem } from './YourStoresItem';

const FILTERS = [
  { label: 'All', field: 'all', status: 'ALL' },
  { label: 'Fully Offline', field: 'fullyOffline', status: 'FULLY_OFFLINE' },
  { label: 'Partially Offline', field: 'partiallyOffline', status: 'PARTIALLY_OFFLINE' },
] as const;

/** The stores with channels off. */
export const YourStoresList = () => {
  const dispatch = useDispatch();
  const { yourStoreSelectedTab: preset } = useFields('oloRevampState', 'yourStoreSelectedTab');
  const { refreshes } = useFields('refreshState', 'refreshes');
  const options = { again: [refreshes] };
  const counts = useRequest(
    'oloRevampState',
    'yourStoresCountData',
    getYourStoresCount,
    [],
    options,
  );
  const filters = FILTERS.map((filter) => ({ ...filter, count: counts.data[filter.field] }));
  const selected = filters.find(({ label }) => label === preset) ?? filters[0];
  const { status } = selected;
  const stores = usePages(
    'oloRevampState',
    'oloYourStoresData',
    () => getYourStores(status),
    [status],
    options,
  );
  const reload = () => {
    counts.reload();
    stores.reload();
  };

  return (
    <PagedList
      testID="yourStoresList"
      request={{ ...stores, reload }}
      keyExtractor={({ storeId }) => storeId}
      renderItem={({ item }) => <YourStoresItem item={item} />}
      contentContainerStyle={styles.content}
      ListHeaderComponent={
        <ListFilters
          filters={filters}
          selected={selected}
          onSelect={({ label }) => {
            if (label === selected.label) reload();
            else dispatch(setYourStoreTab(label));
          }}
        />
      }
    />
  );
};

const styles = StyleSheet.create({
  // The last store can be scrolled clear of the floating button.
  content: { flexGrow: 1, paddingTop: 14, paddingHorizontal: 20, paddingBottom: 190 },
});
