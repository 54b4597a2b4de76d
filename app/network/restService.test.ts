/*
 * Checks `restService.ts` against a mocked `apiClient` and a store whose `dispatch` only records
 * actions. No token renewal therefore ends by itself: a test lets a request fail, waits until it
 * is parked, and plays the renewal's end by calling `handleTokenRefresh`. The module's own state
 * (waiting requests, the running renewal, the last renewed token) lives on between tests, so a
 * test that starts a renewal should also end it.
 */
import { LOGOUT_ACTION } from '@/core/sessionActions';
import { type AppStore, provideStore } from '@/core/store';
import { apiClient } from './apiClient';
import {
  abandonRequests,
  callServer,
  duringSession,
  handleTokenRefresh,
  invokeRESTApi,
  isSessionOver,
} from './restService';

jest.mock('./apiClient', () => ({ ...jest.requireActual('./apiClient'), apiClient: jest.fn() }));

const EXPIRED = { error: 'Access token is either expired or incorrect', error_code: 1154 };
const dispatch = jest.fn();
/**
 * Counts up so that each test starts with a token that differs from the last renewed one. With a
 * repeated token, an outage within ten minutes of its renewal would ask for no new one.
 */
let tokens = 0;
let token = '';

beforeEach(() => {
  token = `old ${tokens++}`;
  dispatch.mockReset();
  jest.mocked(apiClient).mockReset();
  provideStore(
    () =>
      ({
        dispatch,
        // Built anew on each call, so assigning `token` within a test acts on later reads.
        getState: () => ({
          signUpState: { loggedInEmpId: '10010', loginUserData: { access_token: token } },
        }),
      }) as unknown as AppStore,
  );
});

const ask = (url = '/a') => ({ type: 'ASK', requestParams: { url } });
const types = () => dispatch.mock.calls.map(([{ type }]) => type);
/**
 * A timer fires after the pending promise callbacks, so by then a rejected request has reached the
 * waiting list.
 */
const wait = () => new Promise((resolve) => setTimeout(resolve));

test.each([
  ['Authentication', 'http://auth.test'],
  ['Announcement', 'http://gateway.test'],
  ['Notification', 'http://gateway.test'],
  [undefined, 'http://adapter.test'],
])('requests of module %s go to %s', async (moduleType, server) => {
  jest.mocked(apiClient).mockResolvedValue('yes');
  expect(await invokeRESTApi({ ...ask(), moduleType })).toBe('yes');
  expect(apiClient).toHaveBeenCalledWith({ url: '/a' }, server);
});

test('requests that wait for a new token share one refresh and go out once more, in order', async () => {
  jest.mocked(apiClient).mockRejectedValueOnce(EXPIRED).mockRejectedValueOnce(EXPIRED);
  const answers = Promise.all([invokeRESTApi(ask('/a')), invokeRESTApi(ask('/b'))]);
  await wait();
  expect(dispatch.mock.calls.map(([{ type }]) => type)).toEqual(['REFRESH_TOKEN']);
  // Set before `handleTokenRefresh`, which notes the current token as the renewed one.
  token = 'new';
  jest.mocked(apiClient).mockImplementation(async ({ url }) => url);
  handleTokenRefresh();
  expect(await answers).toEqual(['/a', '/b']);
});

test('a request fails if its repetition fails or if the token cannot be renewed', async () => {
  jest.mocked(apiClient).mockRejectedValue(EXPIRED);
  const first = invokeRESTApi(ask());
  await wait();
  // The repetition carries `isRetry`, so its second `EXPIRED` is thrown instead of waiting for
  // another renewal.
  handleTokenRefresh();
  await expect(first).rejects.toEqual(EXPIRED);

  const second = invokeRESTApi(ask());
  await wait();
  handleTokenRefresh({ error: 'Down' });
  await expect(second).rejects.toEqual({ error: 'Down' });
});

test('when a session ends, its requests are aborted', async () => {
  jest.mocked(apiClient).mockRejectedValueOnce(EXPIRED);
  const parked = invokeRESTApi(ask());
  await wait();
  let answer = (_: unknown) => {};
  jest.mocked(apiClient).mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const underWay = invokeRESTApi(ask());
  const readsPhotos = duringSession(wait());
  abandonRequests();
  // Comes too late: `duringSession` has already rejected, and a settled promise ignores further
  // results.
  answer('late');
  for (const request of [parked, underWay, readsPhotos]) {
    expect(await request.catch(isSessionOver)).toBe(true);
  }
  // One call each for `parked` and `underWay`: the parked request is rejected, not sent again.
  expect(apiClient).toHaveBeenCalledTimes(2);
});

