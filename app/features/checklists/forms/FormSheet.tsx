import { type ComponentType, useEffect, useMemo } from 'react';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { navigateHome, useParams } from '@/core/navigation';
import { useAppState } from '@/state/hooks';
import type { ChecklistDocument, FilledFor } from '../records';
import { ChecklistReport } from '../reports/filled/ChecklistReport';
import { getStartDate } from '../rules';
import type { FormParams } from '../screens';
import { getStoreIds } from '../state';
import { DirectQuestionForm } from './DirectQuestionForm';
import { SectionFormWithSteps } from './SectionFormWithSteps';

interface Props extends Partial<FormParams> {
  testID: string;
  Form: ComponentType<{ listData: ChecklistDocument; filledFor: FilledFor }>;
}

/** Shows a filled checklist, or the form of the current one. */
const FormSheet = ({ testID, Form, isFromReport, storeId = '', ...rest }: Props) => {
  const { date, frequency, isRepeated, sentAt, ...filled } = rest;
  const document = useAppState(({ ChecklistState }) => ChecklistState.checklistDetail);
  const isOver = !isFromReport && !document;
  const day = date ?? getStartDate(document?.Header.StartDate);
  const stores = useAppState(() => getStoreIds(storeId).join(','));
  const filledFor = useMemo(
    () => ({ storeId: stores, date: day, frequency, isRepeated, sentAt }),
    [stores, day, frequency, isRepeated, sentAt],
  );
  useEffect(() => {
    if (isOver) navigateHome();
  }, [isOver]);
  return (
    <ScreenContainerHOC testID={testID} flexValue={0.15}>
      {isFromReport ? <ChecklistReport storeId={storeId} {...filled} /> : null}
      {!isFromReport && document ? <Form listData={document} filledFor={filledFor} /> : null}
    </ScreenContainerHOC>
  );
};

/** A checklist without sections. */
export const DirectQuestion = () => (
  <FormSheet testID="onFireBtn" {...useParams('DirectQuestionForm')} Form={DirectQuestionForm} />
);

/** A checklist with sections. */
export const SectionBasedCheckList = () => (
  <FormSheet
    testID="onCloseResetCheckList"
    {...useParams('SectionBasedForm')}
    Form={SectionFormWithSteps}
  />
);
