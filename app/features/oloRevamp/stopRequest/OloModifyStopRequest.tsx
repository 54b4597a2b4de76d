import { useMemo } from 'react';
import { useWrite } from '@/components/useWrite';
import { isIOS } from '@/core/constants/shared';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { getOloReqDetails, resetModifyReqData } from '../state';
import { getChannelsToAdd } from './channelChoice';
import { StopRequestSheet } from './StopRequestSheet';
import { callNewOloModifyStopReqApi } from './stopRequest';

/** Adds channels to a request that holds some off, and sets a new time for all of them. */
export const OloModifyStopRequest = () => {
  const { requestId = '', from = NAVIGATION.OLO_NEW_CONSOLIDATED_DETAILS } =
    useParams('oloModifyStopRequest');
  const { selectedOLOStore } = useFields('oloRevampState', 'selectedOLOStore');
  const request = useRequest(
    'oloRevampState',
    'oloReqDetailsResult',
    () => getOloReqDetails(requestId),
    [requestId],
  );
  const details = request.data;
  const entries = useMemo(() => getChannelsToAdd(details), [details]);
  const [send, isSending] = useWrite();

  return (
    <StopRequestSheet
      title={getText('modifyReq')}
      flexValue={isIOS ? 0.5 : 0.7}
      entries={isEmpty(details) ? undefined : entries}
      isLoading={request.isLoading}
      error={request.error}
      needsChannel={false}
      isSending={isSending}
      onSubmit={(selection, choice) =>
        send(
          callNewOloModifyStopReqApi(selectedOLOStore ?? '', selection, choice, entries, requestId),
          (data) =>
            navigate(NAVIGATION.OLO_NEW_STOP_REQ_SUCCESS, {
              data,
              from: NAVIGATION.OLO_MODIFY_STOP_REQUEST,
              sourceScreen: from,
            }),
        )
      }
      from={from}
      reset={resetModifyReqData}
    />
  );
};
