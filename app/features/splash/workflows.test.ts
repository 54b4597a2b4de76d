import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import { getStore, provideStore } from '@/core/store';
import { getItem } from '@/platform/secureStore';
import { configureStore } from '@/state/store';
import { splash } from '.';

test.each([
  ['a fresh phone', null, true],
  ['a phone that has seen it', '"true"', false],
])('the introduction on %s', async (_, marker, isDisplayOnBoarding) => {
  jest
    .mocked(getItem)
    .mockImplementation(async (key) => (key === 'onboardingscreenloaded' ? marker : null));
  provideStore(() => configureStore([splash]).store);
  expect(await splash.atStart?.()).toHaveLength(marker ? 1 : 0);
  getStore().dispatch({ type: LOGOUT_ACTION_SUCCESS });
  await new Promise((resolve) => setTimeout(resolve));
  expect(getStore().getState().OnBoardState).toEqual({ isDisplayOnBoarding });
});
