import { useParams } from '@/core/navigation';
import { DirectQuestionForm } from './DirectQuestionForm';
import { FormSheet } from './FormSheet';
import { ChecklistReport } from './report/ChecklistReport';

/** A checklist that is one list of questions: to be filled, or as it was. */
export const DirectQuestion = () => {
  const { storeId = '', isFromReport, ...filled } = useParams('DirectQuestionForm');
  return (
    <FormSheet
      storeId={storeId}
      report={isFromReport && <ChecklistReport storeId={storeId} {...filled} />}
    >
      {(document, store) => <DirectQuestionForm listData={document} storeId={store} />}
    </FormSheet>
  );
};
