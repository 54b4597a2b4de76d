/*
 * Lists the task categories that have a name and writes the chosen one straight into the draft of
 * the form. There is no local state: the mark in the list follows the draft field, and storeId
 * decides which draft that is.
 */
import { OptionSheet } from '@/components/sheets/OptionSheet';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useField } from '@/state/drafts';
import { useRequest } from '@/state/useRequest';
import { fetchCategoryList } from '../state';
import { useTaskDraft } from './taskForm';

export const TaskCategory = () => {
  const { storeId } = useParams('TaskCategory');
  // The storeId has to be the one the form was opened with, or the choice ends up in another
  // draft.
  const [chosen, setCategory] = useField(useTaskDraft(storeId), 'category');
  const request = useRequest('taskManagerState', 'categoryData', fetchCategoryList, []);
  return (
    <OptionSheet
      title={getText('selectCategory')}
      flexValue={0.8}
      entries={request.data.categories?.filter(({ name }) => name) ?? []}
      request={request}
      getLabel={({ name = '' }) => name}
      isChosen={({ id }) => id === chosen?.id}
      onChoose={setCategory}
    />
  );
};
