import { openScreen } from '@/components/openScreen';
import { getCurrentRouteName, NAVIGATION, navigate, navigateBack } from '@/core/navigation';
import type { AppState } from '@/core/store';
import { StoreSelection } from './StoreSelection';
import type { StoreOrigin } from './storeOrigins';

const storesWithName = [
  { storeId: 'KRV1', address: 'Lake Road' },
  { storeId: 'KRV2', address: 'Hill Street' },
];
const homeState = {
  userType: 'DM',
  selectedStore: 'KRV2',
  employeeDetails: { storesWithName, stores: storesWithName },
};

const current = (state: AppState) => state.homeState.selectedStore;
const choose: StoreOrigin['choose'] = ({ storeId }) => [{ type: 'CHOSEN', storeId }];
const storeOrigins: Record<string, StoreOrigin> = {
  other: { current, choose, isForAll: true },
  dashboard: { current, choose, hasButton: true },
  audit: {
    current: () => null,
    choose,
    isStep: true,
    hasButton: true,
    leave: () => navigate(NAVIGATION.MYSTERYAUDIT),
  },
  tickets: {
    current,
    choose,
    isStep: true,
    leave: () => {
      navigateBack();
      navigate(NAVIGATION.HELP_DESK_LIST);
    },
  },
};

const open = (params: object) =>
  openScreen(StoreSelection, {
    params,
    state: { homeState },
    features: [
      { storeOrigins },
      { whenStoreIsChosen: ({ storeId }) => [{ type: 'FOLLOWED', storeId }] },
    ],
    routes: [NAVIGATION.MYSTERYAUDIT, NAVIGATION.HELP_DESK_LIST],
  });

const first = 'KRV1Lake Road';

test('a store selected for the whole app, or all stores, reaches every feature', async () => {
  const { press, actions, find } = await open({});
  expect(find('KRV2Hill Street')?.getAttribute('aria-checked')).toBe('true');
  await press('All Stores (2)');
  expect(actions).toEqual([
    { type: 'CHOSEN', storeId: 'All Stores' },
    { type: 'FOLLOWED', storeId: 'All Stores' },
  ]);
  expect(getCurrentRouteName()).toBe('Below');
});

test.each([
  ['the marked store without a tap', [], 'KRV2'],
  ['the tapped store', [first], 'KRV1'],
])('the button applies %s', async (_, taps, storeId) => {
  const { press, actions } = await open({ from: 'dashboard' });
  for (const tap of taps) await press(tap);
  expect(actions).toEqual([]);
  await press('Apply');
  expect(actions).toEqual([{ type: 'CHOSEN', storeId }]);
  expect(getCurrentRouteName()).toBe('Below');
});

test('when a screen needs one store, the picker has no "All Stores" and continues only with a selection', async () => {
  const { press, actions, find } = await open({ from: 'audit', isForRevamp: true });
  expect(find('All Stores (2)')).toBeUndefined();
  await press('Confirm & Continue');
  expect(getCurrentRouteName()).toBe('Screen');
  await press(first);
  await press('Confirm & Continue');
  expect(actions).toEqual([{ type: 'CHOSEN', storeId: 'KRV1' }]);
  expect(getCurrentRouteName()).toBe('MYSTERYAUDIT');
});

test('after the choice, the next screen can replace the picker', async () => {
  const { press, back } = await open({ from: 'tickets' });
  await press(first);
  expect(getCurrentRouteName()).toBe('HELP_DESK_LIST');
  await back();
  expect(getCurrentRouteName()).toBe('Below');
});

test.each([
  ['krv1', ['KRV1']],
  ['HILL ', ['KRV2']],
  ['all', ['All Stores']],
  ['nowhere', []],
])('a search for "%s" finds %j', async (search, found) => {
  const { type, text } = await open({});
  await type('textInput', search);
  const shown = ['All Stores', 'KRV1', 'KRV2'].filter((store) => text().includes(store));
  expect(shown).toEqual(found);
  if (!found.length) expect(text()).toContain('Store list is not available');
});
