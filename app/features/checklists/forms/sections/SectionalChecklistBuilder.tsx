import { type ReactElement, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hideToast } from '@/components/messages/toast';
import { useDispatch } from '@/state/hooks';
import { createPartialSubmission, keysOf, withAnswers } from '../../document';
import { acceptShown, type Filling, getFilledFor } from '../../filling';
import { openNotes } from '../../merging';
import { updatePartialCheckListData } from '../../state';
import { DynamicFormSection } from './DynamicFormSection';
import { FormNavigationButtons } from './FormNavigationButtons';
import { FormSectionTitles } from './FormSectionTitles';

interface Props {
  filling: Filling;
  /** The question whether the sections need to be filled. */
  gate?: ReactElement;
  /** Set after an attempt to submit an incomplete checklist. */
  showError: boolean;
  onSubmit: () => void;
  isSubmitting: boolean;
}

/** Ignores the second tap of a double tap, which would skip a section. */
const LOOK_MS = 400;

/** The sections of a checklist. Each is saved on the server when people leave it. */
export const SectionalChecklistBuilder = ({
  filling,
  gate,
  showError,
  onSubmit,
  isSubmitting,
}: Props) => {
  const dispatch = useDispatch();
  const [selected, setSelected] = useState(0);
  const [isFresh, setFresh] = useState(false);
  useEffect(() => {
    if (!isFresh) return;
    const timer = setTimeout(() => setFresh(false), LOOK_MS);
    return () => clearTimeout(timer);
  }, [isFresh]);
  const { document, target, draft, name } = filling;
  const sections = document.ChecklistDetails.sections ?? [];
  const section = sections[selected];

  /** The sections as they were last saved from here. */
  const saved = useRef<Record<number, string>>({});
  const savePart = () => {
    // Colleagues may be filling the next one already.
    if (target.sentAt) return;
    const filled = withAnswers(section, draft.read());
    const answers = JSON.stringify(filled.data);
    if (answers === (saved.current[selected] ?? JSON.stringify(section.data))) return;
    saved.current[selected] = answers;
    const submission = createPartialSubmission(document, filled, getFilledFor(filling));
    const { frequency, isRepeated } = target;
    const seen = openNotes(name).get('seen');
    dispatch(updatePartialCheckListData(submission, { seen, frequency, isRepeated }));
  };

  const move = (step: number) => () => {
    hideToast();
    if (!section) return;
    acceptShown(filling, keysOf(section));
    savePart();
    const next = Math.min(Math.max(selected + step, 0), sections.length - 1);
    setFresh(next !== selected);
    setSelected(next);
  };

  return (
    <View style={styles.form}>
      <FormSectionTitles filling={filling} selected={selected} />
      {section ? (
        <DynamicFormSection
          // Scrolls to the top when the section changes.
          key={selected}
          filling={filling}
          header={selected === 0 ? gate : undefined}
          questions={keysOf(section)}
          showError={showError}
        />
      ) : null}
      <FormNavigationButtons
        onPrevious={move(-1)}
        onNext={move(1)}
        onSubmit={onSubmit}
        moving={isFresh}
        submitting={isSubmitting}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  form: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
});
