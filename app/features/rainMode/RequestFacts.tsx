import { AllReqSuccessDetails } from '@/components/sheets/AllReqSuccessDetails';
import { getText } from '@/core/texts';
import type { RainModeRequest } from './records';
import { getStoreText } from './texts';

interface Props {
  request: RainModeRequest;
  /** The store alone. */
  isShort?: boolean;
}

/** Which request a sheet is about that tells how it went, or asks before it goes on. */
export const RequestFacts = ({ request, isShort = false }: Props) => (
  <AllReqSuccessDetails
    firstText="Store ID"
    firstValue={getStoreText(request)}
    secondText={getText('durationLabel')}
    secondValue={`${request.duration?.durationInMins ?? 0} mins`}
    thirdText={getText('requestIdLabel')}
    thirdValue={request.rdmRequestId ?? ''}
    isShowBottomDetails={!isShort}
  />
);
