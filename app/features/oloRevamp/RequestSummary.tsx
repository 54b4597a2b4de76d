import { AllReqSuccessDetails } from '@/components/sheets/AllReqSuccessDetails';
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
    secondText="Channels"
    secondValue={reply.channels}
    thirdText="Duration"
    thirdValue={reply.duration?.durationInMins}
  />
);
