import Constants from 'expo-constants';

export interface BuildValues {
  API_URL_AUTH: string;
  API_URL_ADAPTER: string;
  API_URL_ANNOUNCEMENT: string;
  API_URL: string;
  BRAND: string;
  TRUCK_TRACKER_URL: string;
  /** The address that people without a role or store can write to. */
  HOD_EMAIL_ID: string;
}

export const buildValues = Constants.expoConfig?.extra?.buildValues as BuildValues;
