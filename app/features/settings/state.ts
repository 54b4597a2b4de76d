import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import type { ServerError } from '@/network/apiClient';
import { requestAction } from '@/network/request';
import { initially } from '@/state/initially';
import { defineSlice } from '@/state/slice';

interface UserSettingMenuState {
  /** The current password was confirmed, so a new one can be set. */
  isCurrentPasswordValid: boolean;
  /** The password was changed. The employee must sign in again. */
  isChangePassword: boolean;
  isPasswordLoading: boolean;
  /** A new object for each refusal, so that the screen notices a repeated one. */
  errorData: ServerError;
  /** Has a message after the account was deleted. */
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
/** Returns to the first step and cancels a running check. */
export const resetValidatePassword = () => ({ type: 'VALIDATE_CURRENT_PASSWORD_RESET' });
export const changePasswordAction = (data: Password) =>
  requestAction('CHANGE_PASSWORD', { data, takesText: true });

export const deleteAccount = (data: { employeeID: string | null }) =>
  requestAction('DELETE_ACCOUNT', { data });

/** Tells the server, then ends the session. */
export const signOut = () => ({ type: 'SIGN_OUT' });
