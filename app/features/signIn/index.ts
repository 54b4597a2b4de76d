import type { Feature } from '@/core/feature';
import { KEY_VALUE, StorageUtils } from '@/core/storage';
import { isEmpty } from '@/core/utils';
import { getUniqueId } from '@/platform/device';
import {
  type LoginRecord,
  resetHelpCenterSessionData,
  saveLoginUserData,
  setSignUpRouteStatus,
  signUpSlice,
} from './state';
import { signInSaga } from './workflows';

interface Step {
  /** Which of the flows goes on: a sign-up, a forgotten password or a request for help. */
  screenName: string;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    Signup: Partial<Step> & { selectedDate?: string };
    Calender: Partial<Step>;
    OTPVerification: Step & { employeeID?: string; mobileNumber?: string };
    CreatePassword: Step & { employeeID?: string };
    Success: Step;
    SuccessChangePassword: Step;
  }
}

export const signIn: Feature = {
  slices: [signUpSlice],
  watchers: [signInSaga],
  signInScreens: {
    Login: { load: () => require('./Login').Login },
    Signup: { load: () => require('./SignUp').SignUp },
    Calender: { load: () => require('./Calender').Calender },
    OTPVerification: { load: () => require('./OTP').OTP },
    CreatePassword: { load: () => require('./CreatePassword').CreatePassword },
    Success: { load: () => require('./Success').Success },
  },
  screens: {
    SuccessChangePassword: { load: () => require('./Success').Success },
  },
  whenScrollSheetCloses: (isSignedIn) => (isSignedIn ? [] : [resetHelpCenterSessionData()]),
  atStart: async () => {
    const deviceId = await getUniqueId().catch(() => '');
    const saved = await StorageUtils.getDataWithKey<LoginRecord>(KEY_VALUE.LOGIN_USER_DATA);
    return [
      setSignUpRouteStatus({ deviceId }),
      ...(saved && !isEmpty(saved) ? [saveLoginUserData(saved)] : []),
    ];
  },
};
