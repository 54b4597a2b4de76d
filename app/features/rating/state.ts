import type { AppAction } from '@/core/store';
import type { ServerError } from '@/network/apiClient';
import { requestAction } from '@/network/request';
import { callServer } from '@/network/restService';
import { defineSlice } from '@/state/slice';

/** Features that the operator has enabled. */
interface AppConfigDetails {
  RatingAndFeedback?: boolean;
  TruckTracker?: boolean;
  ChecklistGeofence?: boolean;
  RiderStats?: boolean;
  HelpDesk?: { ZephEnabled?: boolean; MSDEnabled?: boolean };
}

/** The employee's rating. If both fields are unset, they are asked for one. */
export interface AppRatingReports {
  rating?: number | null;
  isFeedbackSkipped?: boolean;
}

export interface RatingRecord {
  employeeCode: string | null;
  /** From 1 to 5; null for a skip. */
  rating: number | null;
  feedback: string;
  /** The server's answers spell it with a lower-case b. */
  isFeedBackSkipped: boolean;
}

interface AppRatingState {
  appConfigDetails: AppConfigDetails | null;
  appConfigError: ServerError;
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
  appConfigError: {},
  appRatingReports: null,
  isAppRatingSubmitLoading: false,
  ratingSuccessResponse: {},
};

/** A skip must not overwrite a rating, such as one from another phone. */
const sendRating = async (action: AppAction) => {
  const { employeeCode, isFeedBackSkipped } = action.requestParams.data as RatingRecord;
  if (isFeedBackSkipped) {
    const ask = fetchAppRatingSubmitStatus(`${employeeCode}`);
    if ((await callServer<AppRatingReports | null>(ask))?.rating) return null;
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
      error: 'appConfigError',
      empty: {},
      failed: 'keep',
    },
    {
      type: 'APP_RATING_STATUS',
      data: 'appRatingReports',
      loader: null,
      error: null,
      empty: {},
      // After a failure it is unknown whether there is a rating, so nobody is asked.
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
    // Remembers the rating, so that the employee isn't asked again.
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
