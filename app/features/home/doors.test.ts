import { openScreen } from '@/components/openScreen';
import type { Feature } from '@/core/feature';
import { getCurrentRouteName } from '@/core/navigation';
import { Images } from '@/core/theme';
import { CreateActionsScreen } from './CreateActionsScreen';
import { NewHomePageHeader } from './NewHomePageHeader';
import { SelectAppModuleScreen } from './SelectAppModuleScreen';

const openOlo = jest.fn(() => getCurrentRouteName());
const nothing = () => {};
const features: Feature[] = [
  { homeDoors: { OLO: openOlo, TurnOffOLO: openOlo } },
  { homeDoors: { Daily: nothing, Incentives: nothing, TaskManagement: nothing } },
  { homeDoors: { Checklists: nothing, 'C-SAT': nothing } },
  { homeDoors: { CreateTasks: nothing, NewTicket: nothing, StartStoreVisit: nothing } },
];
const homeOf = (appRole: string) => ({
  homeState: {
    userType: 'DM',
    selectedStore: 'A',
    employeeDetails: { appRole },
    accessLevel: {},
    inventoryAccessLevel: {},
  },
});
const tilesOf = (text: string) => text.replace(/^Close(New Request)?/, '');

test('the module menu shows the tabs at the bottom and the tiles of all features above', async () => {
  const { text, press } = await openScreen(SelectAppModuleScreen, {
    state: homeOf('GDM'),
    features,
  });
  expect(tilesOf(text())).toBe(
    [
      'OLO',
      'Checklists',
      'C-SAT',
      'Task Management',
      'Incentives',
      'Home',
      'Daily KPI',
      'More',
    ].join(''),
  );
  await press('listItem-5');
  await press('listItem-5');
  expect(openOlo).toHaveBeenCalledTimes(1);
  expect(openOlo).toHaveReturnedWith('Below');
});

test.each([
  ['GDM', true],
  ['DM', true],
  ['RM', true],
  ['Trainer', false],
])('a %s finds visits there: %s', async (role, expected) => {
  const { text } = await openScreen(SelectAppModuleScreen, {
    state: homeOf(role),
    features: [{ homeDoors: { StoreVists: nothing } }],
  });
  expect(text().includes('Store Visits')).toBe(expected);
});

test.each([
  ['GDM', 'Assign TaskCreate TicketTurn Off OLO'],
  ['Trainer', 'Assign TaskCreate TicketTurn Off OLO'],
  ['AM', 'Start StoreVisitNew TicketAssign Task'],
  ['RM', 'Assign TaskStart StoreVisit'],
])('a %s can create: %s', async (role, expected) => {
  const { text } = await openScreen(CreateActionsScreen, { state: homeOf(role), features });
  expect(tilesOf(text())).toBe(expected);
});

test.each([
  [0, false, ''],
  [150, false, '150'],
  [150, true, ''],
])('%i unread things, loading: %s', async (count, isLoading, badge) => {
  const bell = {
    label: 'Notifications',
    icon: Images.notifications.notificationIcon,
    count: () => count,
    isLoading: () => isLoading,
    open: nothing,
  };
  const { text } = await openScreen(NewHomePageHeader, {
    state: homeOf('AM'),
    features: [{ homeInboxes: { notifications: bell } }],
  });
  expect(text()).toBe(`A${badge}`);
});
