import { isFlat, questionsOf } from '../../document';
import { FilledChecklist, type FilledParams } from './FilledChecklist';
import { FilledQuestions } from './FilledQuestions';
import { TabScreens } from './TabScreens';

/** A checklist as it was answered, in one list or in sections. */
export const ChecklistReport = (filled: FilledParams) => (
  <FilledChecklist {...filled}>
    {(document) =>
      isFlat(document) ? (
        <FilledQuestions
          testID="isValidItems"
          questions={questionsOf({ sectionName: '', data: document.ChecklistDetails.items })}
        />
      ) : (
        <TabScreens data={document} isFromCompliance={filled.isFromCompliance} />
      )
    }
  </FilledChecklist>
);
