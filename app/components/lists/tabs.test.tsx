import { openScreen } from '@/components/openScreen';
import { CustomTabs } from './CustomTabs';
import { TabItem } from './TabItem';
import { getTabList, getTabWidth } from './tabs';

jest.mock('@/platform/window', () => ({ getWindow: () => ({ width: 400, height: 860 }) }));

const employee = (appRole: string, selectedStore: string) => ({
  homeState: { userType: appRole, selectedStore, employeeDetails: { appRole } },
});

test.each([
  ['GDM', 'All Stores', ['Store Status', 'Requests']],
  ['DM', 'All Stores', ['Store Status', 'Summary', 'Your Stores', 'Requests']],
  ['DM', 'S1', ['Store Status', 'Requests']],
  ['Corp User', 'All Stores', ['Summary', 'Your Stores', 'Requests']],
])('%s at %s has the tabs %p', async (role, store, expected) => {
  await openScreen(() => null, { state: employee(role, store) });
  expect(getTabList()).toEqual(expected);
});

test('for managers of a cluster, the status tab is named after the cluster', async () => {
  const tab = <TabItem title="Store Status" fromOlo />;
  const cluster = await openScreen(() => tab, { state: employee('DM', 'All Stores') });
  expect(cluster.text()).toBe('Cluster Status');
  const store = await openScreen(() => tab, { state: employee('DM', 'S1') });
  expect(store.text()).toBe('Store Status');
});

test.each([
  [false, [['Closed']]],
  [true, []],
])('tabs report the pressed title unless disabled (%p)', async (disableTabs, calls) => {
  const select = jest.fn();
  const { press } = await openScreen(() => (
    <CustomTabs
      tabs={['Open', 'Closed']}
      selectedTab="Open"
      handleTabPress={select}
      disableTabs={disableTabs}
    />
  ));
  await press('Closed');
  expect(select.mock.calls).toEqual(calls);
});

test('two tabs share the width, four scroll', () => {
  expect(getTabWidth(400, 2)).toBe(175);
  expect(getTabWidth(400, 4)).toBe(150);
});
