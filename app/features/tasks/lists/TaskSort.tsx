/*
 * Offers the entries of `taskSortBy.sortByData` in a sheet, marks the one whose id equals that of
 * `selectedSortBy` in the `taskManagerState` slice, and dispatches a chosen entry back to that
 * slice as a whole object.
 */
import { OptionSheet } from '@/components/sheets/OptionSheet';
import { taskSortBy } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import { useDispatch, useFields } from '@/state/hooks';
import { setSelectedSortBy } from '../state';

/** Selects the sort order of the task lists. */
export const TaskSort = () => {
  const dispatch = useDispatch();
  const { selectedSortBy } = useFields('taskManagerState', 'selectedSortBy');
  return (
    <OptionSheet
      title={getText('sortBy')}
      flexValue={2.2}
      entries={taskSortBy.sortByData}
      getLabel={({ name }) => name}
      isChosen={({ id }) => id === selectedSortBy.id}
      onChoose={(entry) => dispatch(setSelectedSortBy(entry))}
    />
  );
};
