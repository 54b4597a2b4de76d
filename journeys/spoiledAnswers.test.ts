import assert from 'node:assert/strict';
import { test } from 'node:test';
import { pickStore, server, useBrowser } from './browser';
import { STORE } from './params';
import { close, openPhones, visitAll } from './tour';

useBrowser();

test('no answer takes the app down, whatever is wrong with its fields', async () => {
  const phones = await openPhones();
  const wrong: string[] = [];
  // Each screen is opened twice: with null fields, and with missing or unexpected ones.
  for (const [how, turns, store, [first, step]] of [
    ['missing', 2, undefined, [0, 4]],
    ['null', 3, STORE, [0, 3]],
    // Screens may show an error then, but must not affect others.
    ['type', 2, undefined, [2, 4]],
  ] as const) {
    if (store) await Promise.all(phones.map((page) => pickStore(page, store)));
    // Other fields are damaged and other screens are opened in each turn.
    for (let turn = 0; turn < turns; turn += 1) {
      // Without its fields the app would ask for a rating, in front of the home.
      await server.rule({ url: '/v1/rating?', times: 0 });
      await server.rule({ url: '', times: 0, spoil: { how, turn, turns } });
      const choose = (_: string, place: number) => place % step === first + turn;
      const found = await visitAll(phones, { mayFail: how === 'type', choose });
      wrong.push(...found.map((what) => `${how}: ${what}`));
      await phones[0].getByTestId('homeSettings').click();
      await phones[0].getByText('Reset Password').waitFor();
      await server.reset();
    }
    await Promise.all(phones.map((page) => page.reload()));
    await Promise.all(phones.map((page) => page.getByTestId('homeBottomBar').waitFor()));
  }
  await close(phones);
  assert.deepEqual([...new Set(wrong)], []);
});
