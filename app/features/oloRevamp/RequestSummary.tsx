import { AllReqSuccessDetails } from '@/components/sheets/AllReqSuccessDetails';
import { getText } from '@/core/texts';
import type { StopRequestReply } from './records';

interface Props {
  reply: StopRequestReply;
  testID: string;
  storeLabel: string;
}

/** A store's id with its address. */
export const getStoreWithAddress = (storeId?: string | null, storeAddress?: string | null) =>
  [storeId, storeAddress].filter(Boolean).join(': ') || 'NA';

/** The details of a stop request as the server has stored it. */
export const RequestSummary = ({ reply, testID, storeLabel }: Props) => (
  <AllReqSuccessDetails
    isFromOlo
    testID={testID}
    firstText={storeLabel}
    firstValue={getStoreWithAddress(reply.storeId, reply.storeAddress)}
    secondText={getText('channelsText')}
    secondValue={reply.channels}
    thirdText={getText('durationLabel')}
    thirdValue={reply.duration?.durationInMins}
  />
);
