import { AppConfig, getCurrentBrand } from '@/core/config';
import { BRANDS, MODULES } from '@/core/constants';
import { userLogoutAction } from '@/core/sessionActions';
import { KEY_VALUE, StorageUtils } from '@/core/storage';
import { type AppState, getStore } from '@/core/store';
import { requestAction } from './request';

/** The authentication service serves several brands, and takes the first one where none is named. */
export const brandKey = () =>
  getCurrentBrand(BRANDS.BRONTAL) ? {} : { vyrBrandKey: AppConfig.brand.brand_name };

export const refreshTokenAction = (employeeId: string) => {
  const { signUpState } = getStore().getState() as AppState & {
    signUpState?: { loginUserData: { refresh_token?: string } };
  };
  return requestAction('REFRESH_TOKEN', {
    employeeId,
    moduleType: MODULES.AUTH,
    data: {
      employeeId,
      refreshToken: signUpState?.loginUserData.refresh_token,
      ...brandKey(),
    },
  });
};

/** Forgets who was signed in and shows the sign-in screens. */
export const endSession = ({ byItself }: { byItself: boolean }) => {
  StorageUtils.setDataWithKey(KEY_VALUE.LOGIN_USER_DATA, {});
  StorageUtils.setDataWithKey(KEY_VALUE.EMPLOYEE_DETAILS, null);
  StorageUtils.setDataWithKey(KEY_VALUE.LOGIN_USER_ID, '');
  getStore().dispatch(userLogoutAction(byItself));
};
