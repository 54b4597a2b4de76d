import { useMemo } from 'react';
import { useFormStore } from '@/components/stores/useFormStore';
import { useWrite } from '@/components/useWrite';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useAccess } from '@/state/employee';
import { useRequest } from '@/state/useRequest';
import { fetchOloLiveStatus, getOloStore } from '../state';
import { getChannelsToStop } from './channelChoice';
import { StopRequestSheet } from './StopRequestSheet';
import { callNewOloCreateStopReqApi, needsApproval } from './stopRequest';

/** Requests to switch off channels of a store. */
export const OloCreateStopRequest = () => {
  const { from = NAVIGATION.HOME2, ...params } = useParams('OloNewCreateStopRequest');
  const storeId = useFormStore(params.storeId, getOloStore);
  // Loaded again, because channels may have been switched off since.
  const live = useRequest(
    'oloRevampState',
    'OloLiveStatusData',
    () => fetchOloLiveStatus(storeId),
    [storeId],
  );
  const { channelStatus } = live.data;
  const channels = useMemo(() => getChannelsToStop(channelStatus), [channelStatus]);
  const access = useAccess('accessLevel');
  const [send] = useWrite();

  return (
    <StopRequestSheet
      title={getText('newRequest')}
      storeId={storeId}
      flexValue={0.7}
      request={live}
      channels={channels}
      needsChannel
      form={`channels off ${storeId}`}
      onSubmit={(selection, choice, form) => {
        const result = { sourceScreen: from, isWaiting: needsApproval('stop_olo', choice, access) };
        send(
          callNewOloCreateStopReqApi(storeId, selection, choice, form),
          (data) => navigate(NAVIGATION.OLO_NEW_STOP_REQ_SUCCESS, { data, ...result }),
          undefined,
          getText('reqSubmitted'),
        );
      }}
      from={from}
    />
  );
};
