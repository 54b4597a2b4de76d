import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import type { ServerError } from '@/network/apiClient';
import { requestAction } from '@/network/request';
import { initially } from '@/state/initially';
import { defineSlice } from '@/state/slice';

interface UserSettingMenuState {
  /** The server knows the current password as the employee's: a new one may be set. */
  isCurrentPasswordValid: boolean;
  /** The password has been changed, and the employee is yet to sign in with it. */
  isChangePassword: boolean;
  isPasswordLoading: boolean;
  /** A new record for each refused password, so that the screen sees the same refusal twice. */
  errorData: ServerError;
  /** Carries a message once the account is gone. */
  deleteAccountSuccess: { message?: string };
  deleteLoader: boolean;
  deleteError: ServerError;
}

declare module '@/core/store' {
  interface AppState {
    userSettingMenu: UserSettingMenuState;
  }
}

const initial: UserSettingMenuState = {
  isCurrentPasswordValid: false,
  isChangePassword: false,
  isPasswordLoading: false,
  errorData: {},
  deleteAccountSuccess: {},
  deleteLoader: false,
  deleteError: {},
};

const asked = () => ({ isPasswordLoading: true });
const refused = (_: UserSettingMenuState, { payload }: { payload?: ServerError }) => ({
  isPasswordLoading: false,
  errorData: payload,
});

export const userSettingMenu = defineSlice<UserSettingMenuState>({
  name: 'userSettingMenu',
  initial,
  transient: ['isCurrentPasswordValid', 'isChangePassword', 'isPasswordLoading', 'errorData'],
  requests: [
    {
      type: 'DELETE_ACCOUNT',
      data: 'deleteAccountSuccess',
      loader: 'deleteLoader',
      error: 'deleteError',
      fresh: true,
    },
  ],
  on: {
    [LOGOUT_ACTION_SUCCESS]: () => initial,
    VALIDATE_CURRENT_PASSWORD: asked,
    VALIDATE_CURRENT_PASSWORD_SUCCESS: () => ({
      ...initially(initial, 'isPasswordLoading', 'errorData'),
      isCurrentPasswordValid: true,
    }),
    VALIDATE_CURRENT_PASSWORD_FAIL: refused,
    VALIDATE_CURRENT_PASSWORD_RESET: () =>
      initially(initial, 'isPasswordLoading', 'errorData', 'isCurrentPasswordValid'),
    CHANGE_PASSWORD: asked,
    CHANGE_PASSWORD_SUCCESS: () => ({
      ...initially(initial, 'isPasswordLoading', 'errorData'),
      isChangePassword: true,
    }),
    CHANGE_PASSWORD_FAIL: refused,
  },
});

interface Password {
  employeeId: string | null;
  /** As `encodePassword` gives it. */
  password: string;
}

export const checkCurrentPassword = (data: Password) =>
  requestAction('VALIDATE_CURRENT_PASSWORD', { data });
/** Back to the first step of a change of password; a check that still runs is given up. */
export const resetValidatePassword = () => ({ type: 'VALIDATE_CURRENT_PASSWORD_RESET' });
export const changePasswordAction = (data: Password) => requestAction('CHANGE_PASSWORD', { data });

export const deleteAccount = (data: { employeeID: string | null }) =>
  requestAction('DELETE_ACCOUNT', { data });

/** Tells the server that the employee leaves, then ends the session on the phone. */
export const signOut = () => ({ type: 'SIGN_OUT' });
