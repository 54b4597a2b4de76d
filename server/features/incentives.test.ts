/*
 * Checks the incentive routes through requests to the served app: who may see whose pay, whether
 * parts add up to their totals, and whether different views count the same people. Each test signs
 * in through a helper that fills in the employee and the newest quarter for it. The test of months
 * also resets the server to chosen times, because the expected quarter follows from the date.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { call, serveTests, signIn } from '../testing';

serveTests();

const PATH = '/csat-service/v1/incentives';

/**
 * The first quarter listed is the newest. `body` is spread last, so a test can ask about another
 * employee while still using the token of the one signed in.
 */
const as = async (employeeId: string) => {
  const { access_token: token } = await signIn(employeeId);
  const get = (path: string) => call('gateway', `GET ${PATH}/${path}`, { token });
  const [{ id: quarterId }] = (await get('quarters/last?count=4')).body;
  const post = (path: string, body: object) =>
    call('gateway', `POST ${PATH}/${path}`, { token, body: { employeeId, quarterId, ...body } });
  return { get, post, quarterId };
};

test('people see only their own pay and that of their team', async () => {
  const { get, post, quarterId } = await as('10020');
  const { tvrEmployees } = (await post('my-reportees/details', {})).body;
  const { EmployeeId, OverallPayoutIncentive } = tvrEmployees[0];
  const member = await post('kpi-details', { employeeId: EmployeeId });
  assert.equal(member.body.overallPayoutIncentive, OverallPayoutIncentive);
  // Without an override the manager asks about themselves and gets the payout of the newest
  // quarter.
  assert.equal((await post('kpi-details', {})).body.overallPayoutIncentive, 72.5);

  const policy = `download-policy-doc?quarterId=${quarterId}&employeeId=`;
  assert.equal((await get(`${policy}10020`)).status, 200);
  // Another manager's details, team and policy are refused, and so is a member of this team when
  // the manager of another team asks.
  const refused = await Promise.all([
    post('kpi-details', { employeeId: '10021' }),
    post('my-reportees/details', { employeeId: '10021' }),
    get(`${policy}10021`),
    (await as('10021')).post('kpi-details', { employeeId: EmployeeId }),
  ]);
  assert.deepEqual(
    refused.map(({ status }) => status),
    [403, 403, 403, 403],
  );
  // Without a token the answer is 401, before any question of whose document it is.
  assert.equal((await call('gateway', `GET ${PATH}/${policy}10020`)).status, 401);
});

test('months add up to their quarter, and none has results before it begins', async () => {
  // A trailing ` -` marks a month whose `actual` is null. On 20 November, December has no result
  // yet; on 2 January, only January has one.
  for (const [now, months] of [
    ['2026-11-20T08:00:00Z', ['Oct', 'Nov', 'Dec -']],
    // In India the next quarter has begun half an hour ago. Nobody has figures of it yet.
    ['2026-12-31T19:00:00Z', ['Oct', 'Nov', 'Dec']],
    ['2027-01-02T08:00:00Z', ['Jan', 'Feb -', 'Mar -']],
  ] as const) {
    await call('front', 'POST /control/reset', { body: { now } });
    // Signing in follows the reset, so that the helper picks its quarter by the new time.
    const { post } = await as('10020');
    const { overallPayoutIncentive, kpis } = (await post('kpi-details', {})).body;
    // Null and the `-` of a KPI without incentive count as 0. One decimal hides the floating-point
    // remainders of the addition.
    const sum = (rows: { incentive: number | string | null }[]) =>
      rows.reduce((all, { incentive }) => all + (Number(incentive) || 0), 0).toFixed(1);
    assert.equal(sum(kpis), overallPayoutIncentive.toFixed(1));
    const [{ monthlyDetails, incentive }] = kpis;
    assert.equal(sum(monthlyDetails), incentive.toFixed(1));
    assert.deepEqual(
      monthlyDetails.map(({ month, actual }: Record<string, string | null>) =>
        actual === null ? `${month} -` : month,
      ),
      months,
    );
  }
});

test('designations, slabs and lists count the same people', async () => {
  const { post } = await as('10020');
  const { designationResponses } = (await post('employee-details', {})).body;
  for (const { designations_name: reporteeRole, employee_count } of designationResponses) {
    const slabs: { name: string; count: number }[] = (await post('details/slabs', { reporteeRole }))
      .body;
    assert.equal(
      slabs.reduce((sum, { count }) => sum + count, 0),
      employee_count,
    );
    // `employeeCount` covers the whole filtered team, so it can be compared even when a slab fills
    // more than one page.
    for (const { name: slab, count } of slabs) {
      const { body } = await post('my-reportees/details', { reporteeRole, slab });
      assert.equal(body.employeeCount, count);
    }
  }
});
