import type { ConfirmParams } from '@/components/requests/useSubmit';
import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';
import type { OloRequest } from './records';
import type { ChosenReason, RequestedChannel } from './stopRequest/stopForm';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    // The sheets that make a stop request
    PreviousRequest: { type?: string };
    NewRequest: { type?: string; isEdit?: boolean };
    ReasonSelectionScreen: { chosen: ChosenReason; onChoose: (reason: ChosenReason) => void };
    DurationSelectionScreen: { chosen?: number; onChoose: (minutes: number) => void };
    /** Without "Edit" if `isPending`. */
    ReviewRequest: { channels: RequestedChannel[]; isPending?: boolean };

    /** The id of the request. */
    ExtendOlo: string;
    Resume: string;
    RequestDetails: { reqType: string; type?: string };
    OloRequestDetails: { reqType: string; type?: string };
    RejectRequest: RejectParams;

    /** `screen`: title of the tab that opens first. */
    ViewReports: { screen?: string };

    // What tells how something went
    ConfirmRequest: ConfirmParams;
    SuccessSheet: { screenName?: string };
  }
}

/** Either the record of the request itself, or what is known of it. */
export interface RejectParams extends Partial<OloRequest> {
  requestID?: number;
  storeID?: string;
  type?: string;
  fromScreen?: string;
}

export const views = lazyViews(() => import('./views'));

export const screens: Screens = {};
