import type { Screen, Screens } from '@/core/feature';
import type { RouteName } from '@/core/navigation';
import type { Channel, LiveChannel, LiveStatus, StopRequestReply } from './records';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    oloNewConsolidatedDetails: { from?: string };
    OLO_STORE_DETAILS: { storeData: { storeId: string; storeAddress?: string } };
    OloNewCreateStopRequest: { from?: RouteName };
    oloModifyStopRequest: { requestId?: string; from?: RouteName };
    oloNewStopReqSuccess: { data: StopRequestReply; from?: RouteName; sourceScreen?: RouteName };
    oloNewViewRequestDetails: { viewRequestId: string; from?: RouteName };
    /** To resume one channel of a store, or all that a request holds. */
    OLO_RESUME_CHANNEL_CONFIRMATION: {
      channel?: LiveChannel;
      storeId?: string;
      status?: LiveStatus;
      requestId?: string;
    };
    OLO_ALL_RESUME_CONFIRMATION: { resumeResp: { resumedChannels?: Channel[] } };
    OLO_REQUEST_APPROVED_SCREEN: { data: StopRequestReply };
  }
}

const consolidated: Screen = {
  load: () => require('./consolidated/ConsolidatedScreen').ConsolidatedScreen,
  as: 'sheet',
};

export const screens: Screens = {
  oloNewConsolidatedDetails: consolidated,
  OLO_CHANNELS_STATUS_LIST: consolidated,
  OLO_STORE_DETAILS: {
    load: () => require('./consolidated/OloStoreDetails').OloStoreDetails,
    as: 'sheet',
  },
  oloStatusRefresh: {
    load: () => require('./consolidated/OloStatusRefreshed').OloStatusRefreshed,
    as: 'sheet',
  },

  // The sheets that make, change, decide and end stop requests.
  OloNewCreateStopRequest: {
    load: () => require('./stopRequest/OloCreateStopRequest').OloCreateStopRequest,
    as: 'sheet',
  },
  oloModifyStopRequest: {
    load: () => require('./stopRequest/OloModifyStopRequest').OloModifyStopRequest,
    as: 'sheet',
  },
  oloSelectReasonList: {
    load: () => require('./stopRequest/ReasonListScreen').ReasonListScreen,
    as: 'sheet',
  },
  oloNewStopReqSuccess: {
    load: () => require('./stopRequest/OloStopReqSuccess').OloStopReqSuccess,
    as: 'sheet',
  },
  oloNewViewRequestDetails: {
    load: () => require('./requests/OloViewRequestDetails').OloViewRequestDetails,
    as: 'sheet',
  },
  OLO_RESUME_CHANNEL_CONFIRMATION: {
    load: () => require('./requests/ResumeChannelConfiramtion').ResumeChannelConfiramtion,
    as: 'sheet',
  },
  OLO_ALL_RESUME_CONFIRMATION: {
    load: () => require('./requests/AllResumeConfirmationScreen').AllResumeConfirmationScreen,
    as: 'sheet',
  },
  OLO_NEW_REQUEST_ERROR: {
    load: () => require('./requests/OloNewRequestError').OloNewRequestError,
    as: 'sheet',
  },
  OLO_REJECT_SCREEN: {
    load: () => require('./requests/RequestRejectedScreen').RequestRejectedScreen,
    as: 'sheet',
  },
  OLO_REQUEST_APPROVED_SCREEN: {
    load: () => require('./requests/RequestApproved').RequestApproved,
    as: 'sheet',
  },
};
