import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  button,
  call,
  errorsOf,
  field,
  killAndStart,
  leaveAndReturn,
  onTop,
  openHome,
  pickStore,
  server,
  signIn,
  useBrowser,
} from './browser';

useBrowser();

/** Oversees twelve stores. */
const MANAGER = '10020';
const STORE = 'KRV66120';
const PATH = '/csat-service/v1/csat/proxy/api/dashboard';

/** The time until choices are saved. */
const SAVING_MS = 500;

/** The card of a subject. */
const kpi = (page: Page, name: string) =>
  page
    .getByRole('button', { name: new RegExp(`^${name}: `) })
    .filter({ visible: true })
    .last();

const figureOf = (page: Page, name: string) => kpi(page, name).innerText();

const open = async (employee = MANAGER) => {
  const page = await openHome(employee);
  await button(page, 'View Details').click();
  await kpi(page, 'Product').and(page.locator('[aria-pressed=true]')).waitFor();
  await settled(page);
  return page;
};

const choose = async (page: Page, filter: string, option: string) => {
  await field(page, filter).click();
  await page.getByRole('radio', { name: option }).last().click();
  await field(page, filter).getByText(option).waitFor();
};

const settled = (page: Page) =>
  page.waitForFunction(
    () => !document.querySelector('[data-testid^=loader]:not([aria-hidden=true] *)'),
  );

/** The content of the section on top. */
const read = async (page: Page) => {
  await settled(page);
  return page.evaluate(() =>
    [
      ...document.querySelectorAll<HTMLElement>(
        '[role=img], [role=table], [data-testid=ratingCard]',
      ),
    ]
      .filter((shown) => shown.checkVisibility() && !shown.closest('[aria-hidden=true]'))
      .map((shown) => shown.ariaLabel ?? shown.textContent)
      .join('\n'),
  );
};

/** Fails if one of the steps doesn't change the section. */
const changes = async (page: Page, steps: Record<string, () => Promise<unknown>>) => {
  let shown = await read(page);
  for (const [name, step] of Object.entries(steps)) {
    await step();
    const next = await read(page);
    assert.notEqual(next, shown, `${name} changes nothing`);
    shown = next;
  }
};

const sent = async (path: string) =>
  (await server.requests()).filter(({ url }) => url === `${PATH}/${path}`);

const chip = (page: Page, name: string) => onTop(page)(`chip${name}`);
const box = (page: Page, name: string) =>
  page.getByRole('checkbox', { name }).filter({ visible: true }).last();

test('every filter changes the figures', async () => {
  const page = await open();
  await changes(page, {
    'the store': async () => {
      await onTop(page)('storeSelection').click();
      await page.getByRole('radio').filter({ hasText: STORE }).last().click();
    },
    'the dates': () => choose(page, 'Dates', 'Last Week'),
    'the hours': () => choose(page, 'Hours', 'Non-peak'),
    'the products': async () => {
      await field(page, 'Products').click();
      await box(page, 'Sides').click();
      await onTop(page)('Apply').click();
    },
    promoters: () => box(page, 'Promoters >4').click(),
    'the products of the tags': () => chip(page, 'Pizza').click(),
  });
  const [products] = (await sent('csat/products-and-delivery/product-performance')).slice(-1);
  assert.equal(products.headers.filter, 'Sides %E2%80%93 Veg');
  assert.deepEqual(products.body, { storeId: STORE });

  await kpi(page, 'Order').click();
  await changes(page, {
    'the orders of a day': () => chip(page, 'Non-delivery').click(),
    'all orders again': () => chip(page, 'Non-delivery').click(),
    weeks: () => page.getByRole('tab', { name: 'Weekly' }).click(),
    'the orders of a week': () => chip(page, 'Delivery').click(),
  });

  await kpi(page, 'Service').click();
  await changes(page, {
    'the category': () => chip(page, 'Rider').click(),
    'the order type': () => page.getByRole('tab', { name: 'Dine In' }).click(),
    detractors: () => box(page, 'Detractors <4').click(),
    'the dates': () => choose(page, 'Dates', 'This Month'),
  });
  // The first category is selected after a change of the dates.
  const [tags] = (await sent('csat/service-and-delivery/tags')).slice(-1);
  assert.deepEqual([tags.headers.filter, tags.headers.graphfilter], ['I', 'OVERALL']);
  assert.deepEqual(errorsOf(page), []);
});

test('a late answer never shows under what was chosen since', async () => {
  const page = await open();
  await choose(page, 'Dates', 'Last Week');
  await settled(page);
  const ofLastWeek = await figureOf(page, 'Order');
  await choose(page, 'Dates', 'This Month');
  await settled(page);

  await server.rule({ url: 'c-sat/overall', delay: 1500, times: 1 });
  await choose(page, 'Hours', 'Overall');
  await choose(page, 'Hours', 'Peak (7');
  await choose(page, 'Dates', 'Last Week');
  await settled(page);
  assert.equal(await figureOf(page, 'Order'), ofLastWeek);
  await page.waitForTimeout(1600);
  assert.equal(await figureOf(page, 'Order'), ofLastWeek);
});

