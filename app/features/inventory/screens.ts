import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';
import { newRequestScreens } from './newRequest/screens';
import { reportScreens } from './reports/screens';
import type { ReportTab } from './rules';

/** For sheets that edit one entry, see `useRequestEntry`. */
interface EntryParams {
  form: string;
  id: string;
  /** Set if the request is not for the current store. */
  storeId?: string;
}

interface StoredRequestParams {
  requestID: number;
  /** The tab from which the request was opened. */
  selectedTab: ReportTab;
}

interface DetailsParams {
  id: number;
  /** The tab, or the request's status if it was opened elsewhere. */
  selectedTab: string;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    // The steps of a new request
    InventoryLanding: { type?: string };
    NewRequestInventory: { type?: string; storeId?: string };
    InventoryDurationSelection: EntryParams;
    InventoryReasonSelection: EntryParams;
    SelectTurnedOffProducts: EntryParams;
    InventoryReviewRequest: { form: string; storeId?: string };

    // Reports and requests
    InventoryViewReport: { type?: string };
    /** One tab of a store's report. */
    NewRequestForDM: { locationCode?: string; selectedTab?: ReportTab };
    /** `productId` is the item that is open at first. */
    InventoryViewMore: DetailsParams & { productId?: string };
    InventoryRequestDetails: DetailsParams;
    ResumeTurnedoffInventory: { requestID: number };
    ExtendTurnedoffInventory: { requestID: number };
    RetryRequest: StoredRequestParams;
    ReSubmitRequest: StoredRequestParams;
  }
}

/** Only the home's widgets. The other screens are in a separate file. */
export const views = lazyViews(() => import('./views'));

export const screens: Screens = {
  InventoryInsightsNew: { component: views.InventoryInsights, as: 'sheet' },
  ...newRequestScreens,
  ...reportScreens,
};
