import { type ReactElement, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hideToast } from '@/components/messages/toast';
import { useDispatch } from '@/state/hooks';
import { createPartialSubmission, keysOf, withAnswers } from '../../document';
import { acceptShown, type Filling } from '../../filling';
import { updatePartialCheckListData } from '../../state';
import { DynamicFormSection } from './DynamicFormSection';
import { FormNavigationButtons } from './FormNavigationButtons';
import { FormSectionTitles } from './FormSectionTitles';

interface Props {
  filling: Filling;
  /** The question that has opened the sections. */
  gate?: ReactElement;
  /** The whole checklist has been checked, and something is missing. */
  showError: boolean;
  onSubmit: () => void;
  isSubmitting: boolean;
}

/** A section has to be seen before it can be left: the second tap of two quick ones is not for it. */
const LOOK_MS = 400;

/** A checklist section by section; each one goes to the server when people move on from it. */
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
  const { sections = [] } = document.ChecklistDetails;
  const section = sections[selected];

  const savePart = () => {
    const filled = withAnswers(section, draft.read());
    if (JSON.stringify(filled.data) === JSON.stringify(section.data)) return;
    dispatch(updatePartialCheckListData(createPartialSubmission(document, filled, target), name));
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
          header={selected === 0 ? gate : undefined}
          questions={keysOf(section)}
          showError={showError}
        />
      ) : null}
      <FormNavigationButtons
        onPrevious={move(-1)}
        onNext={move(1)}
        onSubmit={submit}
        moving={isFresh}
        submitting={isSubmitting}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  form: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
});
