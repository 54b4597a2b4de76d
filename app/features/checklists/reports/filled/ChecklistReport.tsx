/*
 * Shows the answers of a submitted checklist once FilledChecklist has loaded it. The loaded
 * document decides the view: a flat one becomes a plain list of questions, a gate answered with No
 * becomes that question alone, and otherwise the sections appear in one list.
 */
import { EmptyCheckListView } from '@/components/lists/EmptyCheckListView';
import { getText } from '@/core/texts';
import { isFlat, questionsOf } from '../../document';
import { ConditionalSelectOption } from '../../forms/ConditionalSelectOption';
import type { ChecklistDocument } from '../../records';
import { FilledChecklist, type FilledParams } from './FilledChecklist';
import { FilledQuestions } from './FilledQuestions';
import { MemorizedSectionList } from './MemorizedSectionList';

const renderAnswers = (document: ChecklistDocument, isFromCompliance?: boolean) => {
  const { items, sections } = document.ChecklistDetails;
  // Comes first, so a flat checklist is shown as questions whatever its gate says.
  if (isFlat(document)) {
    const questions = questionsOf({ sectionName: '', data: items });
    return <FilledQuestions testID="isValidItems" questions={questions} />;
  }
  // The question that has skipped the sections.
  const [gate] = document.ConditionalQuestions ?? [];
  if (gate?.inputValue === 'No') {
    return <ConditionalSelectOption gate={gate} selectedValue="No" />;
  }
  // The first section decides: if it is missing or has no questions, the empty view takes the
  // place of the list.
  return sections?.[0] && questionsOf(sections[0]).length > 0 ? (
    <MemorizedSectionList sections={sections} isFromCompliance={isFromCompliance} />
  ) : (
    <EmptyCheckListView testID="onBtnClick" message={getText('checklistEmpty')} />
  );
};

/** The answers of a submitted checklist. */
export const ChecklistReport = (filled: FilledParams) => (
  <FilledChecklist {...filled}>
    {(document) => renderAnswers(document, filled.isFromCompliance)}
  </FilledChecklist>
);
