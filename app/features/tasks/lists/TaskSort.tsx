import { BackTitle } from '@/components/headers/BackTitle';
import { ChoiceList } from '@/components/inputs/ChoiceList';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { taskSortBy } from '@/core/constants/shared';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { looks } from '@/core/theme';
import { useDispatch, useFields } from '@/state/hooks';
import { type SortEntry, setSelectedSortBy } from '../state';

/** What the task lists are sorted by. */
export const TaskSort = () => {
  const dispatch = useDispatch();
  const { selectedSortBy } = useFields('taskManagerState', 'selectedSortBy');
  const choose = (entry: SortEntry) => {
    dispatch(setSelectedSortBy(entry));
    navigateBack();
  };
  return (
    <ScreenContainerHOC flexValue={2.2} isControlledNavigation onClosePress={navigateBack}>
      <BackTitle
        testID="backBtnArrowIcon"
        title={getText('sortBy')}
        titleStyle={looks.title}
        style={{ marginTop: 12, marginHorizontal: 20 }}
      />
      <ChoiceList
        entries={taskSortBy.sortByData}
        getKey={({ id }) => id}
        getLabel={({ name }) => name}
        isChosen={({ id }) => id === selectedSortBy.id}
        onChoose={choose}
      />
    </ScreenContainerHOC>
  );
};
