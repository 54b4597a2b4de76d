/*
 * Shows one list of tasks page by page, with a search field, status filters and a button for
 * sorting. The search text comes from the parent, the sort order from the shared state and the
 * filter from local state; a change in one of them requests other tasks. The counts on the filters
 * belong to the parent, so they must be refreshed explicitly whenever the list reloads or the
 * filter changes.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { SearchBar } from '@/components/inputs/SearchBar';
import { ListFilters } from '@/components/lists/ListFilters';
import { PagedList } from '@/components/lists/PagedList';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { getReason } from '@/network/refusals';
import { useFields } from '@/state/hooks';
import { usePages } from '@/state/useRequest';
import type { Task, TaskCount } from '../records';
import { fetchAvailableTaskList, type ListType } from '../state';
import { OPEN, STATUS_CHIPS } from './chips';
import { TaskListCard } from './TaskListCard';

interface Props {
  listType: ListType;
  /** The counts for the filter chips. */
  count?: TaskCount;
  /**
   * Owned by the parent, which also uses it for the counts; this component only reports new text
   * through onSearch.
   */
  searchText: string;
  onSearch: (text: string) => void;
  /**
   * Requests the counts again without touching the list.
   */
  refreshCounts: () => void;
}

/** Received or created tasks, with search, filters and sorting. */
export const TaskList = ({ listType, count, searchText, onSearch, refreshCounts }: Props) => {
  // The order is selected on a screen of its own, which is why it comes from the shared state and
  // not from a prop.
  const { selectedSortBy: sortBy } = useFields('taskManagerState', 'selectedSortBy');
  // Each mount starts with the open tasks, so changing the tab also resets the filter.
  const [chip, setChip] = useState(OPEN);
  const { taskStatus, isCritical, id: selectedTab } = chip;
  // The ids in the dependencies stand for whole objects. A filter's id covers both its status and
  // its critical flag, so two filters with the same id would not cause a new request.
  const request = usePages(
    'taskManagerState',
    'availableTaskList',
    (page) =>
      fetchAvailableTaskList(page, { listType, searchText, sortBy, taskStatus, isCritical }),
    [listType, searchText, sortBy.id, selectedTab],
  );
  // Replaces the reload of the request below, so that reloading the list also updates the numbers
  // on the filters.
  const reload = () => {
    request.reload();
    refreshCounts();
  };
  const isFromOthers = listType === 'created';
  // The function stays the same between renders, so typing or new counts need not render all rows
  // again. It must change with the two values it uses, or the cards would keep the former tab.
  const renderItem = useCallback(
    ({ item }: { item: Task }) => (
      <TaskListCard cardData={item} selectedTab={selectedTab} isFromOthers={isFromOthers} />
    ),
    [selectedTab, isFromOthers],
  );

  // Each filter picks its own number from the counts, which may still be undefined at this point.
  const chips = STATUS_CHIPS.map((one) => ({ ...one, count: one.countOf(count) }));

  // A task without a notificationId takes its index as key, as keys must be strings and may not be
  // missing.
  return (
    <View testID={isFromOthers ? 'for-other-list' : 'for-me-list'} style={styles.part}>
      <View style={styles.search}>
        <View style={styles.searchBar}>
          <SearchBar searchBarLabel={getText('taskSerachPlaceHolder')} onSearch={onSearch} />
        </View>
        <IconButton
          testID="sortBtn"
          name={getText('sortBy')}
          icon={Images.taskmanager.taskFilter}
          size={26}
          onPress={() => navigate(NAVIGATION.TASK_SORT)}
          style={styles.sort}
        />
      </View>
      <ListFilters
        filters={chips}
        selected={chip}
        onSelect={(next) => {
          setChip(next);
          // The new filter changes the dependencies of the list but not those of the counts, so
          // these are requested here to keep the numbers in step with the list.
          refreshCounts();
        }}
      />
      <PagedList
        request={{ ...request, reload }}
        emptyText={getText('noTasks')}
        errorText={getReason(request.error) ?? getText('tasksFailed')}
        keyExtractor={({ notificationId }, index) => notificationId ?? String(index)}
        renderItem={renderItem}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  part: { flex: 1, gap: 12, paddingHorizontal: 20 },
  search: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  searchBar: { flex: 1 },
  sort: { marginRight: -8 },
  // Leaves space for the cards' shadows.
  list: { flex: 1, marginHorizontal: -20 },
  // Leaves space for the create button below the last card.
  content: { flexGrow: 1, paddingHorizontal: 20, paddingBottom: 110 },
});
