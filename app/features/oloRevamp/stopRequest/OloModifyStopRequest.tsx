import { useLayoutEffect, useMemo } from 'react';
import { useWrite } from '@/components/useWrite';
import { isIOS } from '@/core/constants/shared';
import { NAVIGATION, navigate, type RouteName, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { useAppState, useDispatch } from '@/state/hooks';
import { getOloReqDetails, resetModifyReqData } from '../state';
import { getChannelsToAdd } from './channelChoice';
import { StopRequestSheet } from './StopRequestSheet';
import { callNewOloModifyStopReqApi } from './stopRequest';

/** Adds channels to a request that holds some off, and sets a new time for all of them. */
export const OloModifyStopRequest = () => {
  const dispatch = useDispatch();
  const { requestId, from = NAVIGATION.OLO_NEW_CONSOLIDATED_DETAILS } = useParams<{
    requestId: string;
    from?: RouteName;
  }>();
  const olo = useAppState((state) => state.oloRevampState);
  const details = olo.oloReqDetailsResult;
  const entries = useMemo(() => getChannelsToAdd(details), [details]);

  // Before anything shows: the details of another request may still be there.
  useLayoutEffect(() => {
    dispatch(getOloReqDetails(requestId));
  }, [dispatch, requestId]);

  const send = useWrite(olo.modifyStopRequestResult, olo.modifyStopRequestError, (data) =>
    navigate(NAVIGATION.OLO_NEW_STOP_REQ_SUCCESS, {
      data,
      from: NAVIGATION.OLO_MODIFY_STOP_REQUEST,
      sourceScreen: from,
    }),
  );

  return (
    <StopRequestSheet
      title={getText('modifyReq')}
      flexValue={isIOS ? 0.5 : 0.7}
      entries={isEmpty(details) ? undefined : entries}
      isLoading={olo.oloReqDetailsLoader}
      error={olo.oloReqDetailsError}
      needsChannel={false}
      isSending={olo.modifyStopRequestLoader}
      onSubmit={(selection, choice) =>
        send(
          callNewOloModifyStopReqApi(
            olo.selectedOLOStore ?? '',
            selection,
            choice,
            entries,
            requestId,
          ),
        )
      }
      from={from}
      reset={resetModifyReqData}
    />
  );
};
