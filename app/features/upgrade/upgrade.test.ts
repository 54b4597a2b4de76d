import { getCurrentRouteName, navigate } from '@/core/navigation';
import { getStore, provideStore } from '@/core/store';
import { apiClient } from '@/network/apiClient';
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

test.each([
  ['Home2', 1],
  ['SectionBasedForm', 0],
])('a return to %s asks %i times', async (route, times) => {
  jest.mocked(getCurrentRouteName).mockReturnValue(route);
  expect(await upgrade.atReturn?.()).toHaveLength(times);
});
