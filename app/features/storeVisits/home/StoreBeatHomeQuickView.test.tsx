import { openScreen } from '@/components/openScreen';
import { getCurrentRouteName } from '@/core/navigation';
import type { OngoingStatus } from '../records';
import { StoreBeatHomeQuickView } from './StoreBeatHomeQuickView';

const EMPLOYEE = '10020';
const of = JSON.stringify([EMPLOYEE]);

const open = (appRole: string, onGoingStatusData: OngoingStatus, rest = {}) => {
  const fields = ['onGoingStatusData', 'onGoingStatusDataForCbhAndAbove'];
  const about = (value: unknown) => Object.fromEntries(fields.map((field) => [field, value]));
  return openScreen(StoreBeatHomeQuickView, {
    state: {
      signUpState: { loginUserData: { access_token: 'token' }, loggedInEmpId: EMPLOYEE },
      homeState: { employeeDetails: { appRole, stores: [] } },
      storeBeatState: {
        onGoingStatusData,
        startVisitData: {},
        onGoingStatusDataForCbhAndAbove: { storesCoveredPercentage: '42%' },
        onGoingStatusError: {},
        onGoingStatusDataForCbhAndAboveError: {},
        selectedDurationData: {},
        askedFor: about(of),
        answeredFor: about({ of, at: 1 }),
        ...rest,
      },
    },
    routes: ['VisitDashBoard', 'StoreVisitList', 'VisitOngoing', 'StoreBeatLocationPermission'],
  });
};

const OPEN = {
  onGoingVisitStatus: true,
  storeVisitResponse: { storeId: 'KRV1', storeAddress: 'Park Street' },
};

test.each<[string, string, OngoingStatus, string, string, string]>([
  [
    'a manager of stores',
    'DM',
    { storesCovered: 3 },
    '3 stores coveredin last 7 days',
    'Start Visit',
    'StoreBeatLocationPermission',
  ],
  ['a manager in a store', 'AM', OPEN, 'Visit OngoingKRV1: Park Street', 'Resume', 'VisitOngoing'],
  [
    'a manager of managers',
    'CH',
    OPEN,
    '42% store visitedin last 30 days',
    'View More',
    'VisitDashBoard',
  ],
  [
    'a manager without visits lately',
    'DM',
    { onGoingVisitStatus: false, storesCovered: null },
    '0 stores coveredin last 7 days',
    'Start Visit',
    'StoreBeatLocationPermission',
  ],
])('%s (%s) reads it and goes on', async (_, role, status, shown, button, route) => {
  const { find, press } = await open(role, status);
  expect(find('quick-view-card')?.textContent).toBe(shown + button);
  await press(button);
  expect(getCurrentRouteName()).toBe(route);
});

test('reports open with the last week', async () => {
  expect((await open('SM', {})).find('View Reports')).toBeUndefined();
  const { press, actions } = await open('DM', {});
  await press('View Reports');
  expect(actions).toContainEqual(
    expect.objectContaining({
      type: 'SET_SELECTED_DURATION',
      payload: expect.objectContaining({ value: 'LAST_WEEK' }),
    }),
  );
  expect(getCurrentRouteName()).toBe('StoreVisitList');
});

test('without a status, an open visit can be resumed, and no figures are shown', async () => {
  const refused = { onGoingStatusError: { error: 'Closed for today' } };
  for (const answer of [refused, { onGoingStatusLoader: true }]) {
    const visiting = await open('DM', OPEN, answer);
    await visiting.press('Resume');
    expect(getCurrentRouteName()).toBe('VisitOngoing');
  }
  const { find, text } = await open('DM', { storesCovered: 3 }, refused);
  expect([find('quick-view-card'), text()]).toEqual([
    undefined,
    expect.stringContaining('Closed for today'),
  ]);
});
