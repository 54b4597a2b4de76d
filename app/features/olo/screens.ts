import type { ConfirmParams } from '@/components/requests/useSubmit';
import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';
import type { OloRequest } from './records';
import type { ChannelRow } from './state';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    // The sheets and screens that make a stop request
    PreviousRequest: { type?: string };
    NewRequest: { type?: string; isEdit?: boolean };
    ReasonSelectionScreen: { reasonObjectFromNavigation: ChannelRow; isForSubReason: boolean };
    DurationSelectionScreen: {
      /** The channel whose duration is chosen, or the request that is extended. */
      durationObj: ChannelRow | OloRequest;
      screenName: 'NewRequest' | 'ExtendCard';
      path?: string;
      /** Place of the extended channel in the request. */
      requestIndex?: number;
      setDuration?: (requestIndex: number, duration: number) => void;
    };
    /** Without "Edit" if `isPending`. */
    ReviewRequest: { isPending?: boolean };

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
