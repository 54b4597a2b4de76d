import { FlatList } from 'react-native';
import { EmptyCheckListView } from '@/components/lists/EmptyCheckListView';
import { getText } from '@/core/texts';
import { isFlat, questionsOf } from '../../document';
import type { Question } from '../../records';
import { CheckIdentifier } from '../questions/CheckIdentifier';
import { FilledChecklist, type FilledParams } from './FilledChecklist';
import { TabScreens } from './TabScreens';

const Questions = ({ questions }: { questions: Question[] }) => (
  <FlatList
    testID="isValidItems"
    data={questions}
    keyExtractor={({ id }, index) => `${id}#${index}`}
    renderItem={({ item }) => <CheckIdentifier isFromReport item={item} />}
    initialNumToRender={5}
    ListEmptyComponent={<EmptyCheckListView message={getText('checklistEmpty')} />}
  />
);

/** A checklist as it was answered, in one list or in sections. */
export const ChecklistReport = (filled: FilledParams) => (
  <FilledChecklist {...filled}>
    {(document) =>
      isFlat(document) ? (
        <Questions
          questions={questionsOf({ sectionName: '', data: document.ChecklistDetails.items })}
        />
      ) : (
        <TabScreens data={document} isFromCompliance={filled.isFromCompliance} />
      )
    }
  </FilledChecklist>
);
