import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  button,
  call,
  choose,
  errorsOf,
  finish,
  onTop,
  openHome,
  pickStore,
  server,
  useBrowser,
} from './browser';
import { LINE_MANAGER, STORE, STORE_MANAGER } from './people';

useBrowser();

const approve = async (manager: Page, title: string, outcome: RegExp) => {
  await manager.reload();
  await manager.getByRole('heading', { name: title, exact: true }).waitFor();
  await onTop(manager)('oloApproveButton').click();
  assert.match(await finish(manager), outcome);
};

test('a store switches channels off, keeps them off for longer and resumes them', async () => {
  // Lost answers are looked up.
  for (const what of ['approve', 'resume']) {
    await server.rule({ url: `olo/${what}`, method: 'POST', lose: 'cut', times: 2 });
  }
  // Phones have few connections. Services that hang must leave some to the others.
  for (const url of ['/v1/sales/', '/v1/checklists/summary']) {
    await server.rule({ url, times: 0, hang: true });
  }
  const store = await openHome(STORE_MANAGER);
  const manager = await openHome(LINE_MANAGER);
  await pickStore(manager, STORE);

  await call(store, 'navigate', 'NewRequest');
  await store.getByRole('checkbox', { name: 'Delivery' }).click();
  await choose(store, 'reasonSelector', 'Others');
  assert.ok(await button(store, 'Confirm').isDisabled());
  await onTop(store)('textInput').fill(' Smoke in the kitchen ');
  await store.getByRole('checkbox', { name: 'Dine-In' }).click();
  await choose(store, 'durationSelector', '45 mins');
  // A channel keeps its terms if its box is cleared by mistake.
  await store.getByRole('checkbox', { name: 'Dine-In' }).click();
  await store.getByRole('checkbox', { name: 'Dine-In' }).click();

  // The draft is restored after a restart.
  await store.waitForTimeout(500);
  await store.reload();
  await store.getByTestId('homeBottomBar').waitFor();
  await call(store, 'navigate', 'NewRequest');
  await button(store, 'Confirm').click();
  await store.getByText('Smoke in the kitchen', { exact: true }).waitFor();

  await server.rule({ url: 'olo/stop', method: 'POST', status: 503 });
  await button(store, 'Submit').click();
  await button(store, 'Send again').dblclick();
  assert.match(await finish(store), /sent for approval/);
  const stops = await server.bodies('olo/stop');
  assert.equal(stops.length, 2);
  assert.deepEqual(
    stops[1].actions.map((action: object) => ({ ...action, actionTimeStamp: 0 })),
    [
      ['D', 30, 'Smoke in the kitchen'],
      ['DINEIN', 45, 'Rider Shortage'],
    ].map(([type, stopFor, reason]) => ({
      type,
      action: 'STOP',
      actionTimeStamp: 0,
      stopFor,
      reason,
    })),
  );

  await approve(manager, 'OLO Off Request', /has been closed/);
  await store.reload();
  await onTop(store)('extendOloPress').click();
  await store.getByTestId('extendCard').first().getByRole('checkbox').click();
  assert.ok(await button(store, 'Submit').isDisabled());
  await store.getByTestId('extendDuration').first().click();
  await store.getByRole('radio', { name: '1 hr 30 mins' }).click();
  await button(store, 'Submit').click();
  assert.match(await finish(store), /sent for approval/);
  const [extension] = await server.bodies('olo/extend');
  assert.deepEqual(
    extension.actions.map(({ type, stopFor }: { type: string; stopFor: number }) => [
      type,
      stopFor,
    ]),
    [['D', 90]],
  );

  await approve(manager, 'OLO Extension Request', /has been extended/);
  await store.reload();
  await store.getByText('119:').waitFor();
  await onTop(store)('resumeOloPress').click();
  await button(store, 'Confirm').click();
  assert.match(await finish(store), /resumed successfully/);
  await onTop(store)('extendOloPress').waitFor({ state: 'detached' });
  assert.deepEqual([...errorsOf(store), ...errorsOf(manager)], []);
});

test('an earlier request is sent again, or a form starts anew', async () => {
  const store = await openHome(STORE_MANAGER);
  // Failed lists are requested again.
  await server.rule({ url: 'olo/reasons', status: 503 });

  await call(store, 'navigate', 'PreviousRequest');
  await store.getByRole('radio', { name: 'New Request' }).click();
  await button(store, 'Confirm').click();
  await store.getByRole('checkbox', { name: 'Delivery' }).click();
  await choose(store, 'reasonSelector', 'Maintenance');
  await store.goBack();
  // "Maintenance" needs a sub-reason.
  assert.ok(await button(store, 'Confirm').isDisabled());
  await store.getByRole('checkbox', { name: 'All Channel' }).click();
  await button(store, 'Confirm').click();
  await store.getByText('No of Channels : 04').waitFor();
  await button(store, 'Edit').click();
  await choose(store, 'durationSelector', '2 hr 00 mins');
  await button(store, 'Cancel').click();
  await store.getByText('Duration : 00:30 mins').waitFor();
  await onTop(store)('backArrowID').click();
  await onTop(store)('backArrowID').click();

  await button(store, 'Confirm').click();
  await store.getByRole('checkbox', { name: 'All Channel', checked: false }).waitFor();
  await onTop(store)('backArrowID').click();
  await store.getByRole('radio', { name: 'Zomato, Swiggy' }).click();
  await button(store, 'Confirm').click();
  assert.equal(await button(store, 'Edit').isVisible(), false);
  await button(store, 'Submit').click();
  assert.match(await finish(store), /sent for approval/);
  const [{ actions }] = await server.bodies('olo/stop');
  assert.deepEqual(
    actions.map(({ type, stopFor }: { type: string; stopFor: number }) => [type, stopFor]),
    [
      ['ZOMATO', 90],
      ['SWIGGY', 90],
    ],
  );
  assert.deepEqual(errorsOf(store), []);
});
