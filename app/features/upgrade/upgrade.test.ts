import { getCurrentRouteName, navigate } from '@/core/navigation';
import { LOGIN_USER_SUCCESS } from '@/core/sessionActions';
import { getStore, provideStore } from '@/core/store';
import { signUpSlice } from '@/features/signIn/state';
import { apiClient } from '@/network/apiClient';
import { abandonRequests } from '@/network/restService';
import { configureStore } from '@/state/store';
import { upgrade } from '.';
import { fetchForceUpgradeAction } from './workflows';

jest.mock('@/network/apiClient', () => ({ apiClient: jest.fn() }));
jest.mock('@/core/navigation', () => ({
  ...jest.requireActual('@/core/navigation'),
  navigate: jest.fn(),
  getCurrentRouteName: jest.fn(),
}));

const url = 'https://store.test/tavir';

test.each([
  ['forced', { forceUpgradeFlag: true, url }, { isForceUpgrade: true, url }],
  ['recommended', { url }, { isForceUpgrade: false, url }],
  ['forced without a link', { forceUpgradeFlag: true, url: '' }, undefined],
  ['not mentioned', '', undefined],
  ['refused', { error: 'No', error_code: 1044, url }, undefined],
])('an upgrade that is %s', async (_, answer, params) => {
  jest.mocked(apiClient).mockResolvedValue(answer);
  jest.mocked(navigate).mockClear();
  provideStore(() => configureStore([upgrade]).store);
  getStore().dispatch(fetchForceUpgradeAction());
  await new Promise((resolve) => setTimeout(resolve));
  expect(jest.mocked(navigate).mock.calls).toEqual(params ? [['ForceUpgradeScreen', params]] : []);
});

test('a session that ends during the check does not end the check', async () => {
  jest.mocked(apiClient).mockReturnValueOnce(new Promise(() => {}));
  jest.mocked(apiClient).mockResolvedValue({ url });
  jest.mocked(navigate).mockClear();
  provideStore(() => configureStore([{ slices: [signUpSlice] }, upgrade]).store);
  getStore().dispatch({ type: LOGIN_USER_SUCCESS, payload: { access_token: 'token' } });
  getStore().dispatch(fetchForceUpgradeAction());
  abandonRequests();
  await new Promise((resolve) => setTimeout(resolve));
  expect(navigate).toHaveBeenCalledTimes(1);
});

test.each([
  ['Home2', 1],
  ['SectionBasedForm', 0],
])('a return to %s asks %i times', async (route, times) => {
  jest.mocked(getCurrentRouteName).mockReturnValue(route);
  expect(await upgrade.atReturn?.()).toHaveLength(times);
});
