/*
 * Picks the view for a checklist that is already loaded. A closed gate wins and shows its question
 * with No; otherwise the sections are listed, or an empty view stands in for them.
 */
import { EmptyCheckListView } from '@/components/lists/EmptyCheckListView';
import { getText } from '@/core/texts';
import { getAnswers, isGateClosed, questionsOf } from '../../document';
import { ConditionalSelectOption } from '../../forms/ConditionalSelectOption';
import type { ChecklistDocument } from '../../records';
import { MemorizedSectionList } from './MemorizedSectionList';

interface Props {
  data: ChecklistDocument;
  isFromCompliance?: boolean;
}

/** The sections of a submitted checklist, or the question that has skipped them. */
export const TabScreens = ({ data, isFromCompliance }: Props) => {
  const sections = data.ChecklistDetails.sections ?? [];
  if (isGateClosed(getAnswers(data))) {
    return <ConditionalSelectOption isFromReport data={data} selectedValue="No" />;
  }
  // The test for a first section has to come before questionsOf, which is given that section. A
  // missing list was turned into an empty one above.
  if (!sections[0] || questionsOf(sections[0]).length === 0) {
    return <EmptyCheckListView testID="onBtnClick" message={getText('checklistEmpty')} />;
  }
  return <MemorizedSectionList sections={sections} isFromCompliance={isFromCompliance} />;
};
