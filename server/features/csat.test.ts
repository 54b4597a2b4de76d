/*
 * Tests the ratings endpoints through the running test server. One test per path sends a basic
 * request and variants with changed filters, and expects a different answer for each; the last
 * checks that ratings add up over stores and that foreign stores are refused.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { call, serveTests, signIn } from '../testing';

serveTests();

/**
 * Monday to Sunday, evenings only: the start gives the opening hour and the end the closing hour.
 */
const WEEK = {
  csatstartdatetime: '2026-12-21 19:00:00.000',
  csatenddatetime: '2026-12-27 22:59:59.000',
};

/**
 * Signs in once and returns a function for many requests. Headers given later win over the week,
 * so a filter can also move the dates.
 */
const as = async (employee: string) => {
  const { access_token: token } = await signIn(employee);
  return (path: string, headers: Record<string, string> = {}, storeId = 'KRV66120') =>
    call('gateway', `POST /csat-service/v1/csat/proxy/api/dashboard/${path}`, {
      token,
      body: { storeId },
      headers: { ...WEEK, ...headers },
    });
};

/**
 * A start at midnight lifts the limit on hours.
 */
const ALL_DAY = { csatstartdatetime: '2026-12-21 00:00:00.000' };
const LONGER = { csatstartdatetime: '2026-12-14 19:00:00.000' };
const TICKED = { promoter: 'true', detractor: 'true', filter: '' };

// Path, basic headers, then the variants. Each variant is laid over the basis, not over the one
// before it.
for (const [path, basis, ...filters] of [
  ['c-sat/overall', {}, ALL_DAY, LONGER],
  [
    'c-sat/overall/daily-trends',
    {},
    { deliveryflag: 'D' },
    { deliveryflag: 'ND' },
    ALL_DAY,
    LONGER,
  ],
  ['c-sat/overall/weekly-trends', {}, ALL_DAY],
  ['csat/products-and-delivery/product-experience', {}, ALL_DAY, LONGER],
  [
    'csat/products-and-delivery/product-performance',
    { filter: ' ' },
    { filter: 'Pizza' },
    { filter: 'Pizza,Sides %E2%80%93 Veg' },
  ],
  [
    'csat/products-and-delivery/product-tags',
    TICKED,
    { promoter: 'false' },
    { detractor: 'false' },
    { filter: 'Pizza' },
  ],
  ['csat/service-delivery/rating-cards', { filter: '' }, { filter: 'D' }, { filter: 'I' }],
  ['csat/service-delivery/tags-filter', { filter: 'D' }, { filter: 'I' }, { filter: 'C' }],
  ['csat/service-and-delivery/bottom-performance', { filter: 'D' }, { filter: 'C' }, LONGER],
  [
    'csat/service-and-delivery/tags',
    { ...TICKED, filter: 'D', graphfilter: '' },
    { graphfilter: 'RIDER' },
    { filter: 'I' },
    { promoter: 'false' },
  ],
] as [string, Record<string, string>, ...Record<string, string>[]][]) {
  test(`each filter changes ${path}`, async () => {
    const ask = await as('10020');
    const answers = await Promise.all(
      [{}, ...filters].map((filter) => ask(path, { ...basis, ...filter })),
    );
    // An empty answer such as {"response":[]} has 15 characters and fails here, so the comparison
    // is between real figures.
    assert.ok(
      answers.every(({ status, body }) => status === 200 && JSON.stringify(body).length > 25),
    );
    const texts = answers.map(({ body }) => JSON.stringify(body));
    // Compares all answers with one another: two filters with the same effect fail as well.
    assert.equal(new Set(texts).size, texts.length, texts.join('\n'));
  });
}

test('stores have ratings of their own, and others are refused', async () => {
  const ask = await as('10020');
  const count = async (stores: string) =>
    (await ask('c-sat/overall', {}, stores)).body.overallCardResponse.rating;
  const [one, other, both] = await Promise.all(
    ['KRV66120', 'KRV66300', 'KRV66120,KRV66300'].map(count),
  );
  assert.notEqual(one, other);
  assert.equal(one + other, both);
  // One foreign store among permitted ones is enough to refuse the whole request.
  for (const store of ['', 'KRV00000', 'KRV66120,KRV00000']) {
    const { status, body } = await ask('c-sat/overall', {}, store);
    assert.deepEqual([status, body.error_code], [403, 1044]);
  }
});
