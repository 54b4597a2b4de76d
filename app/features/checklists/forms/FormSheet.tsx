import { useEffect, useMemo } from 'react';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { navigateHome, useParams } from '@/core/navigation';
import { useAppState } from '@/state/hooks';
import { isFlat } from '../document';
import { useFilling } from '../filling';
import type { ChecklistDocument, FilledFor } from '../records';
import { ChecklistReport } from '../reports/filled/ChecklistReport';
import { getStartDate } from '../rules';
import type { FormParams } from '../screens';
import { getStoreIds } from '../state';
import { DirectQuestionForm } from './DirectQuestionForm';
import { SectionFormWithSteps } from './SectionFormWithSteps';

const Form = ({ document, target }: { document: ChecklistDocument; target: FilledFor }) => {
  const filling = useFilling(document, target);
  const Questions = isFlat(document) ? DirectQuestionForm : SectionFormWithSteps;
  return <Questions filling={filling} />;
};

/** Shows a filled checklist, or the form of the current one. */
const FormSheet = (props: Partial<FormParams> & { testID: string }) => {
  const { testID, isFromReport, storeId = '', ...rest } = props;
  const { date, frequency, isRepeated, sentAt, ...filled } = rest;
  const document = useAppState(({ ChecklistState }) => ChecklistState.checklistDetail);
  const isOver = !isFromReport && !document;
  const day = date ?? getStartDate(document?.Header.StartDate);
  const stores = useAppState(() => getStoreIds(storeId).join(','));
  const target = useMemo(
    () => ({ storeId: stores, date: day, frequency, isRepeated, sentAt }),
    [stores, day, frequency, isRepeated, sentAt],
  );
  useEffect(() => {
    if (isOver) navigateHome();
  }, [isOver]);
  return (
    <ScreenContainerHOC testID={testID} flexValue={0.15}>
      {isFromReport ? <ChecklistReport storeId={storeId} {...filled} /> : null}
      {!isFromReport && document ? <Form document={document} target={target} /> : null}
    </ScreenContainerHOC>
  );
};

/** A checklist without sections. */
export const DirectQuestion = () => (
  <FormSheet testID="onFireBtn" {...useParams('DirectQuestionForm')} />
);

/** A checklist with sections. */
export const SectionBasedCheckList = () => (
  <FormSheet testID="onCloseResetCheckList" {...useParams('SectionBasedForm')} />
);
