import { requestAction } from '@/network/request';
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
  /** A new record for each rating or skip that the server has taken. */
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

export const appRating = defineSlice<AppRatingState>({
  name: 'appRating',
  initial,
  transient: ['isAppRatingSubmitLoading', 'ratingSuccessResponse'],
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
  ],
  on: {
    APP_RATING_SUBMIT_DATA_LOADER: () => ({ isAppRatingSubmitLoading: true }),
    APP_RATING_SUBMIT_DATA_SUCCESS: (_, { payload, record }) => ({
      isAppRatingSubmitLoading: false,
      ratingSuccessResponse: payload,
      appRatingReports: { rating: record.rating, isFeedbackSkipped: record.isFeedBackSkipped },
    }),
    APP_RATING_SUBMIT_DATA_FAIL: () => ({ isAppRatingSubmitLoading: false }),
  },
});

export const fetchAppRatingEnableStatus = () => requestAction('APP_RATING_ENABLED');
export const fetchAppRatingSubmitStatus = (employeeCode: string) =>
  requestAction('APP_RATING_STATUS', { variables: { employeeCode } });
export const submitAppRatingDetails = (data: RatingRecord) =>
  requestAction('APP_RATING_SUBMIT_DATA', { data });
