import { ShowToastMessage } from '@/components/messages/toast';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { useAppState } from '@/state/hooks';
import { withAnswers } from '../../document';
import type { Filling } from '../../filling';
import type { Section } from '../../records';
import { validateSingleSection } from '../../validation';
import { TitleStrip } from './TitleStrip';

const showHint = () => ShowToastMessage(getText('useArrows'));

const isComplete = (section: Section) => {
  try {
    return validateSingleSection(section);
  } catch {
    return false;
  }
};

interface Props {
  filling: Filling;
  selected: number;
}

/** The sections as tabs. Complete ones are green. */
export const FormSectionTitles = ({ filling: { document, draft }, selected }: Props) => {
  const sections = document.ChecklistDetails.sections ?? [];
  const complete = useAppState(() => {
    const answers = draft.read();
    return sections.map((section) => isComplete(withAnswers(section, answers)));
  });

  return (
    <TitleStrip
      titles={sections.map(({ sectionName }, index) => ({
        text: sectionName,
        label: complete[index] ? `${sectionName}, ${getText('completeSmall')}` : sectionName,
        color: complete[index] ? colors.checklist_green : undefined,
      }))}
      selected={selected}
      selectedColor={colors.themeColor}
      onPress={showHint}
    />
  );
};
