import type { AppAction } from '@/core/store';
import { requestAction } from '@/network/request';
import { callServer } from '@/network/restService';
import { defineSlice } from '@/state/slice';

/** What the operator has switched on. */
interface AppConfigDetails {
  RatingAndFeedback?: boolean;
  TruckTracker?: boolean;
  ChecklistGeofence?: boolean;
  RiderStats?: boolean;
  HelpDesk?: { ZephEnabled?: boolean; MSDEnabled?: boolean };
}

/** What the employee has answered so far: nothing as long as both are unset. */
export interface AppRatingReports {
  rating?: number | null;
  isFeedbackSkipped?: boolean;
}

export interface RatingRecord {
  employeeCode: string | null;
  /** From 1 to 5; null for a skip. */
  rating: number | null;
  feedback: string;
  /** The server tells it back with a small b. */
  isFeedBackSkipped: boolean;
}

interface AppRatingState {
  appConfigDetails: AppConfigDetails | null;
  appRatingReports: AppRatingReports | null;
  isAppRatingSubmitLoading: boolean;
  /** The server's answer to the last rating or skip, with what was sent. */
  ratingSuccessResponse: object;
}

declare module '@/core/store' {
  interface AppState {
    appRating: AppRatingState;
  }
}

const initial: AppRatingState = {
  appConfigDetails: null,
  appRatingReports: null,
  isAppRatingSubmitLoading: false,
  ratingSuccessResponse: {},
};

/** A skip must not replace stars, such as those given on another phone meanwhile. */
const sendRating = async (action: AppAction) => {
  const { employeeCode, isFeedBackSkipped } = action.requestParams.data as RatingRecord;
  if (isFeedBackSkipped) {
    const held = await callServer(fetchAppRatingSubmitStatus(`${employeeCode}`));
    if ((held as AppRatingReports | null)?.rating) return null;
  }
  return callServer(action);
};

export const appRating = defineSlice<AppRatingState>({
  name: 'appRating',
  initial,
  forNextEmployee: ({ appConfigDetails }) => ({ ...initial, appConfigDetails }),
  requests: [
    {
      type: 'APP_RATING_ENABLED',
      data: 'appConfigDetails',
      loader: null,
      error: null,
      empty: {},
      failed: 'keep',
    },
    {
      type: 'APP_RATING_STATUS',
      data: 'appRatingReports',
      loader: null,
      error: null,
      empty: {},
      // Only somebody of whom the server knows no rating is asked for one.
      failed: 'keep',
    },
    {
      type: 'APP_RATING_SUBMIT_DATA',
      failure: 'FAIL',
      data: 'ratingSuccessResponse',
      loader: 'isAppRatingSubmitLoading',
      error: null,
      fresh: true,
      ask: sendRating,
      isTaken: (answer) => Boolean((answer as { success?: boolean } | null)?.success),
      pick: (answer, { requestParams }) => ({ ...answer, sent: requestParams.data }),
    },
  ],
  on: {
    // Whoever has answered is not asked again.
    APP_RATING_SUBMIT_DATA_SUCCESS: (_, { payload }) => ({
      isAppRatingSubmitLoading: false,
      ratingSuccessResponse: payload,
      appRatingReports: {
        rating: payload.sent.rating,
        isFeedbackSkipped: payload.sent.isFeedBackSkipped,
      },
    }),
  },
});

export const fetchAppRatingEnableStatus = () => requestAction('APP_RATING_ENABLED');
export const fetchAppRatingSubmitStatus = (employeeCode: string) =>
  requestAction('APP_RATING_STATUS', { variables: { employeeCode } });
export const submitAppRatingDetails = (data: RatingRecord) =>
  requestAction('APP_RATING_SUBMIT_DATA', { data });
