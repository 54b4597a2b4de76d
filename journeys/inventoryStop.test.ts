/*
 * Goes through switching items off in a browser, from ticking an item to the request that reaches
 * the server. Small helpers open and fill the form, and the bodies kept by the server tell what
 * was sent. The other journeys leave the straight path: a reload, a dead network, a second phone,
 * doubled items, a long list, a notification halfway. The form is opened from the home, so a test
 * has to be back there before it opens the form again.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  button,
  call,
  choose,
  errorsOf,
  onTop,
  openHome,
  pickStore,
  server,
  useBrowser,
} from './browser';

const COOK = '10015';
const STORE = 'KRV66120';
const LINE_MANAGER = '10020';
/** Belongs to a manager in the south; has 300 items in 12 categories. */
const LARGE_STORE = 'KRV71203';

useBrowser();

/**
 * The list card is awaited so that callers find the items loaded.
 */
const openForm = async (page: Page) => {
  await page.getByTestId('turnOffInventory').click();
  await page.getByTestId('navigateToNewRequest').click();
  await page.getByTestId('flatlistDataCard').waitFor();
};

/** What it takes when the onions have run out. */
const fillForOnions = async (page: Page) => {
  const get = onTop(page);
  await get('textInput').fill('oni');
  await get('suggestion').click();
  await get('channelALL').click();
  // Shown as "1 hr 30 min" on the card and sent as "01:30".
  await choose(page, 'durationSelector', '1:30');
  await choose(page, 'reasonSelector', 'Out of Stock');
  await get('productSelector').click();
  await button(page, 'Continue').click();
};

const sent = () => server.bodies('v1/inventory/stop');

test('the onions run out: the line manager approves, and they go off', async () => {
  const page = await openHome(COOK);
  const get = onTop(page);
  await openForm(page);
  await fillForOnions(page);
  await get('navigateToNext').click();
  await get('approverTestID').waitFor();
  // The second tap must not send a second request, so no other body may be found beside the first.
  await button(page, 'Submit').dblclick();
  await page.getByText('The inventory off request has been sent for approval').waitFor();

  const [body, ...others] = await sent();
  assert.deepEqual(others, []);
  // The products are split off because just their number is checked. The rest is compared as a
  // whole, so a missing or additional field fails the test.
  const { turnOffProducts, ...item } = body.items[0];
  assert.deepEqual(item, {
    itemId: 'I1001',
    name: 'VEG_Onion',
    duration: '01:30',
    reason: 'Out of Stock',
    category: 'Food',
    channel: 'ALL',
  });
  assert.equal(turnOffProducts.length, 3);
  const banner = await get('requestHeader').innerText();
  const requestId = /\d{5}/.exec(banner)?.[0] ?? '';
  await button(page, 'Okay').click();

  const manager = await openHome(LINE_MANAGER);
  await manager.getByRole('tab', { name: 'Inventory' }).click();
  await manager.getByTestId('INVENTORY_OFF_REQUEST').click();
  await manager.getByText(STORE).last().click();
  const card = manager.getByTestId('requestCard').filter({ hasText: requestId });
  await card.getByRole('button', { name: 'Approve' }).click();
  await manager.getByText('The clock is ticking!').waitFor();

  await page.reload();
  await page.getByTestId('inventoryHomeCard').getByText('Onion').first().waitFor();
  assert.deepEqual([...errorsOf(page), ...errorsOf(manager)], []);
});

