import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FloatingButton } from '@/components/buttons/FloatingButton';
import { SearchBar } from '@/components/inputs/SearchBar';
import { ListFilters } from '@/components/lists/ListFilters';
import { PagedList } from '@/components/lists/PagedList';
import { helpDesk } from '@/core/constants/shared';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { getReason } from '@/network/refusals';
import { useFields } from '@/state/hooks';
import { usePages, useRequest } from '@/state/useRequest';
import {
  fetchDynamicsCount,
  fetchDynamicsTicketList,
  fetchZephCount,
  fetchZephTicketList,
  type Ticket,
} from './state';
import { TicketItemCard } from './TicketItemCard';

const openForm = () => navigate(NAVIGATION.HELPDESK_CATEGORY_LIST, { from: helpDesk.navName });

const renderItemOf = (route: 'VIEW_ZEPH_DETAILS' | 'VIEW_MSD_DETAILS') => {
  const open = (ticketId: string) => navigate(route, { ticketId });
  return ({ item }: { item: Ticket }) => <TicketItemCard item={item} onOpen={open} />;
};

const SYSTEMS = {
  zeph: {
    list: 'zephList',
    count: 'zephCountData',
    fetchList: fetchZephTicketList,
    fetchCount: fetchZephCount,
    renderItem: renderItemOf(NAVIGATION.VIEW_ZEPH_DETAILS),
  },
  dynamics: {
    list: 'dynamicsList',
    count: 'dynamicsCountData',
    fetchList: fetchDynamicsTicketList,
    fetchCount: fetchDynamicsCount,
    renderItem: renderItemOf(NAVIGATION.VIEW_MSD_DETAILS),
  },
} as const;

const CHIPS = [
  { label: getText('All'), field: 'all', status: '' },
  { label: getText('open'), field: 'open', status: 'OPEN' },
  { label: getText('resolved'), field: 'resolved', status: 'RESOLVED' },
  { label: getText('cancelled'), field: 'cancelled', status: 'CANCELLED' },
] as const;

/** The store's tickets in one system, with a search and filters. */
export const TicketList = ({ system }: { system: keyof typeof SYSTEMS }) => {
  const { list, count, fetchList, fetchCount, renderItem } = SYSTEMS[system];
  const { selectedHelpDeskStore: store } = useFields('helpDeskState', 'selectedHelpDeskStore');
  const [searchText, setSearchText] = useState('');
  const [chip, setChip] = useState<(typeof CHIPS)[number]>(CHIPS[1]);
  const request = usePages(
    'helpDeskState',
    list,
    store && ((page) => fetchList(store, { status: chip.status, page, searchText })),
    [store?.storeId, chip.status, searchText],
  );
  const { error_description } = request.error;
  const counts = useRequest(
    'helpDeskState',
    count,
    store && (() => fetchCount(store, searchText)),
    [store?.storeId, searchText],
  );

  const reload = () => {
    request.reload();
    counts.refresh();
  };

  const select = (chosen: typeof chip) => {
    setChip(chosen);
    counts.refresh();
  };

  return (
    <View style={styles.part}>
      <SearchBar
        searchBarLabel={getText('searchOnTitleTicket')}
        onSearch={(text) => setSearchText(text.trim())}
      />
      <ListFilters
        filters={CHIPS.map((one) => ({ ...one, count: counts.data[one.field] }))}
        selected={chip}
        onSelect={select}
      />
      <PagedList
        testID="renderConcerns"
        request={{ ...request, reload }}
        emptyText={getText('noTicketAvailable')}
        errorText={getReason({ error_description }) ?? getText('someErrorOccMsg')}
        keyExtractor={({ ticketId }, index) => ticketId ?? String(index)}
        renderItem={renderItem}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
      {store ? <FloatingButton onPress={openForm} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  part: { flex: 1, gap: 12, paddingHorizontal: 20 },
  // Leaves space for the cards' shadows.
  list: { flex: 1, marginHorizontal: -20 },
  content: { flexGrow: 1, gap: 14, paddingTop: 4, paddingHorizontal: 20, paddingBottom: 110 },
});
