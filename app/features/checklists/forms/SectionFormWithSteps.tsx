import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { useErrorMessage } from '@/components/messages/useErrorMessage';
import { AppConstants } from '@/core/constants';
import { getText } from '@/core/texts';
import { showOKAlert } from '@/core/utils/alerts';
import { GATE } from '../document';
import { type Filling, useSubmission } from '../filling';
import { readAnswers } from '../merging';
import { CheckListValidOrNot } from '../rules';
import { validateSectionBaseQuestion } from '../validation';
import { ConditionalSelectOption } from './ConditionalSelectOption';
import { FormBody } from './FormBody';
import { SectionalChecklistBuilder } from './sections/SectionalChecklistBuilder';

const MESSAGE_MS = 5000;

/** People have chosen "Yes", or have answered a question in the sections before. */
const isGateOpen = ({ document, target, draft, name }: Filling) => {
  const { [GATE]: gate, ...answers } = readAnswers(name, draft.initial);
  if (target.sentAt) return gate.inputValue !== 'No';
  if (gate !== draft.initial[GATE]) return gate.inputValue === 'Yes';
  return (
    document.Header.CurrentStatus === AppConstants.CHECKLIST_STATUS.PARTIAL ||
    Object.entries(answers).some(([key, answer]) => answer !== draft.initial[key])
  );
};

/** The form of a checklist with sections, and the question that may skip them. */
export const SectionFormWithSteps = ({ filling }: { filling: Filling }) => {
  const { document, target, draft } = filling;
  const [submit, isSubmitting] = useSubmission(filling);
  const [gate] = document.ConditionalQuestions ?? [];
  const [isOpen, setOpen] = useState(() => !gate || isGateOpen(filling));
  const [showError, setShowError] = useState(false);
  const [message, showMessage] = useErrorMessage();

  useEffect(() => {
    if (!target.sentAt && CheckListValidOrNot(document.Header)) showOKAlert();
  }, [document.Header, target.sentAt]);

  const choose = (inputValue: string) => {
    draft.set(GATE, { ...draft.get(GATE), inputValue });
    setOpen(inputValue === 'Yes');
  };
  const choice = gate ? (
    <ConditionalSelectOption
      gate={gate}
      selectedValue={isOpen ? 'Yes' : 'No'}
      onOptionSelect={choose}
    />
  ) : undefined;

  const onSubmit = () => {
    if (isSubmitting) return;
    if (gate) choose(isOpen ? 'Yes' : 'No');
    submit((filled, isChanged) => {
      // With "No" nobody would see what a colleague has answered.
      if (!isOpen && isChanged) {
        setOpen(true);
        showMessage(getText('filledMeanwhile'), MESSAGE_MS);
        return false;
      }
      const isWhole = !isOpen || validateSectionBaseQuestion(filled);
      setShowError(!isWhole);
      if (!isWhole) showMessage(getText('failedToSubmitChecklist'), MESSAGE_MS);
      return isWhole;
    });
  };

  return (
    <FormBody filling={filling} message={message} isSubmitting={isSubmitting}>
      {isOpen ? (
        <SectionalChecklistBuilder
          filling={filling}
          gate={choice}
          showError={showError}
          onSubmit={onSubmit}
          isSubmitting={isSubmitting}
        />
      ) : (
        <>
          {choice}
          <View testID="pressableBtn" style={styles.submit}>
            <CButton
              isOfflineModeEnabled
              loading={isSubmitting}
              buttonText={getText('Submit')}
              onButtonClick={onSubmit}
            />
          </View>
        </>
      )}
    </FormBody>
  );
};

const styles = StyleSheet.create({ submit: { paddingHorizontal: 20 } });
