import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SearchBar } from '@/components/inputs/SearchBar';
import { Answer } from '@/components/lists/Answer';
import { NoDataAvailable } from '@/components/lists/NoDataAvailable';
import { getText } from '@/core/texts';
import { asList } from '@/core/utils/asList';
import { useRequest } from '@/state/useRequest';
import { MetricSections } from './MetricSections';
import { useOneself } from './ownRequests';
import { StoreLine } from './StoreLine';
import { fetchStorePerformanceDetails } from './state';
import { useFailureSheet } from './useFailureSheet';

/** The figures of one store. */
export const OneStore = ({ store }: { store: string | null }) => {
  const oneself = useOneself();
  const request = useRequest(
    'StorePerformance',
    'storePerformanceDetails',
    store && (() => fetchStorePerformanceDetails([store], oneself)),
    [store],
  );
  useFailureSheet(request);
  const [search, setSearch] = useState('');
  const { storeType, items } = request.data.data ?? {};
  const found = asList(items).filter(({ title }) =>
    String(title ?? '')
      .toLowerCase()
      .includes(search.trim().toLowerCase()),
  );
  return (
    <>
      <StoreLine store={store} storeType={storeType} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <SearchBar searchBarLabel={getText('searchKpis')} onSearch={setSearch} />
        <Answer request={request} isNothing={() => asList(items).length === 0}>
          {() =>
            found.length > 0 ? (
              <View>
                <MetricSections sections={found} emptyText={getText('checklistEmpty')} />
              </View>
            ) : (
              <NoDataAvailable message={getText('noResults')} />
            )
          }
        </Answer>
      </ScrollView>
    </>
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 8, paddingTop: 8, paddingHorizontal: 16, paddingBottom: 30 },
});