test('after a refusal no rating shows until a retry; offline failures are retried automatically', async () => {
  const page = await open();
  const refusal = { error: 'Store not tagged', error_code: 1044, error_description: 'No' };
  await server.rule({ url: 'product-experience', status: 403, body: refusal });
  await server.rule({ url: 'product-performance', body: refusal });
  await choose(page, 'Dates', 'Last Week');
  await kpi(page, 'Product').getByText('N/A').first().waitFor();
  const nothing = page.getByText('Data not available. Please check again later.');
  await nothing.nth(1).waitFor();
  while (await nothing.count()) {
    await button(page, 'Refresh').click();
    await settled(page);
  }
  assert.doesNotMatch(await figureOf(page, 'Product'), /N\/A/);

  await page.context().setOffline(true);
  await choose(page, 'Dates', 'This Week');
  const missing = page.getByText(/^N\/A$|^Data not available/).filter({ visible: true });
  await missing.nth(8).waitFor();
  await page.context().setOffline(false);
  await missing.first().waitFor({ state: 'detached' });
});

test('filters are reset for the next day and the next employee', async () => {
  const page = await open();
  await choose(page, 'Dates', 'This Week');
  await page.waitForTimeout(SAVING_MS);
  const tomorrow = Date.now() + 24 * 60 * 60_000;
  const next = await killAndStart(page);
  await next.clock.setFixedTime(tomorrow);
  await next.getByTestId('homeBottomBar').waitFor();

  // A range that was selected yesterday now ends today.
  await call(next, 'navigate', 'CSAT_DETAILS');
  await field(next, 'Dates').getByText('This Week').waitFor();
  await settled(next);
  const [{ headers }] = (await sent('c-sat/overall')).slice(-1);
  const before10 = new Date(tomorrow).getHours() < 10;
  const end = new Date(tomorrow - (before10 ? 24 * 60 * 60_000 : 0));
  assert.equal(headers.csatenddate, end.toLocaleDateString('en-CA'));

  await call(next, 'navigate', 'Home2');
  await settled(next);
  const ofManager = await figureOf(next, 'Order');
  await call(next, 'dispatch', { type: 'LOGOUT_ACTION' });
  await signIn(next, '10010');
  await next.getByTestId('homeBottomBar').waitFor();
  await settled(next);
  assert.notEqual(await figureOf(next, 'Order'), ofManager);
  await button(next, 'View Details').click();
  await field(next, 'Dates').getByText('This Month').waitFor();
  assert.equal((await sent('c-sat/overall')).at(-1)?.body.storeId, STORE);
});

test("the home's ratings change with its store", async () => {
  const page = await openHome(MANAGER);
  await settled(page);
  const ofAll = await figureOf(page, 'Order');
  await pickStore(page, STORE);
  await settled(page);
  assert.notEqual(await figureOf(page, 'Order'), ofAll);
  await kpi(page, 'Service').click();
  await onTop(page)('storeSelection').getByText(STORE).waitFor();
  await page.getByText('DELIVERY TAGS').waitFor();
});

test("the ratings of a store's orders open its comments", async () => {
  const page = await open();
  const service = await figureOf(page, 'Service');
  const now = new Date();
  // Old enough for a refresh, and on the same day.
  await page.clock.setFixedTime(now.getTime() + (now.getMinutes() < 30 ? 4 : -4) * 60_000);
  const refreshed = page.waitForResponse(/service-delivery\/rating-cards/);
  await leaveAndReturn(page);
  await refreshed;
  await page.waitForTimeout(100);
  assert.equal(await figureOf(page, 'Service'), service);

  await kpi(page, 'Order').click();
  const toComments = page.getByText('View C-SAT Comments for Orders');
  const tab = page.getByRole('tab', { name: 'C-SAT Comments', selected: true });
  const listed = async () => (await server.requests()).findLast(({ url }) => /comments/.test(url));

  // With all stores selected, one has to be chosen first.
  await toComments.click();
  await page.getByRole('radio').filter({ hasText: 'KRV66300' }).last().click();
  await tab.waitFor();
  assert.match((await listed())?.url ?? '', /KRV66300/);
  await page.goBack();

  await onTop(page)('storeSelection').click();
  await page.getByRole('radio').filter({ hasText: STORE }).last().click();
  await toComments.click();
  await tab.waitFor();
  assert.match((await listed())?.url ?? '', new RegExp(STORE));
});
