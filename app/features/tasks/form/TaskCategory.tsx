import { StyleSheet } from 'react-native';
import { BackTitle } from '@/components/headers/BackTitle';
import { ChoiceList } from '@/components/inputs/ChoiceList';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { looks } from '@/core/theme';
import { useField } from '@/state/drafts';
import { useRequest } from '@/state/useRequest';
import type { Category } from '../records';
import { fetchCategoryList } from '../state';
import { useTaskDraft } from './taskForm';

export const TaskCategory = () => {
  const { storeId } = useParams('TaskCategory');
  const [chosen, setCategory] = useField(useTaskDraft(storeId), 'category');
  const request = useRequest('taskManagerState', 'categoryData', fetchCategoryList, []);
  const choose = (category: Category) => {
    setCategory(category);
    navigateBack();
  };
  return (
    <ScreenContainerHOC flexValue={0.8} isControlledNavigation onClosePress={navigateBack}>
      <BackTitle
        testID="backBtnArrowIcon"
        title={getText('selectCategory')}
        titleStyle={looks.title}
        style={styles.title}
      />
      <ChoiceList
        entries={request.data.categories?.filter(({ name }) => name) ?? []}
        request={request}
        getKey={({ id, name = '' }) => id ?? name}
        getLabel={({ name = '' }) => name}
        isChosen={({ id }) => id === chosen?.id}
        onChoose={choose}
      />
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({ title: { marginTop: 12, marginHorizontal: 20 } });
