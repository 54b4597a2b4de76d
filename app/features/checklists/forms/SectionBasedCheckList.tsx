import { useParams } from '@/core/navigation';
import { FormSheet } from './FormSheet';
import { ChecklistReport } from './report/ChecklistReport';
import { SectionFormWithSteps } from './SectionFormWithSteps';

/** A checklist in sections: to be filled, or as it was. */
export const SectionBasedCheckList = () => {
  const { storeId = '', isFromReport, ...filled } = useParams('SectionBasedForm');
  return (
    <FormSheet
      storeId={storeId}
      report={isFromReport && <ChecklistReport storeId={storeId} {...filled} />}
    >
      {(document, store) => <SectionFormWithSteps listData={document} storeId={store} />}
    </FormSheet>
  );
};