test('neither a killed app nor a dead network loses what was chosen', async () => {
  const page = await openHome(COOK);
  const get = onTop(page);
  await openForm(page);
  await fillForOnions(page);
  // The pause gives the draft time to be stored before the reload, which stands in for the killed
  // app.
  await page.waitForTimeout(500);
  await page.reload();
  await openForm(page);
  await get('descriptionCard').getByText('1 hr 30 min').waitFor();
  await get('navigateToNext').click();

  // Just the first sending is broken off, before it reaches the server. The limit of one lets the
  // later ones through.
  await page.route('**/v1/inventory/stop', (request) => request.abort(), { times: 1 });
  await button(page, 'Submit').click();
  await button(page, 'Don’t send again').click();
  // The second failure is of another kind: the network is gone before the request is sent. The
  // pauses let the app notice each change.
  await page.context().setOffline(true);
  await page.waitForTimeout(300);
  await button(page, 'Submit').click();
  await button(page, 'Go Back').click();
  await page.context().setOffline(false);
  await page.waitForTimeout(300);
  await server.rule({ url: 'inventory/stop', delay: 3000 });
  await button(page, 'Submit').click();
  // Nothing can be changed or sent again while it is on its way.
  await button(page, 'Edit').click();
  assert.ok(await button(page, 'Proceed').isDisabled());
  await page.getByText('has been sent for approval').waitFor();
  await page.getByTestId('descriptionCard').waitFor({ state: 'detached' });

  // After sending, the draft is gone.
  await page.waitForTimeout(500);
  await page.reload();
  await openForm(page);
  assert.equal(await page.getByTestId('descriptionCard').count(), 0);
});

test('if another phone has used up the requests without approval, the approver is shown', async () => {
  // Both are opened before anything is sent, so what the first page has loaded is out of date once
  // the other phone has sent its requests.
  const [page, other] = [await openHome('10010'), await openHome('10010')];
  const review = async (phone: Page) => {
    await openForm(phone);
    await phone.getByRole('checkbox', { name: 'Pizza Box Large' }).click();
    await choose(phone, 'durationSelector', '0:45');
    await choose(phone, 'reasonSelector', 'Quality Issue');
    await onTop(phone)('navigateToNext').click();
  };
  // Two requests need no approval here, and the other phone uses up both. Each round ends with
  // Okay, since the next one starts from the home again.
  for (let free = 2; free > 0; free -= 1) {
    await review(other);
    await button(other, 'Submit').click();
    await button(other, 'Okay').click();
  }
  await review(page);
  await onTop(page)('approverTestID').getByText('Arvind Kaushal').waitFor();
  await button(page, 'Submit').click();
  await page.getByText('has been sent for approval').waitFor();
});

test('items go off again as they did before, or changed', async () => {
  const page = await openHome(COOK);
  const get = onTop(page);
  await page.getByTestId('turnOffInventory').click();
  const item = page.getByRole('checkbox', { name: 'Apple Filling' });
  await item.click();
  // Ticking an item brings back the values it had last time, so nothing else has to be filled in.
  assert.ok(await get('navigateToNext').isEnabled());

  const isChosen = (channel: string) =>
    get(`channel${channel}`).evaluate((radio) => radio.ariaChecked === 'true');
  // The duration decides the channel: OTR, once confirmed, selects POS, and EOD selects ALL.
  await choose(page, 'durationSelector', 'OTR');
  await button(page, 'Confirm').click();
  assert.ok(await isChosen('POS'));
  await choose(page, 'durationSelector', 'EOD');
  assert.ok(await isChosen('ALL'));

  await choose(page, 'reasonSelector', 'Others');
  // "Others" needs words of its own, and these take the place of the reason in the summary.
  assert.ok(await get('navigateToNext').isDisabled());
  await get('textInput').fill('  The truck is late ');
  await get('navigateToNext').click();
  await page.getByText('ALL | EOD | The truck is late').waitFor();
  await button(page, 'Edit').click();

  await item.click();
  // Unticking drops the changes: the item shows its earlier values again. With nothing chosen,
  // there is no button to go on.
  await page.getByText('Pies | 45 min | Quality Issue').waitFor();
  assert.equal(await page.getByTestId('navigateToNext').count(), 0);

  // The server may list an item for each request that it was in.
  await page.route(/previousRequest/, async (route) => {
    const response = await route.fetch();
    const { Items } = await response.json();
    await route.fulfill({ response, json: { Items: [...Items, ...Items] } });
  });
  await page.goBack();
  await page.getByTestId('turnOffInventory').click();
  // Both copies are tapped, but one alone may be ticked in the end.
  await item.nth(1).click();
  await item.first().click();
  assert.deepEqual(
    await item.evaluateAll((boxes) => boxes.map((box) => box.ariaChecked)),
    ['true', 'false'],
    'it is requested once',
  );
});

