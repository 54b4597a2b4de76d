import { useMemo } from 'react';
import { useWrite } from '@/components/useWrite';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useAccess } from '@/state/employee';
import { useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { getOloReqDetails } from '../state';
import { getChannelsToAdd } from './channelChoice';
import { StopRequestSheet } from './StopRequestSheet';
import { callNewOloModifyStopReqApi, needsApproval } from './stopRequest';

/** Adds channels to an active request, and sets a new duration for all of them. */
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
  const channels = useMemo(() => getChannelsToAdd(request.data), [request.data]);
  const storeId = request.data.storeId ?? selectedOLOStore ?? '';
  const access = useAccess('accessLevel');
  const [send] = useWrite();

  return (
    <StopRequestSheet
      title={getText('modifyReq')}
      storeId={storeId}
      flexValue={0.7}
      request={request}
      channels={channels}
      needsChannel={false}
      form={`change of channels ${requestId}`}
      onSubmit={(selection, choice, form) => {
        const result = {
          from: NAVIGATION.OLO_MODIFY_STOP_REQUEST,
          sourceScreen: from,
          isWaiting: needsApproval('extend_olo', choice, access),
        };
        send(
          callNewOloModifyStopReqApi(storeId, selection, choice, channels, requestId, form),
          (data) => navigate(NAVIGATION.OLO_NEW_STOP_REQ_SUCCESS, { data, ...result }),
          undefined,
          getText('reqModified'),
        );
      }}
      from={from}
    />
  );
};
