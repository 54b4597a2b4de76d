import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';
import { newRequestScreens } from './newRequest/screens';
import type { ReportTab } from './report';
import { reportScreens } from './reports/screens';

/** Sheets that choose something for one entry of a request: see `useRequestEntry`. */
interface EntryParams {
  form: string;
  id: string;
  /** Where the request is not about the current store. */
  storeId?: string;
}

interface StoredRequestParams {
  requestID: number;
  /** The tab that the request was opened from. */
  selectedTab: ReportTab;
  fromScreen?: string;
}

interface DetailsParams {
  id: number;
  selectedTab: string;
  /** The item that somebody asked about: it comes first. */
  productId?: string;
  userType?: string;
  newRequestForDM?: boolean;
  retryFlag?: boolean;
  fromScreen?: string;
  type?: string;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    // The sheets that make a request
    InventoryLanding: { type?: string };
    NewRequestInventory: { type?: string };
    InventoryDurationSelection: EntryParams;
    InventoryReasonSelection: EntryParams;
    SelectTurnedOffProducts: EntryParams;
    InventoryReviewRequest: { form: string };

    // What becomes of a request
    InventoryViewReport: { type?: string };
    InventoryFilter: { newRequestForDM?: boolean };
    InventoryCalendar: { selectedTab: ReportTab };
    InventoryViewMore: DetailsParams;
    InventoryRequestDetails: DetailsParams;
    ResumeTurnedoffInventory: { requestID: number; userType?: string };
    ExtendTurnedoffInventory: { requestID: number };
    RetryRequest: StoredRequestParams;
    ReSubmitRequest: StoredRequestParams;
  }
}

/** Of the home; the flows fetch their own. */
export const views = lazyViews(() => import('./views'));

export const screens: Screens = {
  InventoryInsightsNew: { component: views.InventoryInsights, as: 'sheet' },
  ...newRequestScreens,
  ...reportScreens,
};
