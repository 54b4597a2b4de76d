import NetInfo from '@react-native-community/netinfo';
import { act } from 'react';
import { AppRegistry, AppState as Phone, View } from 'react-native';
import { Provider } from 'react-redux';
import { ScreenModal } from '@/components/sheets/ScreenModal';
import { type Feature, provideFeatures, type Screen } from '@/core/feature';
import { getCurrentRouteName, interrupt, isOpen, navigate } from '@/core/navigation';
import { provideStore } from '@/core/store';
import { events } from '@/platform/analytics.web';
import { defineSlice } from '@/state/slice';
import { configureStore } from '@/state/store';
import { AppNavigator } from './AppNavigator';
import { onHalfHour } from './onHalfHour';

jest.mock('./onHalfHour', () => ({ onHalfHour: jest.fn(() => () => {}) }));

const screen: Screen = { component: View };
const WithModal = () => (
  <ScreenModal onClose={() => {}}>
    <View testID="modal" />
  </ScreenModal>
);
const signUpState = defineSlice({
  name: 'signUpState',
  initial: { loginUserData: {}, loggedInEmpId: '' },
  on: { SIGN: (_, { payload }) => payload },
});

test('the app follows its employee, its phone and its screens', async () => {
  const happened: string[] = [];
  const tell = (what: string) => () => {
    happened.push(what);
    return [];
  };
  const feature: Feature = {
    slices: [signUpState],
    signInScreens: { Login: screen },
    screens: { Home2: screen, Setting: { component: WithModal }, FailureRequest: screen },
    atStart: tell('start'),
    atReturn: tell('return'),
    whileOpen: tell('still open'),
    whenOnline: tell('online'),
    whenSignedIn: (employeeId) => tell(employeeId)(),
  };
  const { store, restored } = configureStore([feature]);
  await restored;
  provideFeatures([feature]);
  provideStore(() => store);
  const change = jest.spyOn(Phone, 'addEventListener');
  const reach = jest.spyOn(NetInfo, 'addEventListener').mockReturnValue(() => {});

  AppRegistry.registerComponent('test', () => () => (
    <Provider store={store}>
      <AppNavigator />
    </Provider>
  ));
  const rootTag = document.body.appendChild(document.createElement('div'));
  await act(async () => AppRegistry.runApplication('test', { rootTag }));
  expect(getCurrentRouteName()).toBe('Login');

  const sign = (payload: object) => act(async () => store.dispatch({ type: 'SIGN', payload }));
  await sign({ loginUserData: { access_token: 'a' }, loggedInEmpId: '10010' });
  // A renewed token, and one that is renewed later.
  await sign({ loginUserData: { access_token: 'b' } });
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_000);
  await sign({ loginUserData: { access_token: 'c' } });
  clock.mockRestore();
  await act(async () => navigate('Setting'));
  await act(async () => navigate('Setting', { tab: 1 } as never));
  await act(async () => navigate('Home2'));
  await sign({ loginUserData: {}, loggedInEmpId: '' });
  expect(events().map(({ name }) => name)).toEqual([
    'page__home2_10010',
    'page__settings_10010',
    'page__home2_10010',
    'page__login_',
  ]);

  const report = (isConnected: boolean | null) =>
    act(async () => reach.mock.calls[0][0]({ isConnected } as never));
  for (const isConnected of [false, null, true, true]) await report(isConnected);
  const ring = () => act(async () => jest.mocked(onHalfHour).mock.calls[0][0](false));
  for (const now of ['background', 'active'] as const) {
    await act(async () => change.mock.calls[0][1](now));
    // On return, this was due while the phone slept.
    await ring();
  }
  const later = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 1_800_000);
  await ring();
  later.mockRestore();
  expect(happened).toEqual(['start', '10010', '10010', 'online', 'return', 'still open']);
  expect(store.getState().connectivityReducer.isConnected).toBe(true);

  // The next failure must not return to a sheet below the screen of a push message.
  await sign({ loginUserData: { access_token: 'd' }, loggedInEmpId: '10010' });
  await act(async () => navigate('FailureRequest'));
  await act(async () => interrupt(() => navigate('Setting')));
  const hasModal = () => document.querySelector('[data-testid=modal]') !== null;
  expect(hasModal()).toBe(true);
  await act(async () => navigate('FailureRequest'));
  expect(isOpen('Setting')).toBe(true);
  // It would cover the new screen.
  expect(hasModal()).toBe(false);
});
