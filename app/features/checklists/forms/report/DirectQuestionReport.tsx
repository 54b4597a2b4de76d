import { FlatList } from 'react-native';
import { EmptyCheckListView } from '@/components/lists/EmptyCheckListView';
import { getText } from '@/core/texts';
import { questionsOf } from '../../document';
import { CheckIdentifier } from '../questions/CheckIdentifier';
import { FilledChecklist, type FilledParams } from './FilledChecklist';

/** A flat list of questions as it was answered. */
export const DirectQuestionReport = (filled: FilledParams) => (
  <FilledChecklist {...filled}>
    {({ ChecklistDetails }) => (
      <FlatList
        testID="isValidItems"
        data={questionsOf({ sectionName: '', data: ChecklistDetails.items })}
        keyExtractor={({ id }, index) => `${id}#${index}`}
        renderItem={({ item }) => <CheckIdentifier isFromReport item={item} />}
        initialNumToRender={5}
        ListEmptyComponent={<EmptyCheckListView message={getText('checklistEmpty')} />}
      />
    )}
  </FilledChecklist>
);
