/*
 * Runs the feature's reducers and sagas together in a real store and replaces just the network
 * call and the secure storage. Each test sets what `apiClient` answers, dispatches an action as a
 * screen would, and checks the resulting `signUpState`. Every test gets a new store, and the
 * restart test builds a second one on the same storage.
 */
import { DEFAULT_ERROR_MESSAGE } from '@/core/constants/shared';
import { LOGIN_USER_SUCCESS } from '@/core/sessionActions';
import { getStore, provideStore } from '@/core/store';
import { apiClient } from '@/network/apiClient';
import { configureStore } from '@/state/store';
import { signIn } from '.';
import {
  loginUserAction,
  reSendOTPAction,
  setDeviceTokenAction,
  setEmpMobilIds,
  setUpdatePassword,
  signUpUser,
  triggerOTP,
  userCreation,
  verifyEmployeeID,
  verifyOTP,
} from './state';

jest.mock('@/network/apiClient', () => ({ apiClient: jest.fn() }));
jest.mock('@/platform/secureStore', () => jest.requireActual('@/platform/secureStore.memory'));

const employeeId = '10080';
const birth = { employeeId, dateOfBirth: '1990-05-12' };
const phone = { deviceId: 'phone', deviceOS: 'ios', deviceToken: 'push' };
const account = { employeeId, password: 'VGF2aXJAMTIz', ...phone };
const oneTime = { employeeId, OTP: '123456' };
/**
 * The number decides the outcome in some steps, so the tests vary it and keep the texts fixed.
 */
const refusal = (error_code: number) => ({
  error: 'No',
  error_code,
  error_description: 'Not today',
});

/**
 * Reads the state anew at each call; a value kept from before a dispatch would be the old one.
 */
const session = () => getStore().getState().signUpState;
/**
 * The timeout fires after the pending promises have settled, so the saga has put its result by
 * then. Under fake timers it would wait forever, which is why the test that uses them dispatches
 * directly.
 */
const ask = async (action: { type: string }) => {
  getStore().dispatch(action);
  await new Promise((resolve) => setTimeout(resolve));
};

afterEach(() => jest.useRealTimers());
// The store must be provided before the wait, because restoring the feature reads it through
// `getStore`.
beforeEach(async () => {
  const { store, restored } = configureStore([signIn]);
  provideStore(() => store);
  await restored;
});

// These answers all arrive without an exception, so the step alone decides. `{ done: 1 }` fails
// because creating a user expects nothing back, while `true` counts as nothing and confirms the
// code. The refused sign-up loses its own text and gets the default message; the refused login
// keeps its text.
test.each([
  ['a new employee', userCreation(birth), '', { isDispatchTriggerOTP: true, employeeId }],
  ['an odd answer', userCreation(birth), { done: 1 }, { errorData: DEFAULT_ERROR_MESSAGE }],
  ['an OTP', triggerOTP({ employeeId }), { mobileNo: 98765 }, { mobileNumber: '98765' }],
  ['no OTP', triggerOTP({ employeeId }), {}, { errorData: DEFAULT_ERROR_MESSAGE }],
  ['a right OTP', verifyOTP(oneTime), null, { isOTPVerify: true }],
  ['a truth value', verifyOTP(oneTime), true, { isOTPVerify: true }],
  ['words about an OTP', verifyOTP(oneTime), 'Invalid OTP', { isOTPVerify: false }],
  ['a refused sign-up', signUpUser(account), refusal(1044), { errorData: DEFAULT_ERROR_MESSAGE }],
  ['a code alone', signUpUser(account), { error_code: 1135 }, { signUpForgotData: {} }],
  ['a new password', setUpdatePassword(account), { error_code: 1135 }, { signUpForgotData: {} }],
  ['words', setUpdatePassword(account), 'Done', { signUpForgotData: 'Done' }],
  ['a refused login', loginUserAction(account), refusal(1135), { errorData: refusal(1135) }],
])('an answer with %s', async (_, action, answer, expected) => {
  jest.mocked(apiClient).mockResolvedValue(answer);
  await ask(action);
  expect(session()).toMatchObject(expected);
});

