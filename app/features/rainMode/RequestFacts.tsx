import { AllReqSuccessDetails } from '@/components/sheets/AllReqSuccessDetails';
import { getText } from '@/core/texts';
import type { RainModeRequest } from './records';
import { getAskedTime, getStoreText } from './texts';

interface Props {
  request: RainModeRequest;
  /** Shows only the store. */
  isShort?: boolean;
}

/** The details of a request on a result or confirmation sheet. */
export const RequestFacts = ({ request, isShort = false }: Props) => (
  <AllReqSuccessDetails
    firstText="Store ID"
    firstValue={getStoreText(request)}
    secondText={getText('durationLabel')}
    secondValue={[`${request.duration?.durationInMins ?? 0} mins`, getAskedTime(request)]
      .filter(Boolean)
      .join(' + ')}
    thirdText={getText('requestIdLabel')}
    thirdValue={request.rdmRequestId ?? ''}
    isShowBottomDetails={!isShort}
  />
);
