import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  button,
  call,
  field,
  killAndStart,
  onTop,
  openHome,
  pickStore,
  server,
  useBrowser,
} from './browser';

useBrowser();

/** Oversees twelve stores. */
const MANAGER = '10020';

const openSales = async (employee = MANAGER) => {
  const page = await openHome(employee);
  await page.getByText('Daily KPI').click();
  await onTop(page)('refreshInfoTestId').waitFor();
  return page;
};

const choose = async (page: Page, ...names: string[]) => {
  for (const name of names) await onTop(page)('renderFlatData').getByText(name).click();
  await button(page, 'Apply').click();
};

const covers = (page: Page, stores: string) =>
  onTop(page)('totalStoresTestId').getByText(stores, { exact: true }).waitFor();

const lastBody = async (path: string) =>
  (await server.requests()).filter(({ url }) => url.endsWith(path)).pop()?.body;

test('the figures are those of the stores, the day and the time slot that were chosen', async () => {
  const page = await openSales();
  await covers(page, '12 stores');

  await field(page, 'Select Location').click();
  await field(page, 'Select Store').click();
  await choose(page, 'KRV66120', 'KRV66300');
  await field(page, 'Select Store').getByText('Multi stores').waitFor();
  await button(page, 'Apply').click();
  await covers(page, '2 stores');
  // The list of days has arrived meanwhile. That must not repeat the request.
  const asked = await server.bodies('/sales/detail');
  assert.deepEqual(
    asked.map(({ storeId }) => storeId.length),
    [12, 2],
  );

  // A selection that wasn't applied changes neither the figures nor the filter's label.
  await field(page, 'Select Location').click();
  await field(page, 'Select Store').click();
  await choose(page, 'All Stores');
  await field(page, 'Select Store').getByText('All', { exact: true }).waitFor();
  await button(page, 'Close').click();
  await field(page, 'Select Location').getByText('KRV66300,KRV66120').waitFor();

  await field(page, 'Select Date').click();
  const day = await onTop(page)('renderFlatData').getByRole('radio').nth(2).innerText();
  await choose(page, day);
  await field(page, 'Select Date').getByText(day).waitFor();
  await button(page, 'Select Time Slot, Time Slot').click();
  await choose(page, 'Lunch : 11AM - 3PM');
  await onTop(page)('hourlyTrendGraph').waitFor();
  const date = day.split('-').reverse().join('-');
  const { storeId, businessDate, startDateTime, endDateTime } = await lastBody('/sales/detail');
  assert.deepEqual([storeId.sort(), businessDate], [['KRV66120', 'KRV66300'], date]);
  assert.deepEqual([startDateTime, endDateTime], [`${date} 11:00:00.000`, `${date} 15:00:00.000`]);
});

test('a late answer about other stores never shows, and a failure stays in its card', async () => {
  const page = await openSales();
  await covers(page, '12 stores');
  await server.rule({ url: '/v1/sales/sales/detail', delay: 2500 });
  await onTop(page)('refreshButtonTestId').click();
  await field(page, 'Select Location').click();
  await onTop(page)('widgetTabsTestId').getByText('By Manager').click();
  await choose(page, 'Lata Bisht');
  await covers(page, '1 stores');
  await page.waitForTimeout(2500);
  await covers(page, '1 stores');
  await field(page, 'Select Location').click();
  await button(page, 'Apply').click();
  await covers(page, '12 stores');

  const error = 'The sources are being counted';
  await server.rule({ url: '/v1/sales/bySource', status: 500, body: { error, error_code: 500 } });
  await onTop(page)('refreshButtonTestId').click();
  await page.getByText(error).waitFor();
  await page.getByText('By Channel').waitFor();

  const regionDetailList = [{ region: 'North' }, { region: null }];
  await server.rule({ url: 'filterbyregion', body: { regionDetailList } });
  await call(page, 'navigate', 'FilterListItemPopup', { params: { isFrom: 'Region' } });
  await page.getByText('No Data').waitFor();

  const other = await openHome(MANAGER);
  const late = 'The day is being divided';
  await server.rule({ url: 'filter/timeslots', status: 500, body: { error: late } });
  await call(other, 'navigate', 'FilterListItemPopup', { params: { isFrom: 'timeSlots' } });
  await other.getByText(late).waitFor();
  const reason = 'The regions are being drawn';
  await server.rule({ url: 'filterbyregion', status: 500, times: 2, body: { error: reason } });
  await call(other, 'navigate', 'FilterPopup', {});
  await other.getByText(reason).waitFor();
  assert.equal(await button(other, 'Apply').isEnabled(), false);
  await call(other, 'navigate', 'FilterListItemPopup', { params: { isFrom: 'Region' } });
  await other.getByText(reason).last().waitFor();
  await onTop(other)('retryBtn').click();
  await onTop(other)('renderFlatData')
    .getByRole('radio', { name: 'All Regions', checked: true })
    .waitFor();
});

