import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { useErrorMessage } from '@/components/messages/useErrorMessage';
import { AppConstants } from '@/core/constants';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { showOKAlert } from '@/core/utils/alerts';
import { fillIn, GATE } from '../document';
import { type Filling, useFilling, useSubmission } from '../filling';
import type { ChecklistDocument } from '../records';
import { CheckListValidOrNot } from '../rules';
import { SectionalChecklistBuilder } from '../sections/SectionalChecklistBuilder';
import { validateSectionBaseQuestion } from '../validation';
import { ConditionalSelectOption } from './ConditionalSelectOption';
import { FormBody } from './FormBody';

interface Props {
  listData: ChecklistDocument;
  storeId: string;
}

const MESSAGE_MS = 5000;

/** Whether anybody has answered something in the sections, who has opened them by that. */
const isBegun = ({ document, draft }: Filling) =>
  document.Header.CurrentStatus === AppConstants.CHECKLIST_STATUS.PARTIAL ||
  Object.entries(draft.read()).some(
    ([key, answer]) => key !== GATE && answer !== draft.initial[key],
  );

/** A checklist that is filled section by section, after a question that may leave them out. */
export const SectionFormWithSteps = ({ listData, storeId }: Props) => {
  const filling = useFilling(listData, storeId);
  const [submit, isSubmitting] = useSubmission(filling);
  const hasGate = !isEmpty(listData.ConditionalQuestions);
  const [isOpen, setOpen] = useState(() => !hasGate || isBegun(filling));
  const [showError, setShowError] = useState(false);
  const [message, showMessage] = useErrorMessage();

  useEffect(() => {
    if (CheckListValidOrNot(listData.Header)) showOKAlert();
  }, [listData.Header]);

  const onSubmit = () => {
    const { draft } = filling;
    if (hasGate) draft.set(GATE, { ...draft.get(GATE), inputValue: isOpen ? 'Yes' : 'No' });
    const isComplete = !isOpen || validateSectionBaseQuestion(fillIn(listData, draft.read()));
    setShowError(!isComplete);
    if (isComplete) submit();
    else showMessage(getText('failedToSubmitChecklist'), MESSAGE_MS);
  };

  return (
    <FormBody filling={filling} message={message} isSubmitting={isSubmitting}>
      {isOpen ? (
        <SectionalChecklistBuilder
          filling={filling}
          showError={showError}
          onSubmit={onSubmit}
          isSubmitting={isSubmitting}
        />
      ) : (
        <>
          <ConditionalSelectOption
            data={listData}
            selectedValue="No"
            onOptionSelect={(value) => setOpen(value === 'Yes')}
          />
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
