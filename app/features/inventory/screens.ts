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
}

interface DetailsParams {
  id: number;
  /** Likewise; from elsewhere how the request stood there. */
  selectedTab: string;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    // The sheets that make a request
    InventoryLanding: { type?: string };
    NewRequestInventory: { type?: string; storeId?: string };
    InventoryDurationSelection: EntryParams;
    InventoryReasonSelection: EntryParams;
    SelectTurnedOffProducts: EntryParams;
    InventoryReviewRequest: { form: string; storeId?: string };

    // What becomes of a request
    InventoryViewReport: { type?: string };
    /** The report on one tab of a store. */
    NewRequestForDM: { locationCode?: string; selectedTab?: ReportTab };
    /** With the item that somebody asked about: it is unfolded. */
    InventoryViewMore: DetailsParams & { productId?: string };
    InventoryRequestDetails: DetailsParams;
    ResumeTurnedoffInventory: { requestID: number };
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
