import assert from 'node:assert/strict';
import { test } from 'node:test';
import { useBrowser } from './browser';
import { PARAMS, STORE } from './params';
import { close, openPhones, SMALL, visitAll } from './tour';

useBrowser();

test('every screen opens, also without its parameters, and fits a small phone', async () => {
  const phones = await openPhones(STORE);
  const bare = { params: {}, mayFail: true, choose: (route: string) => route in PARAMS };
  assert.deepEqual(await visitAll(phones, bare), []);
  for (const page of phones) {
    await page.setViewportSize(SMALL);
    // The app reads the window size at the start.
    await page.reload();
    await page.getByTestId('splashID').waitFor({ state: 'detached' });
  }
  assert.deepEqual(await visitAll(phones, { stay: 300, mustFit: true }), []);
  await close(phones);
});
