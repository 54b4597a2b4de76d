/**
 * Checks the lists of shared.ts that vary with the brand, for three brands. The brand is read
 * once, while shared.ts loads, so load first clears the module registry, then puts the brand into
 * the mocked build values, and only then requires the module. With an import at the top, each case
 * would see the same brand.
 */
const load = (brand: string): typeof import('./shared') => {
  jest.resetModules();
  // Unlike jest.mock, doMock isn't moved to the top of the file, so it can use brand.
  jest.doMock('@/platform/buildValues', () => ({ buildValues: { BRAND: brand } }));
  return require('./shared');
};

const names = (list: { name: string }[]) => list.map(({ name }) => name);

test.each([
  {
    brand: 'Brontal',
    corp: ['Assign Task', 'Make Announcement', 'Start StoreVisit'],
    cm: ['Start StoreVisit', 'New Ticket', 'Assign Task', 'Make Announcement'],
    store: 5,
    sales: 4,
    aggregated: 6,
  },
  {
    brand: 'TIRVANE',
    corp: ['Assign Task', 'Make Announcement', 'Start StoreVisit'],
    cm: ['Start StoreVisit', 'Assign Task', 'Make Announcement'],
    store: 1,
    sales: 3,
    aggregated: 3,
  },
  {
    brand: 'BRONTAL_SL',
    corp: ['Start StoreVisit'],
    cm: ['Start StoreVisit'],
    store: 5,
    sales: 4,
    aggregated: 6,
  },
])('menus and cards of $brand', ({ brand, corp, cm, store, sales, aggregated }) => {
  const shared = load(brand);
  // The module tiles are the same for each brand.
  expect(shared.AppModulesList).toHaveLength(17);
  expect(names(shared.CreateTasksListCorp)).toEqual(corp);
  expect(names(shared.CreateTasksListCM)).toEqual(cm);
  expect(shared.CreateTasksListGDM).toHaveLength(store);
  expect(shared.SalesDetailsScreen.salesCardsData).toHaveLength(sales);
  expect(shared.AggregatedDetailsScreen.salesCardsData).toHaveLength(aggregated);
});
