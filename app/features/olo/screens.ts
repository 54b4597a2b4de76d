import type { ConfirmParams } from '@/components/requests/useSubmit';
import type { Screens } from '@/core/feature';
import type { AppAction } from '@/core/store';
import { lazyViews } from '@/core/views';
import type { ChosenReason, RequestedChannel } from './oldStopForm/stopForm';
import type { OloRequest } from './records';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    // The steps of a stop request
    PreviousRequest: { type?: string; storeId?: string };
    NewRequest: { type?: string; storeId?: string; isEdit?: boolean };
    ReasonSelectionScreen: { chosen: ChosenReason; onChoose: (reason: ChosenReason) => void };
    DurationSelectionScreen: { chosen?: number; onChoose: (minutes: number) => void };
    /** `isPending` hides "Edit". */
    ReviewRequest: { channels: RequestedChannel[]; storeId?: string; isPending?: boolean };

    /** The request's id. */
    ExtendOlo: string;
    Resume: string;
    RequestDetails: { reqType: string; type?: string };
    OloRequestDetails: { reqId: string };
    RejectRequest: RejectParams;

    /** Which stores to list. */
    PendingRequestStoreSelection:
      | 'OLO_OFF_REQUEST'
      | 'INVENTORY_OFF_STORE'
      | 'INVENTORY_OFF_REQUEST';

    Filter: { type?: string };
    FilterCalendar: { type?: string };

    // Results
    ConfirmRequest: ConfirmParams;
    ExtendOloSuccess: ConfirmParams;
  }
}

/** A request's record, or the parts of it that are known. */
export interface RejectParams extends Partial<OloRequest> {
  requestID?: number;
  storeID?: string;
  type?: string;
  /** Creates the action that rejects a request for something else than channels. */
  getRejection?: (reason: string, form: string) => AppAction;
}

export const views = lazyViews(() => import('./views'));

/** Help requests are possible without signing in. */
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
