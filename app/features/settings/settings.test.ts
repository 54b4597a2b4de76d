/*
 * Runs the settings' slice and saga in a real store, with the network call mocked and the sign-in
 * feature replaced by a short saga. Tests dispatch an action, let promises or fake time advance,
 * then read the state. They cover which server answers count as success, the cancelled check, and
 * the order and delay of ending a session.
 */
import { put, take } from 'redux-saga/effects';
import { LOGOUT_ACTION, LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import { getStore, provideStore } from '@/core/store';
import { signUpSlice } from '@/features/signIn/state';
import { apiClient } from '@/network/apiClient';
import { homeSlice } from '@/state/employee';
import { configureStore } from '@/state/store';
import { settings } from '.';
import {
  changePasswordAction,
  checkCurrentPassword,
  deleteAccount,
  resetValidatePassword,
  signOut,
} from './state';

// Jest hoists this above the imports, so the settings already load with the mocked client.
jest.mock('@/network/apiClient', () => ({ apiClient: jest.fn() }));
const server = jest.mocked(apiClient);

const password = { employeeId: '10010', password: 'VGF2aXJAMTIz' };
const refusal = { error: 'No', error_code: 1044, error_description: 'Not today' };
const GENERAL = 'Something went wrong! Please try after some time';

/** Replaces the sign-in feature: records the sign-out request and ends the session. */
const tellServer = jest.fn();
/**
 * Takes the two actions strictly in this order. A `LOGOUT_ACTION` that came before the request to
 * the server would be missed, and the success that resets the settings would not follow.
 */
const signIn = {
  slices: [signUpSlice, homeSlice],
  watchers: [
    function* serve(): Generator {
      tellServer(yield take('LOGOUT_API_ACTION'));
      yield take(LOGOUT_ACTION);
      yield put({ type: LOGOUT_ACTION_SUCCESS });
    },
  ],
};

/**
 * Lets pending promises finish without moving the clock, so longer delays stay pending.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);
const menu = () => getStore().getState().userSettingMenu;
const session = () => getStore().getState().signUpState.loginUserData;

// The fake clock is installed before the store, so the delays of its sagas obey the tests. A new
// store for each test keeps state from leaking over, and the login supplies the token that the
// later tests look for.
beforeEach(() => {
  jest.useFakeTimers();
  server.mockReset();
  tellServer.mockClear();
  provideStore(() => configureStore([signIn, settings]).store);
  getStore().dispatch({
    type: 'LOGIN_USER_SUCCESS',
    payload: { access_token: 'token' },
    userId: '10010',
  });
});

// No message in the third column means the password was accepted. An empty record confirms it,
// while false and an empty text don't.
test.each([
  ['true', true, undefined],
  ['an empty record', {}, undefined],
  ['false', false, 'The password you entered is not valid.'],
  ['nothing', '', 'The password you entered is not valid.'],
  ['a refusal', refusal, 'Not today'],
])('a current password answered by %s', async (_, answer, message) => {
  server.mockResolvedValue(answer);
  getStore().dispatch(checkCurrentPassword(password));
  // Checked before anything is awaited: the loader has to be on as soon as the action is
  // dispatched.
  expect(menu().isPasswordLoading).toBe(true);
  await settle();
  expect(menu()).toMatchObject({
    isCurrentPasswordValid: !message,
    isPasswordLoading: false,
    errorData: message ? { error_description: message } : {},
  });
});

test('a cancelled password check does not open the second step', async () => {
  let answer = (_: boolean) => {};
  server.mockReturnValue(
    new Promise((resolve) => {
      // The promise runs this function at once, so `answer` already resolves the request when it
      // is called after the reset.
      answer = resolve;
    }),
  );
  getStore().dispatch(checkCurrentPassword(password));
  getStore().dispatch(resetValidatePassword());
  answer(true);
  await settle();
  expect(menu()).toMatchObject({ isCurrentPasswordValid: false, isPasswordLoading: false });
});

// Stricter than the check of the current password: true and an empty record fail here, because
// success needs a message. A code without a description gets the general text.
test.each([
  ['a message', { message: 'Password changed' }, undefined],
  ['true', true, GENERAL],
  ['an empty record', {}, GENERAL],
  ['a code alone', { error_code: 1135 }, GENERAL],
  ['a refusal', refusal, 'Not today'],
])('a new password answered by %s', async (_, answer, message) => {
  server.mockResolvedValue(answer);
  getStore().dispatch(changePasswordAction(password));
  await settle();
  expect(menu().isChangePassword).toBe(!message);
  expect(menu().errorData.error_description).toBe(message);
});

test('a sign-out tells the server first and leaves nothing of the settings', async () => {
  server.mockResolvedValue({ message: 'Password changed' });
  getStore().dispatch(changePasswordAction(password));
  getStore().dispatch(signOut());
  // Together with the 200 ms below this brackets the delay: after 1900 ms the server has been told
  // but the session still exists, after 2100 ms it is gone.
  await jest.advanceTimersByTimeAsync(1900);
  expect(tellServer.mock.calls[0][0].requestParams).toMatchObject({
    url: '/auth/signout',
    data: { accessToken: 'token' },
  });
  expect(session()).toEqual({ access_token: 'token' });
  await jest.advanceTimersByTimeAsync(200);
  expect(session()).toEqual({});
  // The password change had succeeded before, so false here shows that the end of the session
  // reset the slice.
  expect(menu().isChangePassword).toBe(false);
});

test.each([
  ['ends the session when it is confirmed', { message: 'Deleted' }, {}],
  ['changes nothing without a word from the server', '', { access_token: 'token' }],
  ['changes nothing when it is refused', refusal, { access_token: 'token' }],
])('a deletion %s', async (_, answer, left) => {
  server.mockResolvedValue(answer);
  getStore().dispatch(deleteAccount({ employeeID: '10010' }));
  // As long as the whole wait in the sign-out test, so an unchanged session isn't merely one that
  // is about to end.
  await jest.advanceTimersByTimeAsync(2100);
  expect(session()).toEqual(left);
});
