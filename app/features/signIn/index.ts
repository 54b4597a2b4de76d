import type { Feature } from '@/core/feature';
import { KEY_VALUE, StorageUtils } from '@/core/storage';
import { isEmpty } from '@/core/utils';
import { lazyViews } from '@/core/views';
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

// Not fetched later: the login is the first that anybody sees.
const views = lazyViews<typeof import('./views')>(() => require('./views'));

export const signIn: Feature = {
  slices: [signUpSlice],
  watchers: [signInSaga],
  signInScreens: {
    Login: { component: views.Login },
    Signup: { component: views.SignUp },
    Calender: { component: views.Calender },
    OTPVerification: { component: views.OTP },
    CreatePassword: { component: views.CreatePassword },
    Success: { component: views.Success },
  },
  screens: {
    SuccessChangePassword: { component: views.Success },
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
