import { buildValues } from '@/platform/buildValues';

/** What a build fixes: the servers it talks to and the brand it serves. */
export const AppConfig = {
  api: {
    url_auth: buildValues.API_URL_AUTH,
    url_adapter: buildValues.API_URL_ADAPTER,
    url_announcement: buildValues.API_URL_ANNOUNCEMENT,
    url: buildValues.API_URL,
  },
  brand: { brand_name: buildValues.BRAND },
  other: {
    document_service: `${buildValues.API_URL_ANNOUNCEMENT}/document-service/v1`,
    csat_document_service: `${buildValues.API_URL_ANNOUNCEMENT}/csat-service/v1`,
    truck_tracker_service: buildValues.TRUCK_TRACKER_URL,
  },
} as const;

/** Whether the app was built for this brand. */
export const getCurrentBrand = (brand: string): boolean => AppConfig.brand.brand_name === brand;
