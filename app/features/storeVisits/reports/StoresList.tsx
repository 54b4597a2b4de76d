import { memo, useState } from 'react';
import { SearchBar } from '@/components/inputs/SearchBar';
import { PagedList } from '@/components/lists/PagedList';
import { getText } from '@/core/texts';
import { usePages } from '@/state/useRequest';
import { openAllOfStore } from '../doors';
import type { StoreWithVisits } from '../records';
import { getVisitedStoresList } from '../state';
import { getStoreWithAddress } from '../texts';
import { openLastOfStore } from './openReport';
import { useQuestion } from './period';
import { listStyles } from './styles';
import { type ListProps, VisitsCard } from './VisitsCard';

const StoreRow = memo(({ store }: { store: StoreWithVisits }) => {
  const address = getStoreWithAddress(store);
  return (
    <VisitsCard
      title={address}
      figures={[
        { label: getText('visitedMade'), value: store.visitsMade },
        { label: getText('mngrsVisited'), value: store.managersVisited },
      ]}
      onViewAll={() => openAllOfStore({ storeId: store.storeId, address })}
      onViewLast={() => openLastOfStore(store)}
    />
  );
});

/** The stores with visits in the period. */
export const StoresList = ({ children, onReload }: ListProps) => {
  const { empId, recordPeriod, stores } = useQuestion();
  const [searchText, setSearchText] = useState('');
  const request = usePages(
    'storeBeatState',
    'visitedStoreList',
    empId && ((page) => getVisitedStoresList({ empId, recordPeriod, stores }, page, searchText)),
    [empId, recordPeriod, searchText],
  );
  const reload = () => {
    request.reload();
    onReload();
  };
  return (
    <PagedList
      testID="visitedStores"
      request={{ ...request, reload }}
      emptyText={getText('noVisits')}
      keyExtractor={({ storeId }, index) => storeId ?? String(index)}
      renderItem={({ item }) => <StoreRow store={item} />}
      onEndReachedThreshold={0.1}
      keyboardShouldPersistTaps="handled"
      ListHeaderComponent={
        <>
          {children}
          <SearchBar searchBarLabel={getText('searchByIdAndName')} onSearch={setSearchText} />
        </>
      }
      contentContainerStyle={listStyles.content}
    />
  );
};
