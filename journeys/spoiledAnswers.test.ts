import assert from 'node:assert/strict';
import { test } from 'node:test';
import { pickStore, server, useBrowser } from './browser';
import { close, openPhones, STORE, visitAll } from './tour';

useBrowser();

test('no answer takes the app down, whatever is wrong with its fields', async () => {
  const phones = await openPhones();
  const wrong: string[] = [];
  for (const [how, turns, store] of [
    ['missing', 2, undefined],
    ['null', 3, STORE],
    // Screens needn't make sense of that, but they say so and leave the others alone.
    ['type', 2, undefined],
  ] as const) {
    if (store) await Promise.all(phones.map((page) => pickStore(page, store)));
    // In each turn other fields are wrong, and other screens are opened.
    for (let turn = 0; turn < turns; turn += 1) {
      await server.rule({ url: '', times: 0, spoil: { how, turn, turns } });
      const found = await visitAll(phones, { mayFail: how === 'type', turn, turns });
      wrong.push(...found.map((what) => `${how}: ${what}`));
      await phones[0].getByTestId('homeSettings').click();
      await phones[0].getByText('Reset Password').waitFor();
      await server.reset();
    }
    await Promise.all(phones.map((page) => page.reload()));
    await Promise.all(phones.map((page) => page.getByTestId('homeBottomBar').waitFor()));
  }
  // Nothing of that stays behind.
  wrong.push(...(await visitAll(phones, { turns: 3 })));
  await close(phones);
  assert.deepEqual([...new Set(wrong)], []);
});
