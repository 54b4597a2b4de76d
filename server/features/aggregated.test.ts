/*
 * Calls the aggregated routes as two employees and compares the answers with each other, so the
 * tests hold without fixed amounts.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { call, serveTests, signIn } from '../testing';

serveTests();

/**
 * `ofAll` sends the employee's own id, which the employee routes demand.
 */
const as = async (empId: string) => {
  const { access_token: token } = await signIn(empId);
  const post = (path: string, body: object) =>
    call('adapter', `POST /v1/aggregated/${path}`, { token, body });
  return { post, ofAll: (path: string) => post(path, { empId }) };
};

test('figures, captions and refresh line tell stores and employees apart', async () => {
  const { post, ofAll } = await as('10020');
  const answers = await Promise.all([
    post('l1/sales', { storeId: 'KRV66120' }),
    post('l1/sales', { storeId: 'KRV66300' }),
    ofAll('l1/emp/sales'),
    (await as('10010')).ofAll('l1/emp/sales'),
  ]);
  // Each line ends with the store's number or the employee's name, so four subjects give four
  // lines.
  const lines = answers.map(({ body }) => body.refreshInfo);
  assert.equal(new Set(lines).size, 4, String(lines));
  const amounts = answers.slice(0, 3).map(({ body }) => body.mtdDetails.salesMTD);
  assert.equal(new Set(amounts).size, 3, String(amounts));
  // The manager of one store sees that store's sales.
  assert.equal(answers[3].body.mtdDetails.salesMTD, amounts[0]);
  // This store lacks some comparisons, and the field is left out rather than null.
  assert.equal(answers[1].body.ytdDetails.varianceLYTD, undefined);
});

test('a store that is unknown, missing or another one is refused', async () => {
  const { post } = await as('10010');
  // All four get the same refusal, so the answer does not tell an unknown store from a foreign
  // one.
  for (const storeId of ['KRV00000', '', null, 'KRV66300']) {
    const { status, body } = await post('l1/concerns/store', { storeId });
    assert.deepEqual([status, body.error_code], [403, 1044]);
  }
  assert.equal((await post('l1/concerns/employee', { empId: '10020' })).status, 403);
});

test('the requested number of reasons follows the total', async () => {
  const { post } = await as('10020');
  const count = async (pageSize: string) =>
    (await post('l1/cancellations/byReason/store', { storeId: 'KRV66120', pageSize })).body.details
      .reasonDetails.length;
  // Six reasons and the sum make 7; asking for 100 gives all eight and the sum.
  assert.deepEqual([await count('6'), await count('100')], [7, 9]);
});
