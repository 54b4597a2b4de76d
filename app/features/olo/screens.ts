import type { ConfirmParams } from '@/components/requests/useSubmit';
import type { Screens } from '@/core/feature';
import type { AppAction } from '@/core/store';
import { lazyViews } from '@/core/views';
import type { OloRequest } from './records';
import type { ChosenReason, RequestedChannel } from './stopRequest/stopForm';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    // The sheets that make a stop request
    PreviousRequest: { type?: string; storeId?: string };
    NewRequest: { type?: string; storeId?: string; isEdit?: boolean };
    ReasonSelectionScreen: { chosen: ChosenReason; onChoose: (reason: ChosenReason) => void };
    DurationSelectionScreen: { chosen?: number; onChoose: (minutes: number) => void };
    /** Without "Edit" if `isPending`. */
    ReviewRequest: { channels: RequestedChannel[]; storeId?: string; isPending?: boolean };

    /** The id of the request. */
    ExtendOlo: string;
    Resume: string;
    RequestDetails: { reqType: string; type?: string };
    OloRequestDetails: { reqId: string };
    RejectRequest: RejectParams;

    /** Which stores to choose from. */
    PendingRequestStoreSelection:
      | 'OLO_OFF_REQUEST'
      | 'INVENTORY_OFF_STORE'
      | 'INVENTORY_OFF_REQUEST';

    Filter: { type?: string };
    FilterCalendar: { type?: string };

    // What tells how something went
    ConfirmRequest: ConfirmParams;
    ExtendOloSuccess: ConfirmParams;
  }
}

/** Either the record of the request itself, or what is known of it. */
export interface RejectParams extends Partial<OloRequest> {
  requestID?: number;
  storeID?: string;
  type?: string;
  /** Makes the write for a request of another kind than channels. */
  getRejection?: (reason: string, form: string) => AppAction;
}

export const views = lazyViews(() => import('./views'));

/** Help may be asked for before signing in. */
export const signInScreens: Screens = {
  SuccessSheet: { component: views.SuccessSheet, as: 'sheet' },
};

export const screens: Screens = {
  ...signInScreens,
  PreviousRequest: { component: views.PreviousRequest, as: 'sheet' },
  NewRequest: { component: views.NewRequest, as: 'sheet' },
  ReasonSelectionScreen: { component: views.ReasonSelectionScreen, as: 'sheet' },
  DurationSelectionScreen: { component: views.DurationSelectionScreen, as: 'sheet' },
  ReviewRequest: { component: views.ReviewRequest, as: 'sheet' },
  ExtendOlo: { component: views.ExtendOlo, as: 'sheet' },
  Resume: { component: views.ResumeScreens, as: 'sheet' },
  ConfirmRequest: { component: views.ConfirmRequest, as: 'sheet' },
  ExtendOloSuccess: { component: views.ExtendOloSucess, as: 'sheet' },
  Success: { component: views.SuccessScreen, as: 'sheet' },
  BackendOloTurnOff: { component: views.BackendOloTurnedOff, as: 'sheet' },
  ViewReports: { component: views.ViewReports, as: 'sheet' },
  Filter: { component: views.Filter, as: 'sheet' },
  FilterCalendar: { component: views.ReportCalender, as: 'sheet' },
  RejectRequest: { component: views.RejectRequest, as: 'sheet' },
  RequestDetails: { component: views.RequestDetails, as: 'sheet' },
  RequestDirectStore: { component: views.RequestDetails, as: 'sheet' },
  OloRequestDetails: { component: views.OloRequestDetails, as: 'sheet' },
  OfflineStores: { component: views.OfflineStores, as: 'sheet' },
  PendingRequestStoreSelection: { component: views.PendingRequestStoreSelection, as: 'sheet' },
  OLOHomewidget: { component: views.OLOHomewidget, as: 'sheet' },
  OLOInsights: { component: views.OLOInsights, as: 'sheet' },
};
