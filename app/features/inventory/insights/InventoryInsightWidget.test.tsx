import { openScreen } from '@/components/openScreen';
import { InventoryInsightWidget } from './InventoryInsightWidget';

const inventoryStoreInsights = ['A', 'B', 'C', 'D'].map((storeId, index) => ({
  storeId,
  storeAddress: `Street ${storeId}`,
  totalOffProducts: index,
  totalOffItems: 1,
}));
const thisWeek = {
  allInventoryStoresInsight: { totalOffProducts: 12, totalOffRequests: 1 },
  inventoryStoreInsights,
};
const of = JSON.stringify(['10020', 'thisWeek']);

const open = async (selectedStore: string) => {
  const homeState = {
    userType: 'DM',
    selectedStore,
    employeeDetails: { employeeCode: '10020' },
    inventoryInsightData: { thisWeek },
    inventoryInsightError: {},
    askedFor: { inventoryInsightData: of },
    answeredFor: { inventoryInsightData: { of, at: 1 } },
  };
  const { text } = await openScreen(InventoryInsightWidget, {
    state: { homeState },
  });
  return text();
};

test.each([
  ['one store', 'C', ['2Products Turned Off', '1Item Turned Off']],
  ['a store without figures', 'X', ['0Products Turned Off', '0Items Turned Off']],
  [
    'all stores',
    'All Stores',
    ['12Products Turned Off', '1Inventory Off Request', 'Street A0 product', 'Street C2 products'],
  ],
])('the figures of %s', async (_, store, figures) => {
  const text = await open(store);
  for (const figure of figures) expect(text).toContain(figure);
  expect(text).not.toContain('Street D');
});
