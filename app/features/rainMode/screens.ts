import type { Screens } from '@/core/feature';
import { creationScreens } from './creation/screens';
import { extendScreens } from './extend/screens';
import type { RainModeRequest } from './records';
import { requestScreens } from './requests/screens';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    /** What was chosen so far, and how a new choice gets back. */
    REASONSELECTION: {
      selectedReason: string;
      selectedOtherReasonValue: string;
      setSelectedReason: (reason: string) => void;
      setSelectedOtherReasonValue: (text: string) => void;
    };
    /** "End" asks whether to end the request; the others tell how a new one stands. */
    RAINMODEREQUESTCONFIRMATION: {
      status?: 'Success' | 'Processing' | 'End';
      requestDetails: RainModeRequest;
      /** Runs when the request has been ended, before the sheet closes. */
      callBack?: () => void;
    };

    /** `callBack` runs when the request was decided or ended there, before the sheet closes. */
    VIEWREQUEST: {
      requestedData: Pick<RainModeRequest, 'rdmRequestId'>;
      callBack?: () => void;
      from?: string;
    };
    EXTENDRAINMODEREQUEST: { request: RainModeRequest };
    REQUESTINFO: { isActivate: boolean; requestDetails: RainModeRequest };
    ExtensionInfo: { requestDetails: RainModeRequest; isBackNavigation?: boolean };
  }
}

export const screens: Screens = { ...creationScreens, ...requestScreens, ...extendScreens };
