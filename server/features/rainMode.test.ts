/*
 * Plays through rain mode requests as three employees with different rights, by calling the routes
 * as the app would. Each test signs its people in with as and then uses the returned helpers, so a
 * step reads as who does what. Time is moved by setting the clock that the handlers read too. The
 * last test resets the state to a fixed date, because it counts exact numbers of requests.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { RainModeRequest, RequestPage } from '../../app/features/rainMode/records';
import { clock, minutesFrom } from '../core/clock';
import { call, serveTests, signIn } from '../testing';

serveTests();

const STORE = 'KRV66120';
/**
 * This employee has to ask, the next one may decide for the same store, and the third may not even
 * end restrictions.
 */
const STORE_MANAGER = '10010';
const LINE_MANAGER = '10020';
const CORPORATE = '10050';

const as = async (employeeCode: string) => {
  const { access_token: token } = await signIn(employeeCode);
  // Takes the method and the path in one text, parted by a space, so the path itself must not
  // contain one.
  const ask = (request: string, body?: unknown) => {
    const [method, path] = request.split(' ');
    return call('gateway', `${method} /rdm-service/v1/rdm/${path}`, { token, body });
  };
  return {
    ask,
    // The given fields come last and replace whole entries of the valid request, so a test names
    // only what it wants to be different.
    restrict: (fields: object = {}) =>
      ask(`POST user/${employeeCode}`, {
        store: STORE,
        sender: { senderId: employeeCode, senderType: 'APP_USER' },
        restrictions: [{ restrictionType: 'PRE_ORDER_RESTRICTION' }],
        duration: { durationInMins: 60 },
        reason: { reason: 'Heavy rain', other: '' },
        ...fields,
      }),
    decide: (id: unknown, status: string) => ask(`PUT ${id}/user/${employeeCode}/status/${status}`),
    end: (id: unknown) => ask(`PUT user/${employeeCode}/rdmRequest/${id}/close`),
    extend: (id: unknown, minutes: number) =>
      ask(`PUT rdmRequest/${id}/user/${employeeCode}/extend/duration/${minutes}`),
    // The body is an empty text when the store has no open request, which the type doesn't tell.
    // Hence the casts to unknown where that is compared.
    status: async (): Promise<RainModeRequest> => (await ask(`GET store/${STORE}/rdmRequest`)).body,
  };
};

/**
 * Lets restrictions run out without waiting.
 */
const pass = (minutes: number) => clock.set(minutesFrom(clock.now(), minutes));

/**
 * Rounded, because some milliseconds pass between the approval and this reading. Without an end
 * time the result is NaN, which equals no expected number.
 */
const minutesLeft = ({ duration }: RainModeRequest) =>
  Math.round((new Date(duration?.endTime ?? '').getTime() - clock.now().getTime()) / 60_000);

const detailOf = ({ requestStatus }: RainModeRequest) => requestStatus?.statusDetail;

test('restrictions that a store asks for wait, hold, last longer and end', async () => {
  const [sm, dm] = [await as(STORE_MANAGER), await as(LINE_MANAGER)];
  assert.equal((await sm.status()) as unknown, '');
  const { rdmRequestId: id, requestStatus } = (await sm.restrict()).body;
  assert.equal(requestStatus.generalStatus, 'PENDING');
  // The one who asked can't approve, and the request must still be undecided after this attempt
  // for the next line to succeed.
  assert.equal((await sm.decide(id, 'APPROVED')).status, 403);
  assert.equal((await dm.decide(id, 'APPROVED')).body, '');
  // A request is decided once, so the same approval is now a conflict.
  assert.equal((await dm.decide(id, 'APPROVED')).status, 409);
  assert.equal(minutesLeft(await sm.status()), 60);

  const { body: extended } = await sm.extend(id, 90);
  assert.match(String(detailOf(extended)), /Extension Under Processing/);
  // A second extension is refused while the first still waits for its decision.
  assert.equal((await sm.extend(id, 90)).status, 409);
  await dm.decide(id, 'APPROVED');
  const longer = await sm.status();
  // The extension is added to what was granted: 60 + 90 = 150.
  assert.equal(minutesLeft(longer), 150);
  assert.equal(longer.requestStatus?.stages?.at(-1)?.extensionStatus, 'EXTENDED');
  // One minute more than the 150 that are left, so the next reading finds nothing open.
  pass(151);
  assert.equal((await sm.status()) as unknown, '');

  const { body: notices } = await call(
    'gateway',
    `GET /notification-service/v1/systemnotification-mgmt/user/${LINE_MANAGER}/systemnotifications?pageNo=0&pageSize=50`,
    { token: (await signIn(LINE_MANAGER)).access_token },
  );
  const about = ({ redirection }: { redirection: { redirectionParameters: object } }) =>
    redirection.redirectionParameters;
  // A notice carries the id as a number while the request shows it as text, so it is converted
  // before comparing.
  const told = notices.content.filter((one: never) => {
    const { requestId } = about(one) as { requestId?: number };
    return String(requestId) === id;
  });
  // One for the request and one for its extension. Decisions send none.
  assert.equal(told.length, 2);
});

