import { AllReqSuccessDetails } from '@/components/sheets/AllReqSuccessDetails';
import type { StopRequestReply } from './records';

interface Props {
  reply: StopRequestReply;
  testID: string;
  storeLabel: string;
}

/** The store as the request screens name it. */
export const getStoreWithAddress = (storeId?: string | null, storeAddress?: string | null) =>
  [storeId, storeAddress].filter(Boolean).join(': ') || 'NA';

/** What the server has taken down of a stop request. */
export const RequestSummary = ({ reply, testID, storeLabel }: Props) => (
  <AllReqSuccessDetails
    isFromOlo
    testID={testID}
    firstText={storeLabel}
    firstValue={getStoreWithAddress(reply.storeId, reply.storeAddress)}
    secondText="Channels"
    secondValue={reply.channels}
    thirdText="Duration"
    thirdValue={reply.duration?.durationInMins}
  />
);
