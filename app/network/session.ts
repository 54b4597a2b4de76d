import { AppConfig, getCurrentBrand } from '@/core/config';
import { BRANDS } from '@/core/constants';
import { userLogoutAction } from '@/core/sessionActions';
import { KEY_VALUE, StorageUtils } from '@/core/storage';
import { type AppState, getStore } from '@/core/store';
import { requestAction } from './request';

/** The authentication service serves several brands and assumes the first if none is named. */
export const brandKey = () =>
  getCurrentBrand(BRANDS.BRONTAL) ? {} : { vyrBrandKey: AppConfig.brand.brand_name };

export const refreshTokenAction = (employeeId: string) => {
  const { signUpState } = getStore().getState() as AppState & {
    signUpState?: { loginUserData: { refresh_token?: string } };
  };
  return requestAction('REFRESH_TOKEN', {
    fields: { employeeId },
    data: {
      employeeId,
      refreshToken: signUpState?.loginUserData.refresh_token,
      ...brandKey(),
    },
  });
};

/** A token renewal that ends during the sign-out must not sign the employee in again. */
let isLeaving = false;

/** Stores the login record for the next start. */
export const keepLogin = (record: object, employeeId?: string) => {
  if (isLeaving) return;
  StorageUtils.setData({
    [KEY_VALUE.LOGIN_USER_DATA]: record,
    [KEY_VALUE.LOGIN_USER_ID]: employeeId,
  });
};

/** After this a restart shows the sign-in, although the running app may still need its token. */
export const forgetLogin = () => {
  isLeaving = true;
  const { LOGIN_USER_DATA, EMPLOYEE_DETAILS, LOGIN_USER_ID } = KEY_VALUE;
  StorageUtils.remove(LOGIN_USER_DATA, EMPLOYEE_DETAILS, LOGIN_USER_ID);
};

/** Forgets who was signed in and shows the sign-in screens. */
export const endSession = ({ byItself }: { byItself: boolean }) => {
  // During a sign-out the server refuses what is still being requested.
  const isUnexpected = byItself && !isLeaving;
  forgetLogin();
  isLeaving = false;
  getStore().dispatch(userLogoutAction(isUnexpected));
};
