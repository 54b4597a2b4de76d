import type { Feature } from '@/core/feature';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import { KEY_VALUE, StorageUtils } from '@/core/storage';
import { getStore } from '@/core/store';
import { isEmpty } from '@/core/utils';
import { firstViews } from '@/core/views';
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
  /** The flow: sign-up, forgotten password or help request. */
  screenName: string;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    Signup: Partial<Step> & { selectedDate?: string };
    Calender: Partial<Step>;
    OTPVerification: Step & { employeeID?: string; mobileNumber?: string };
    CreatePassword: Step & { employeeID?: string };
    /** Signed-in people see a different screen for this route, with these texts. */
    Success: Partial<Step> & { ribbonText?: string; upperText?: string; lowerText?: string };
    SuccessChangePassword: Step;
  }
}

// Part of the main bundle, because the login is the first screen.
const views = firstViews<typeof import('./views')>(() => require('./views'));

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
  atRestore: async () => {
    const { LOGIN_USER_DATA, LOGIN_USER_ID } = KEY_VALUE;
    const [record, employeeId] = await Promise.all([
      StorageUtils.getDataWithKey<LoginRecord>(LOGIN_USER_DATA),
      StorageUtils.getDataWithKey<string>(LOGIN_USER_ID),
    ]);
    const { loginUserData, loggedInEmpId } = getStore().getState().signUpState;
    if (!isEmpty(loginUserData)) return [];
    // The record is the server's: its own id may have another form than the one typed, or be null.
    if (record && !isEmpty(record)) {
      return [saveLoginUserData({ ...record, employeeId: employeeId || record.employeeId })];
    }
    // The app was closed before the sign-out had finished.
    return loggedInEmpId ? [{ type: LOGOUT_ACTION_SUCCESS, byItself: true }] : [];
  },
  atStart: async () => [setSignUpRouteStatus({ deviceId: await getUniqueId().catch(() => '') })],
};
