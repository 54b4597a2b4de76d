import { isFlat, questionsOf } from '../../document';
import { FilledChecklist, type FilledParams } from './FilledChecklist';
import { FilledQuestions } from './FilledQuestions';
import { TabScreens } from './TabScreens';

/** The answers of a submitted checklist. */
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
