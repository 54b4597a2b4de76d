/*
 * Shows a sectioned checklist one section at a time, with titles above and buttons below. Moving
 * on accepts the shown section, sends it as a partial submission if it has changed, and then
 * changes the index. Submitting accepts the section too but leaves the sending to onSubmit.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hideToast } from '@/components/messages/toast';
import { useDispatch } from '@/state/hooks';
import { createPartialSubmission, keysOf, withAnswers } from '../document';
import { acceptShown, type Filling } from '../filling';
import { updatePartialCheckListData } from '../state';
import { DynamicFormSection } from './DynamicFormSection';
import { FormNavigationButtons } from './FormNavigationButtons';
import { FormSectionTitles } from './FormSectionTitles';

interface Props {
  filling: Filling;
  /** The whole checklist has been checked, and something is missing. */
  showError: boolean;
  onSubmit: () => void;
  isSubmitting: boolean;
}

/** A checklist section by section; each one goes to the server when people move on from it. */
export const SectionalChecklistBuilder = ({
  filling,
  showError,
  onSubmit,
  isSubmitting,
}: Props) => {
  const dispatch = useDispatch();
  const [selected, setSelected] = useState(0);
  const { document, storeId, draft } = filling;
  const { sections = [] } = document.ChecklistDetails;
  // Undefined if there are no sections: then no questions are drawn and a move ends early, but a
  // submission still goes through.
  const section = sections[selected];

  // Compares the section with the draft's answers against the section in the document, as text,
  // and sends nothing if they are equal.
  const savePart = () => {
    const filled = withAnswers(section, draft.read());
    if (JSON.stringify(filled.data) === JSON.stringify(section.data)) return;
    dispatch(updatePartialCheckListData(createPartialSubmission(document, filled, storeId)));
  };

  // Makes the handler for one direction. acceptShown comes before savePart, which reads the draft.
  // The index is clamped: with three sections, a step on from 2 stays at 2, though the section is
  // still saved if it has changed.
  const move = (step: number) => () => {
    hideToast();
    if (!section) return;
    acceptShown(filling, keysOf(section));
    savePart();
    setSelected(Math.min(Math.max(selected + step, 0), sections.length - 1));
  };

  // The section in view has not been left by a move, so it is accepted here before onSubmit runs.
  const submit = () => {
    if (section) acceptShown(filling, keysOf(section));
    onSubmit();
  };

  return (
    <View style={styles.form}>
      <FormSectionTitles filling={filling} selected={selected} />
      {section ? (
        <DynamicFormSection
          // Each section begins at its top.
          key={selected}
          filling={filling}
          questions={keysOf(section)}
          showError={showError}
        />
      ) : null}
      <FormNavigationButtons
        onPrevious={move(-1)}
        onNext={move(1)}
        onSubmit={submit}
        submitting={isSubmitting}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  form: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
});