test.each([
  [{ error_code: 1105 }, true],
  [{ error_code: 1063, error: 'Other' }, false],
  [{ error_code: 1013, error_description: 'Invalid employee ID' }, true],
  [{ error_code: 1013, error_description: 'Other' }, false],
  [{ status: 401, data: { error: 'invalid_token' } }, false],
])('%j ends the session: %s', async (failure, ends) => {
  jest.mocked(apiClient).mockRejectedValue(failure);
  await expect(invokeRESTApi(ask())).rejects.toEqual(failure);
  expect(dispatch.mock.calls).toEqual(ends ? [[{ type: LOGOUT_ACTION, byItself: true }]] : []);
});

test.each([
  ['Internal Server Error', true],
  ['502 Bad Gateway', false],
])('a renewal that is answered with "%s" ends the session: %s', async (error, ends) => {
  jest.mocked(apiClient).mockRejectedValue({ error_code: 1063, error });
  await invokeRESTApi({ ...ask(), type: 'REFRESH_TOKEN' }).catch(() => {});
  expect(types()).toEqual(ends ? [LOGOUT_ACTION] : []);
});

// `invokeRESTApi` reads the token before it sends. Here that is the empty one, so the later
// sign-in doesn't make this failure count against the new session.
test('a request that was sent before the sign-in ends no session', async () => {
  token = '';
  let fail = (_: unknown) => {};
  jest.mocked(apiClient).mockReturnValue(new Promise((_, reject) => (fail = reject)));
  const early = invokeRESTApi(ask());
  token = 'new';
  const outage = { error_code: 1063, error: 'Internal Server Error' };
  fail(outage);
  await expect(early).rejects.toEqual(outage);
  expect(dispatch).not.toHaveBeenCalled();
});

test('a broken service ends no session that the authentication service still knows', async () => {
  const outage = { error_code: 1063, error: 'x 502 Bad Gateway' };
  jest.mocked(apiClient).mockRejectedValue(outage);
  const fail = () => expect(invokeRESTApi(ask())).rejects.toEqual(outage);
  // Both failures are thrown without waiting for the renewal, and the second finds it already
  // running.
  await Promise.all([fail(), fail()]);
  expect(types()).toEqual(['REFRESH_TOKEN']);
  // After a network error nothing is known about the session, so the next failure asks again.
  handleTokenRefresh({ code: 'ERR_NETWORK' });
  await fail();
  // Once this token is noted as renewed, the next outage falls within ten minutes of it and
  // dispatches nothing, so the count stays at two.
  token = 'new';
  handleTokenRefresh();
  await fail();
  expect(types()).toEqual(['REFRESH_TOKEN', 'REFRESH_TOKEN']);
  // The session may have been revoked since, or the phone's clock was set back.
  for (const minutes of [15, -15]) {
    // The distance counts in both directions: 15 minutes ahead or back exceeds the limit of 10, so
    // each round adds one renewal to the two before.
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + minutes * 60_000);
    await fail();
    clock.mockRestore();
    handleTokenRefresh();
  }
  expect(types()).toHaveLength(4);
});

// A status of 401 or an error code counts as a refusal, except for codes such as 500 and errors
// with the gateway's text. A bare 502 has no error code, so it proves nothing.
test.each([
  [{ error_code: 1201 }, true],
  [{ status: 401, statusText: '' }, true],
  [{ status: 502, statusText: '' }, false],
  [{ error_code: 500 }, false],
  [{ error_code: 1063, error: '502 Bad Gateway' }, false],
])('after a broken service %j ends the session: %s', async (refusal, ends) => {
  jest.mocked(apiClient).mockRejectedValue({ error_code: 1063, error: 'Internal Server Error' });
  await invokeRESTApi(ask()).catch(() => {});
  handleTokenRefresh(refusal);
  await wait();
  expect(types()).toEqual(['REFRESH_TOKEN', ...(ends ? [LOGOUT_ACTION] : [])]);
});

test('three error codes are returned to sign-in and the employee look-up, and thrown for all others', async () => {
  for (const error_code of [1044, 1028, '1135']) {
    jest.mocked(apiClient).mockRejectedValue({ error_code });
    expect(await invokeRESTApi(ask())).toEqual({ error_code });
    // `toRefusal` adds undefined text fields, which `toEqual` ignores.
    await expect(callServer(ask())).rejects.toEqual({ error_code });
  }
});
