import { useCallback, useLayoutEffect } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { type ListFilter, ListFilters } from '@/components/lists/ListFilters';
import { NoDataAvailable } from '@/components/lists/NoDataAvailable';
import { colors } from '@/core/theme';
import { useAppState, useDispatch } from '@/state/hooks';
import { getYourStores, getYourStoresCount, setYourStoreTab } from '../state';
import { YourStoresItem } from './YourStoresItem';

const FILTERS = [
  { name: 'All', count: 'all', status: 'ALL' },
  { name: 'Fully Offline', count: 'fullyOffline', status: 'FULLY_OFFLINE' },
  { name: 'Partially Offline', count: 'partiallyOffline', status: 'PARTIALLY_OFFLINE' },
] as const;

/** The stores with channels off. */
export const YourStoresList = () => {
  const dispatch = useDispatch();
  const {
    yourStoreSelectedTab,
    yourStoresCountData: counts,
    oloYourStoresData: stores,
    oloYourStoresLoader: isLoading,
  } = useAppState((state) => state.oloRevampState);
  const selected = FILTERS.find(({ name }) => name === yourStoreSelectedTab) ?? FILTERS[0];
  const { status } = selected;

  const load = useCallback(() => {
    dispatch(getYourStoresCount());
    dispatch(getYourStores(status));
  }, [dispatch, status]);
  useLayoutEffect(load, [load]);

  const chips: ListFilter[] = FILTERS.map(({ name, count }) => ({
    label: name,
    count: counts[count],
  }));
  const select = (chip: ListFilter) => {
    const { name } = FILTERS[chips.indexOf(chip)];
    if (name === selected.name) load();
    else dispatch(setYourStoreTab(name));
  };

  return (
    <FlatList
      testID="yourStoresList"
      data={isLoading ? [] : stores}
      keyExtractor={({ storeId }) => storeId}
      renderItem={({ item }) => <YourStoresItem item={item} />}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
      ListHeaderComponent={
        <ListFilters
          filters={chips}
          selected={chips[FILTERS.indexOf(selected)]}
          onSelect={select}
        />
      }
      ListEmptyComponent={
        <View style={styles.none}>
          {isLoading ? (
            <ActivityIndicator testID="yourStoresLoader" size="large" color={colors.themeColor} />
          ) : (
            <NoDataAvailable />
          )}
        </View>
      }
    />
  );
};

const styles = StyleSheet.create({
  // The last store can be scrolled clear of the floating button.
  content: { paddingTop: 14, paddingHorizontal: 20, paddingBottom: 190 },
  none: { height: 300, justifyContent: 'center' },
});