// Here the request throws. Code 1015 still counts as success, since the employee exists and can go
// on to the OTP. Code 1016 keeps its text, because a sign-up hides texts only in answers that
// didn't throw.
test.each([
  ['present already', userCreation(birth), refusal(1015), { isDispatchTriggerOTP: true }],
  ['signed up already', signUpUser(account), refusal(1016), { errorData: refusal(1016) }],
  ['unknown', verifyEmployeeID(birth), refusal(1201), { errorData: refusal(1201) }],
  ['not reached', reSendOTPAction({ employeeId }), {}, { reSendOTPLoad: false }],
])('a failure for an employee who is %s', async (_, action, failure, expected) => {
  jest.mocked(apiClient).mockRejectedValue(failure);
  await ask(action);
  expect(session()).toMatchObject(expected);
});

test("the next employee does not see the last one's help request", async () => {
  // Skips the saga and the network: what matters here is just which `userId` signs in.
  const logIn = (userId: string) => ({ type: LOGIN_USER_SUCCESS, payload: {}, userId });
  const form = { employeeId, mobileNumber: '98765' };
  await ask(logIn(employeeId));
  await ask(setEmpMobilIds(form));
  await ask(logIn(employeeId));
  expect(session().formData).toEqual(form);
  await ask(logIn('10010'));
  expect(session().formData).toEqual({});
});

test('a repeated failure or result is a new object, so that screens notice it', async () => {
  jest.mocked(apiClient).mockRejectedValue(refusal(1204));
  await ask(loginUserAction(account));
  const first = session().errorData;
  await ask(loginUserAction(account));
  expect(session().errorData).toEqual(first);
  // Equal content is not enough: an effect that depends on `errorData` runs again only for a new
  // reference.
  expect(session().errorData).not.toBe(first);

  jest.mocked(apiClient).mockResolvedValue(null);
  await ask(verifyOTP({ employeeId, OTP: '123456' }));
  // Dispatched without `ask`, so the check below sees the state before the second answer arrives.
  getStore().dispatch(verifyOTP({ employeeId, OTP: '123456' }));
  expect(session().isOTPVerify).toBe(false);
});

test("a failure stays on the screen when the phone's address for push messages comes late", async () => {
  jest.mocked(apiClient).mockRejectedValue(refusal(1204));
  await ask(loginUserAction(account));
  const { errorData } = session();
  await ask(setDeviceTokenAction('late'));
  expect(session()).toMatchObject({ errorData, deviceToken: 'late' });
});

test.each([
  ['the phone learns it in time', 'late'],
  ['the phone never learns it', ''],
])('a login waits for the address for push messages: %s', async (_, token) => {
  jest.useFakeTimers();
  // Calls made so far, such as the check of the phone at the start, would break the expectation
  // that nothing was sent.
  jest.mocked(apiClient).mockClear().mockResolvedValue({});
  // Empties any stored address first; with one present the login would not wait at all.
  getStore().dispatch(setDeviceTokenAction(''));
  getStore().dispatch(loginUserAction({ ...account, deviceToken: '' }));
  // The wait lasts 3000 ms. At 2900 nothing may have been sent; then either the address arrives or
  // the remaining 100 ms run out and the login goes out with ''.
  await jest.advanceTimersByTimeAsync(2900);
  expect(apiClient).not.toHaveBeenCalled();
  if (token) getStore().dispatch(setDeviceTokenAction(token));
  else await jest.advanceTimersByTimeAsync(100);
  const [[{ data }]] = jest.mocked(apiClient).mock.calls;
  expect(data).toEqual({ ...account, deviceToken: token });
});

// The server may send no id, a number or another form of it; the typed '10080' must win each time.
test.each([null, 10080, 'E-80'])(
  'whoever signed in is still known after a restart, whatever the server calls them: %j',
  async (id) => {
    jest.mocked(apiClient).mockResolvedValue({ access_token: 'a', employeeId: id });
    await ask(loginUserAction(account));
    // A second store stands for the restart: its memory is empty, so the session can come only
    // from storage.
    const { store, restored } = configureStore([signIn]);
    provideStore(() => store);
    await restored;
    // Gives the saga time to turn the restored record into a login.
    await new Promise((resolve) => setTimeout(resolve));
    expect(session()).toMatchObject({
      loggedInEmpId: employeeId,
      loginUserData: { access_token: 'a' },
    });
  },
);
