import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { EmptyCheckListView } from '@/components/lists/EmptyCheckListView';
import { backFromHere } from '@/core/navigation';
import { getText } from '@/core/texts';
import { showAlert } from '@/platform/alert';
import { keysOf } from '../document';
import { type Filling, fillShown, useSubmission } from '../filling';
import { renewForm } from '../merging';
import type { ChecklistDocument } from '../records';
import { checkListTimeCheck } from '../rules';
import { findMissingAnswer } from '../validation';
import { FormBody } from './FormBody';
import type { JumpControl } from './JumpList';
import { DynamicFormSection } from './sections/DynamicFormSection';

/** Nobody should look for missing answers after the deadline. */
const showLate = () =>
  showAlert(getText('error'), getText('notAllowChecklist'), [
    { text: 'OK', onPress: backFromHere() },
  ]);

/** The form of a checklist without sections. */
export const DirectQuestionForm = ({ filling }: { filling: Filling }) => {
  const { document, target } = filling;
  const [submit, isSubmitting] = useSubmission(filling);
  const [showError, setShowError] = useState(false);
  const list = useRef<JumpControl>(null);
  const questions = keysOf({ sectionName: '', data: document.ChecklistDetails.items });

  const onSubmit = () => {
    if (!target.sentAt && !checkListTimeCheck(document.Header)) return showLate();
    const check = (filled: ChecklistDocument) => {
      const missing = findMissingAnswer(filled);
      setShowError(missing >= 0);
      if (missing >= 0) list.current?.jump(missing);
      return missing < 0;
    };
    if (check(fillShown(filling, document))) submit(check);
    // A colleague may have answered the rest.
    else renewForm(document, target);
  };

  return (
    <FormBody filling={filling} isSubmitting={isSubmitting}>
      <DynamicFormSection
        ref={list}
        testID="isValidItems"
        filling={filling}
        questions={questions}
        showError={showError}
        ListEmptyComponent={<EmptyCheckListView message={getText('checklistEmpty')} />}
        ListFooterComponent={
          <View style={styles.foot}>
            <CButton
              testID="isSubmitData"
              isOfflineModeEnabled
              loading={isSubmitting}
              buttonText={getText('Submit')}
              onButtonClick={onSubmit}
            />
          </View>
        }
      />
    </FormBody>
  );
};

const styles = StyleSheet.create({ foot: { paddingTop: 10, paddingHorizontal: '5%' } });
