import { OutcomeSheet } from '@/components/sheets/OutcomeSheet';
import { navigateHome, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { RequestFacts } from '../RequestFacts';
import { getRestrictionTypesAsString } from '../texts';
import { EndQuestion } from './EndQuestion';

/** Confirms a new request, or asks whether to end one. */
export const RequestConfirmation = () => {
  const { status, requestDetails = {}, callBack } = useParams('RAINMODEREQUESTCONFIRMATION');
  if (status === 'End') return <EndQuestion request={requestDetails} onEnded={callBack} />;

  const isActive = status === 'Success';
  const restrictions = getRestrictionTypesAsString(requestDetails.restrictions);
  return (
    <OutcomeSheet
      flexValue={0.6}
      picture={Images.taskmanager.completionSuccess}
      title={getText(isActive ? 'restrictionsActive' : 'reqSubmitted')}
      text={
        isActive
          ? `${restrictions} ${getText('restricted')}`
          : // Its line breaks suit only one width of screens.
            getText('rainModeRequestSubmitted').replace(/\n/g, ' ').trim()
      }
      onClose={navigateHome}
    >
      <RequestFacts request={requestDetails} />
    </OutcomeSheet>
  );
};
