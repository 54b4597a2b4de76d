import assert from 'node:assert/strict';
import { test } from 'node:test';
import type {
  OngoingStatus,
  Page,
  Visit,
  VisitFigures,
  VisitsDashboard,
} from '../../app/features/storeVisits/records';
import { call, serveTests, signIn } from '../testing';

serveTests();

const DM = '10020';
const SAKET = { latitude: '28.5244', longitude: '77.2066' };
const stores = ['KRV66120', 'KRV64030'].map((storeId) => ({ storeId }));
const notes = { brightSpots: 'Good', attachments: [], associatedTasks: [], associatedTickets: [] };

const as = async (employeeCode: string) => {
  const { access_token: token } = await signIn(employeeCode);
  const ask = (method: string, path: string, body?: object) =>
    call('gateway', `${method} /api/v1/${path}`, { token, body });
  return {
    ask,
    start: (fields: object = {}) =>
      ask('POST', 'store/visit/start', {
        visitorId: employeeCode,
        storeId: 'KRV64030',
        startTime: '2026-12-30T10:00:00Z',
        ...fields,
      }),
    status: async (): Promise<OngoingStatus> =>
      (await ask('GET', `store/visit/ongoing/status/visitor/${employeeCode}`)).body,
  };
};

test('the nearest of the given stores is found', async () => {
  const { ask } = await as(DM);
  const find = (place: object) =>
    ask('POST', 'geofencing/find/nearest/store', { empId: DM, stores, ...place });
  assert.equal((await find(SAKET)).body.storeId, 'KRV64030');
  assert.equal((await find({ latitude: '12.97', longitude: '77.64' })).body.error_code, 404);
});

test('an employee can have only one open visit', async () => {
  const { ask, start, status } = await as(DM);
  const { visitId, geoFencingData }: Visit = (await start(SAKET)).body;
  assert.equal(geoFencingData, true);
  assert.equal((await start()).status, 400);

  const update = (path: string, fields: object = {}) =>
    ask('POST', `store/visit/${path}`, { visitorId: DM, visitId, ...notes, ...fields });
  assert.equal((await update('update', { visitId: undefined })).status, 400);
  await update('update');
  const { onGoingVisitStatus, storeVisitResponse } = await status();
  assert.equal(onGoingVisitStatus, true);
  assert.equal(storeVisitResponse?.brightSpots, 'Good');

  assert.equal((await ask('DELETE', `store/visit/abandon/${visitId}`)).status, 200);
  assert.equal((await status()).onGoingVisitStatus, false);
  assert.equal((await start()).body.geoFencingData, false);
});

test('the store manager hears of a visit that has ended', async () => {
  const { ask, start } = await as(DM);
  const { visitId }: Visit = (await start({ storeId: 'KRV66120' })).body;
  const endTime = '2026-12-30T11:00:00Z';
  await ask('POST', 'store/visit/end', { visitorId: DM, visitId, ...notes, endTime });

  const { access_token: token } = await signIn('10010');
  const inbox = '/notification-service/v1/systemnotification-mgmt/user/10010/systemnotifications';
  const { body } = await call('gateway', `GET ${inbox}?pageNo=0&pageSize=1`, { token });
  assert.deepEqual(body.content[0].redirection.redirectionParameters, {
    redirectionTarget: 'STOREBEAT',
    requestId: visitId,
    storeId: 'KRV66120',
  });
});

test("the figures of last week's visits", async () => {
  const recordPeriod = 'LAST_WEEK';
  const { ask } = await as('10041');
  const post = async (path: string, body: object) =>
    (await ask('POST', `store/visit/${path}`, { recordPeriod, ...body })).body;

  const { cm, cbh }: VisitsDashboard = await post('summary/managers', { empId: '10041', stores });
  assert.deepEqual([cm?.performanceList?.length, cbh?.performanceList?.length], [10, 4]);

  const busy = { empId: '10022' };
  const last: Page<Visit> = await post('visitorid?pageNo=2&pageSize=20', busy);
  assert.deepEqual([last.content?.length, last.totalElements, last.last], [5, 45, true]);
  const figures: VisitFigures = await post('visitorid/analytics', busy);
  assert.equal(figures.storesCovered, 25);

  const { content = [] }: Page<Visit> = await post('visitorid?pageNo=0&pageSize=20', { empId: DM });
  assert.equal(content.length, 6);
  assert.equal(content.filter(({ geoFencingData }) => !geoFencingData).length, 1);
  const full = content.find(({ attachments }) => attachments?.length);
  assert.deepEqual([full?.associatedTasks?.length, full?.associatedTickets?.length], [2, 1]);
});
