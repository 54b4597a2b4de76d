import type { Screens } from '@/core/feature';
import { creationScreens } from './creation/screens';
import { extendScreens } from './extend/screens';
import type { RainModeRequest } from './records';
import { requestScreens } from './requests/screens';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    /** The selected reason and the callback for a new one. */
    REASONSELECTION: {
      selectedReason: string;
      selectedOtherReasonValue: string;
      setSelectedReason: (reason: string) => void;
      setSelectedOtherReasonValue: (text: string) => void;
    };
    /** "End" asks whether to end the request. Other values show its status. */
    RAINMODEREQUESTCONFIRMATION: {
      status?: 'Success' | 'Processing' | 'End';
      requestDetails: RainModeRequest;
      /** Called after the request was ended, before the sheet closes. */
      callBack?: () => void;
    };

    /** `callBack` is called after a decision or an ending, before the sheet closes. */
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
