/*
 * Maps route names to the sheets that open under them. Each key must equal the name used by
 * callers of navigate and by the sheet's own useParams, as with OLO_ALL_RESUME_CONFIRMATION, or
 * the route and its parameters no longer meet.
 */
import type { Screens } from '@/core/feature';

/** The sheets that make, change, decide and end stop requests. */
export const requestScreens: Screens = {
  OloNewCreateStopRequest: {
    // The require sits inside the function, so the sheet's module is looked up when load is called
    // and not when this table is imported.
    load: () => require('./OloCreateStopRequest').OloCreateStopRequest,
    as: 'sheet',
  },
  oloModifyStopRequest: {
    load: () => require('./OloModifyStopRequest').OloModifyStopRequest,
    as: 'sheet',
  },
  oloSelectReasonList: { load: () => require('./ReasonListScreen').ReasonListScreen, as: 'sheet' },
  oloNewStopReqSuccess: {
    load: () => require('./OloStopReqSuccess').OloStopReqSuccess,
    as: 'sheet',
  },
  oloNewViewRequestDetails: {
    load: () => require('./OloViewRequestDetails').OloViewRequestDetails,
    as: 'sheet',
  },
  OLO_RESUME_CHANNEL_CONFIRMATION: {
    load: () => require('./ResumeChannelConfiramtion').ResumeChannelConfiramtion,
    as: 'sheet',
  },
  OLO_ALL_RESUME_CONFIRMATION: {
    load: () => require('./AllResumeConfirmationScreen').AllResumeConfirmationScreen,
    as: 'sheet',
  },
  OLO_NEW_REQUEST_ERROR: {
    load: () => require('./OloNewRequestError').OloNewRequestError,
    as: 'sheet',
  },
  OLO_REJECT_SCREEN: {
    load: () => require('./RequestRejectedScreen').RequestRejectedScreen,
    as: 'sheet',
  },
  OLO_REQUEST_APPROVED_SCREEN: {
    load: () => require('./RequestApproved').RequestApproved,
    as: 'sheet',
  },
};
