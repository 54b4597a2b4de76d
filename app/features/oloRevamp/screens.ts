import type { Screen, Screens } from '@/core/feature';
import type { RouteName } from '@/core/navigation';
import { lazyViews } from '@/core/views';
import type { Channel, LiveChannel, LiveStatus, StopRequestReply } from './records';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    /** The open tab starts anew when `openedAt` changes. */
    oloNewConsolidatedDetails: { from?: string; openedAt?: number };
    OLO_STORE_DETAILS: { storeData: { storeId: string; storeAddress?: string | null } };
    OloNewCreateStopRequest: { storeId?: string; from?: RouteName };
    oloModifyStopRequest: { requestId?: string; from?: RouteName };
    /** The name of the draft that receives the reason. */
    oloSelectReasonList: { form?: string };
    oloNewStopReqSuccess: {
      data: StopRequestReply;
      from?: RouteName;
      sourceScreen?: RouteName;
      /** Whether somebody still has to approve it. */
      isWaiting?: boolean;
    };
    oloNewViewRequestDetails: { viewRequestId: string; from?: RouteName };
    /** Resumes one channel of a store, or all channels of a request. */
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

export const views = lazyViews(() => import('./views'));

const consolidated: Screen = { component: views.ConsolidatedScreen, as: 'sheet' };

export const screens: Screens = {
  oloNewConsolidatedDetails: consolidated,
  OLO_CHANNELS_STATUS_LIST: consolidated,
  OLO_STORE_DETAILS: { component: views.OloStoreDetails, as: 'sheet' },
  oloStatusRefresh: { component: views.OloStatusRefreshed, as: 'sheet' },

  // The sheets that create, change, decide and end stop requests.
  OloNewCreateStopRequest: { component: views.OloCreateStopRequest, as: 'sheet' },
  oloModifyStopRequest: { component: views.OloModifyStopRequest, as: 'sheet' },
  oloSelectReasonList: { component: views.ReasonListScreen, as: 'sheet' },
  oloNewStopReqSuccess: { component: views.OloStopReqSuccess, as: 'sheet' },
  oloNewViewRequestDetails: { component: views.OloViewRequestDetails, as: 'sheet' },
  OLO_RESUME_CHANNEL_CONFIRMATION: { component: views.ResumeChannelConfiramtion, as: 'sheet' },
  OLO_ALL_RESUME_CONFIRMATION: { component: views.AllResumeConfirmationScreen, as: 'sheet' },
  OLO_NEW_REQUEST_ERROR: { component: views.OloNewRequestError, as: 'sheet' },
  OLO_REJECT_SCREEN: { component: views.RequestRejectedScreen, as: 'sheet' },
  OLO_REQUEST_APPROVED_SCREEN: { component: views.RequestApproved, as: 'sheet' },
};