test("the manager filter replaces the home's store, and a new choice on the home resets the filters", async () => {
  const page = await openHome(MANAGER);
  await pickStore(page, 'KRV64030');
  await page.getByText('Daily KPI').click();
  await covers(page, '1 stores');
  await field(page, 'Select Location').getByText('KRV64030').waitFor();
  await field(page, 'Select Location').click();
  await onTop(page)('widgetTabsTestId').getByText('By Manager').click();
  await choose(page, 'Farhan Siddiq');
  await covers(page, '2 stores');
  await field(page, 'Select Location').getByText('KRV66120,KRV66300').waitFor();

  await field(page, 'Select Location').click();
  await onTop(page)('widgetTabsTestId').getByText('By Manager').click();
  await onTop(page)('searchList').fill('lata');
  await onTop(page)('searchList').press('Enter');
  await onTop(page)('renderFlatData').getByText('Farhan Siddiq').waitFor({ state: 'detached' });
  await choose(page, 'Lata Bisht');
  await covers(page, '1 stores');

  await page.getByText('Daily Performance').click();
  await pickStore(page, 'KRV64112');
  await page.getByText('Daily KPI').click();
  await field(page, 'Select Location').getByText('KRV64112').waitFor();
  assert.deepEqual((await lastBody('/sales/detail')).storeId, ['KRV64112']);
});

test('the visited store stays selected until another one is applied, and managers are loaded once', async () => {
  const page = await openHome(MANAGER);
  await call(page, 'navigate', 'VisitOngoing', {
    storeData: { storeId: 'KRV66120', address: 'Rajouri Garden' },
  });
  await button(page, 'Week-On-Week Performance').click();
  const place = field(page, 'Select Location');
  await place.getByText('KRV66120').waitFor();
  await place.click();
  await field(page, 'Select Store').getByText('KRV66120').waitFor();
  await button(page, 'Apply').click();
  await field(page, 'Select Date').click();
  const day = await onTop(page)('renderFlatData').getByRole('radio').nth(2).innerText();
  await choose(page, day);
  await field(page, 'Select Date').getByText(day).waitFor();
  await place.getByText('KRV66120').waitFor();
  assert.deepEqual((await lastBody('/sales/detail')).storeId, ['KRV66120']);

  const managerOf = (name: string, ...ids: string[]) => ({
    employeeCode: name,
    name,
    stores: ids.map((storeId) => ({ storeId })),
  });
  const list = [managerOf('Asha', 'KRV66300', 'KRV64030'), managerOf('Ravi', 'KRV64030')];
  await server.rule({ url: 'filterbymanager', body: { list } });
  await place.click();
  await onTop(page)('widgetTabsTestId').getByText('By Manager').click();
  await onTop(page)('renderFlatData').waitFor();
  assert.equal(await button(page, 'Apply').isEnabled(), false);
  await choose(page, 'Asha', 'Ravi');
  await covers(page, '2 stores');
  assert.deepEqual((await lastBody('/sales/detail')).storeId, ['KRV66300', 'KRV64030']);
});

test('after a transfer, the old store is no longer selected', async () => {
  const page = await openHome(MANAGER);
  await pickStore(page, 'KRV66120');
  await page.getByText('Daily KPI').click();
  await covers(page, '1 stores');
  const { employeeDetails } = (await call(page, 'getState')).homeState;
  const stores = employeeDetails.stores.slice(1, 3);
  const storeId = stores.map((store: { storeId: string }) => store.storeId);
  assert.equal(storeId.includes('KRV66120'), false);
  const body = { ...employeeDetails, storeId, stores, storesWithName: stores };
  await server.rule({ url: '/v1/users/details', times: 0, body });
  const again = await killAndStart(page);
  await again.getByTestId('homeStore').getByText('All Stores').waitFor();
  await again.getByText('Daily KPI').click();
  await covers(again, '2 stores');
  await again.getByText('Daily Performance').click();
  await again.getByText('Current FY').last().click();
  await field(again, 'Select Location').getByText('All (2)').waitFor();
});

test('each section shows its figures, and the reasons lead to their stores and back', async () => {
  const page = await openSales();
  const open = async (section: string) => {
    await onTop(page)('selectKpi').click();
    await onTop(page)('renderFlatData').getByText(section).click();
  };
  await open('Delivery');
  await page.getByText('By Delivery Time').waitFor();
  await page.getByTestId('kpiTile').filter({ hasText: 'BPO' }).click();
  await page.getByText('Non-Delivery').waitFor();
  await button(page, 'Close').click();
  await open('Pre-Order Discounts');
  await page.getByText('POD', { exact: true }).waitFor();
  await open('Cancellations');
  await onTop(page)('reasons-flatlist').waitFor();
  await button(page, 'View All').click();
  await onTop(page)('renderFlatData').getByText('Store Closed').click();
  await page.getByText('No items avilable').waitFor();
  await button(page, 'Close').click();
  await onTop(page)('reasons-flatlist').waitFor();
});