test('with all stores selected, one must be chosen before items are switched off', async () => {
  const page = await openHome('10012');
  const get = onTop(page);
  await call(page, 'navigate', 'InventoryLanding');
  // A new request needs a store first.
  await get('navigateToNewRequest').click();
  await page.getByRole('radio').filter({ hasText: 'KRV66300' }).last().click();
  await get('flatlistDataCard').getByText('Onion').waitFor();
  // The store was chosen for this request alone, so the home must still show all stores.
  await page.goBack();
  await page.goBack();
  await get('homeStore').getByText('All Stores').waitFor();
});

test('of hundreds of items only few are mounted, and ticked ones come first', async () => {
  const page = await openHome('10021');
  const get = onTop(page);
  await pickStore(page, LARGE_STORE);
  await openForm(page);
  const rows = page.getByTestId('shortInfoCard');
  assert.ok((await rows.count()) < 60);
  // The wheel acts on what lies under the mouse, so the pointer goes to the list first. Rows
  // scrolled out of view must be unmounted, or the count would grow past the limit over 10 × 800
  // pixels.
  await get('flatlistDataCard').hover();
  for (let turn = 0; turn < 10; turn += 1) await page.mouse.wheel(0, 800);
  await page.waitForTimeout(300);
  assert.ok((await rows.count()) < 60);

  await page.getByRole('tab', { name: /^Pies/ }).click();
  await get('flatlistDataCard').getByText('Pies (03)').waitFor();
  await page.getByRole('checkbox', { name: 'Chocolate Dip' }).click();
  assert.match(await page.getByRole('checkbox').first().innerText(), /Chocolate Dip/);
  // The item is in two categories and must disappear from both.
  await page.getByRole('tab', { name: /^All/ }).click();
  await get('flatlistDataCard').getByText('Food (07)').waitFor();
  // The ticked row is the one that is left. A copy under either category would raise the count.
  assert.equal(await page.getByRole('checkbox', { name: 'Chocolate Dip' }).count(), 1);
});

test('an open request keeps its store when a notification changes the selected one', async () => {
  const store = 'KRV71019';
  const page = await openHome('10021');
  await pickStore(page, store);
  await page.getByTestId('turnOffInventory').click();
  await page.getByRole('checkbox', { name: 'Apple Filling' }).click();
  const title = 'Inventory Off request';
  // Acts as if a notification had been tapped, and waits for the report that it opens.
  const tapMessage = async () => {
    await call(page, 'push', { notification: { title }, data: { title } }, 'tapped');
    await page.getByText('Inventory Report').waitFor();
  };
  // Whoever goes home from there finds the request again.
  await tapMessage();
  await onTop(page)('filterButton').click();
  await onTop(page)('hocCloseButtonTestId').click();
  // The notification has changed the selected store, so the request's own store is picked again
  // before its draft is looked for.
  await pickStore(page, store);
  await page.getByTestId('turnOffInventory').click();
  await page.getByTestId('descriptionCard').waitFor();

  await tapMessage();
  // Going back leads straight to the open request. The store isn't picked again this time, so the
  // sent body proves that the request has kept its own.
  await page.goBack();
  await onTop(page)('navigateToNext').click();
  await button(page, 'Submit').click();
  await page.getByText('Sit back and relax').waitFor();
  const [body] = await sent();
  assert.equal(body.storeId, store);
});