test('a refusal changes nothing that holds, and whoever may decide needs no approval', async () => {
  const [sm, dm, corporate] = [
    await as(STORE_MANAGER),
    await as(LINE_MANAGER),
    await as(CORPORATE),
  ];
  const { rdmRequestId: refused } = (await sm.restrict()).body;
  await dm.decide(refused, 'REJECTED');
  // Read by its id, which finds a request in whatever status, whereas the store's route leaves out
  // closed ones.
  assert.equal(
    detailOf((await sm.ask(`GET user/${STORE_MANAGER}/rdmRequest/${refused}`)).body),
    'Denied',
  );

  const { body: own } = await dm.restrict();
  // Active at once, with no decision in between.
  assert.deepEqual([detailOf(own), minutesLeft(own)], ['Restrictions Active', 60]);
  await sm.extend(own.rdmRequestId, 30);
  await dm.decide(own.rdmRequestId, 'REJECTED');
  // Still 60 and not 90: refusing the extension leaves the running restrictions as they were.
  assert.equal(minutesLeft(await sm.status()), 60);
  assert.equal((await corporate.end(own.rdmRequestId)).status, 403);
  // The store manager may end what the line manager placed, since ending depends on the store and
  // not on who asked.
  assert.equal((await sm.end(own.rdmRequestId)).body, '');
  assert.equal((await sm.end(own.rdmRequestId)).status, 409);
  assert.equal((await sm.restrict({ store: 'KRV71004' })).status, 403);
  // 45 lies within the range but is no multiple of 30.
  assert.equal((await sm.restrict({ duration: { durationInMins: 45 } })).status, 400);
});

test('lists and counts are of the days, the stores and the status that are asked for', async () => {
  // The fixtures are made from the time that the state is given, so a fixed date makes the counts
  // below predictable.
  await call('front', 'POST /control/reset', { body: { now: '2031-03-04T15:00:00' } });
  const [sm, dm] = [await as(STORE_MANAGER), await as(LINE_MANAGER)];
  // The end date is included, so the same date twice means one whole day.
  const period = 'startDate=2031-03-04&endDate=2031-03-04';
  // The filter must already contain a question mark, as the period is appended with an ampersand.
  const list = async (filter: string): Promise<RequestPage> =>
    (await dm.ask(`GET user/${LINE_MANAGER}/${filter}&${period}`)).body;
  const first = await list('rdmRequests?status=ALL&pageNo=0&pageSize=5');
  // Twelve requests at five a page make pages of 5, 5 and 2.
  assert.deepEqual([first.content?.length, first.totalPages, first.totalElements], [5, 3, 12]);
  const details = (await list('rdmRequests?status=ALL&pageNo=0&pageSize=20')).content?.map(
    detailOf,
  );
  // No two requests of that day show the same detail.
  assert.equal(new Set(details).size, 12);
  const atStore = await list(`store/${STORE}/rdmRequests?status=ALL&pageNo=0&pageSize=5`);
  assert.deepEqual(atStore.content, []);

  const { body: counts } = await dm.ask(`GET user/${LINE_MANAGER}/rdmRequests/count?${period}`);
  // The three statuses add up to the total: 2 + 4 + 6 = 12.
  assert.deepEqual(counts, { all: 12, pending: 2, active: 4, closed: 6 });
  const days = 'startDate=2031-03-03&endDate=2031-03-04';
  // The store has nothing on the 4th, so the one request found comes from the day before.
  const { body: earlier } = await sm.ask(`GET store/${STORE}/rdmRequests/count?${days}`);
  assert.equal(earlier.all, 1);
});
