import { useLayoutEffect, useMemo } from 'react';
import { useWrite } from '@/components/useWrite';
import { isIOS } from '@/core/constants/shared';
import { NAVIGATION, navigate, type RouteName, useParams } from '@/core/navigation';
import { useAppState, useDispatch } from '@/state/hooks';
import { fetchOloLiveStatus, resetNewOloStopRequestData } from '../state';
import { getChannelsToStop } from './channelChoice';
import { StopRequestSheet } from './StopRequestSheet';
import { callNewOloCreateStopReqApi } from './stopRequest';

/** Asks to switch channels of the store off. */
export const OloCreateStopRequest = () => {
  const dispatch = useDispatch();
  const { from = NAVIGATION.HOME2 } = useParams<{ from?: RouteName }>();
  const olo = useAppState((state) => state.oloRevampState);
  const storeId = olo.selectedOLOStore ?? '';
  const { channelStatus } = olo.OloLiveStatusData;
  const entries = useMemo(() => channelStatus && getChannelsToStop(channelStatus), [channelStatus]);

  // Before anything shows: channels may have gone off since the last look.
  useLayoutEffect(() => {
    dispatch(fetchOloLiveStatus(storeId));
  }, [dispatch, storeId]);

  const send = useWrite(olo.createStopRequestResult, olo.createStopRequestError, (data) =>
    navigate(NAVIGATION.OLO_NEW_STOP_REQ_SUCCESS, { data, sourceScreen: from }),
  );

  return (
    <StopRequestSheet
      title="New Request"
      flexValue={isIOS ? 0.6 : 0.7}
      entries={entries}
      isLoading={olo.OloLiveStatusLoader}
      error={olo.OloLiveStatusError}
      needsChannel
      isSending={olo.createStopRequestLoader}
      onSubmit={(selection, choice) => send(callNewOloCreateStopReqApi(storeId, selection, choice))}
      from={from}
      reset={resetNewOloStopRequestData}
    />
  );
};
