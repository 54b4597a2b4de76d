/*
 * Tests the checklists through the server's routes, the way the app calls them. `as` signs an
 * employee in and returns helpers that send the token, the role and the date with each call. The
 * tests fetch a blank document, save all or part of it, and then check that the other routes agree
 * with what was saved. Within a test the order of the calls matters, because later expectations
 * build on earlier saves.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import dayjs from 'dayjs';
import type {
  ChecklistDocument,
  ChecklistSummary,
  Section,
  StoresToFill,
  ToDoList,
  Trend,
} from '../../app/features/checklists/records';
import { call, serveTests, signIn } from '../testing';

serveTests();

const STORE = 'KRV66120';
const FENCED = 'Food Safety & Hygiene';

const dayBefore = (days: number) => dayjs().subtract(days, 'day').format('DD-MM-YYYY');
/**
 * Fixed when the module is loaded, so a run across midnight keeps the day on which it began.
 */
const today = dayBefore(0);

const as = async (employeeCode: string, role = 'GDM') => {
  const { access_token: token } = await signIn(employeeCode);
  const get = async (what: string, checklistName: string, fields: Record<string, string> = {}) => {
    // `fields` comes last, so a test can ask for another date or store than the default.
    const query = new URLSearchParams({
      role,
      checklistName,
      storeId: STORE,
      date: today,
      ...fields,
    });
    return (await call('adapter', `GET /v1/checklists/${what}?${query}`, { token })).body;
  };
  const post = (what: string, body: object) =>
    call('adapter', `POST /v1/${what}`, { token, body: { role, date: today, ...body } });
  // `post` gives the whole reply, for tests that look at the status; `get` and `ask` give only the
  // body.
  return {
    get,
    post,
    ask: async (what: string, body: object) => (await post(`checklists/${what}`, body)).body,
    // Undefined if the checklist isn't on the store's list at all.
    statusOf: async (name: string) => {
      const { body }: { body: ToDoList } = await post('checklists/toDoList', { storeIds: [STORE] });
      return body.list?.find(({ checklistName }) => checklistName === name)?.currentStatus;
    },
  };
};

/**
 * Keeps the header but sends a single section, as a partial save does.
 */
const only = (document: ChecklistDocument, section?: Section): ChecklistDocument => ({
  ...document,
  ChecklistDetails: { ContentType: 'section-based', sections: section && [section] },
});

test('a checklist is filled in part, resumed and saved, and everything shows it', async () => {
  const gdm = await as('10010');
  const blank: ChecklistDocument = await gdm.get('master', FENCED);
  const [first, second] = blank.ChecklistDetails.sections ?? [];
  // Each item gets 'Yes' whatever its type, since the test only compares what comes back with what
  // was sent.
  const filled = { ...second, items: second.items?.map((one) => ({ ...one, inputValue: 'Yes' })) };
  assert.equal(await gdm.statusOf(FENCED), 'Not Complete');
  await gdm.ask('partialSave', { storeId: STORE, checklistBody: only(blank, filled) });
  assert.equal(await gdm.statusOf(FENCED), 'Partial');

  const resumed: ChecklistDocument = await gdm.get('resume', FENCED, { frequency: 'Daily' });
  assert.equal(resumed.Header.CurrentStatus, 'Partial');
  // The saved section is merged into the blank document: the first section is still untouched and
  // the second has its answers.
  assert.deepEqual(resumed.ChecklistDetails.sections?.slice(0, 2), [first, filled]);

  // Taken after the partial save, so the drop by one further down shows that a partly filled
  // checklist still counts as pending.
  const before: ChecklistSummary = await gdm.ask('summary', { storeIds: [STORE] });
  const reply = await gdm.ask('save', { storeId: STORE, checklistBody: resumed });
  assert.ok(reply.success && reply.description);
  const after: ChecklistSummary = await gdm.ask('summary', { storeIds: [STORE] });
  assert.equal(await gdm.statusOf(FENCED), 'Completed');
  assert.equal(after.pendingCount, Number(before.pendingCount) - 1);
  assert.deepEqual((await gdm.get('filled', FENCED)).ChecklistDetails, resumed.ChecklistDetails);

  // A late partial save must not turn a completed checklist back into a partial one.
  await gdm.ask('partialSave', { storeId: STORE, checklistBody: only(blank, first) });
  assert.equal(await gdm.statusOf(FENCED), 'Completed');
});

test('a checklist that takes several days has one record for its period', async () => {
  const gdm = await as('10010');
  const QUARTERLY = 'Full Store Inspection';
  const blank: ChecklistDocument = await gdm.get('master', QUARTERLY);
  const [first] = blank.ChecklistDetails.sections ?? [];
  const filled = { ...first, items: first.items?.map((one) => ({ ...one, inputValue: 'Yes' })) };
  // The date replaces the default of `post`, as the body is spread after it.
  const save = { storeId: STORE, checklistBody: only(blank, filled), date: '28-09-2026' };
  await gdm.ask('partialSave', save);
  const resume = async (date: string): Promise<ChecklistDocument> =>
    gdm.get('resume', QUARTERLY, { frequency: 'Quarterly', date });
  const days = await Promise.all(['27-09-2026', '30-09-2026', '01-10-2026'].map(resume));
  const statuses = days.map(({ Header }) => Header.CurrentStatus);
  // All three September days lie in one quarter, but on the 27th nothing had been saved yet. The
  // 30th sees what was saved on the 28th, and 1 October begins a new quarter with a blank record.
  assert.deepEqual(statuses, ['Not Complete', 'Partial', 'Not Complete']);
  assert.deepEqual(days[1].ChecklistDetails.sections?.[0], filled);
});

test('files that stayed on the phone, other stores and other people are refused', async () => {
  const gdm = await as('10010');
  const body: ChecklistDocument = await gdm.get('master', 'Pest Control');
  const lost = { ...body, ConditionalQuestions: [{ id: 1, imagesUploaded: ['file://a.png'] }] };
  // The awaits run one after another, so the statuses stand in the order of the calls.
  const statuses = [
    await gdm.post('checklists/save', { storeId: STORE, checklistBody: lost }),
    await gdm.post('checklists/save', { storeId: 'KRV71004', checklistBody: body }),
    await gdm.post('geofencing/geoFencingData', { storeId: STORE, empId: '10020' }),
  ].map(({ status }) => status);
  assert.deepEqual(statuses, [400, 403, 403]);
});

test('managers see trends, audits with scores and the stores that are left', async () => {
  const dm = await as('10020', 'DM');
  const trend: Trend = await dm.ask('graph', { storeIds: [STORE], checklistName: 'Store Audit' });
  const rates = trend.completionList?.map(({ completionRate }) => completionRate);
  assert.deepEqual(rates, [100, 100, 100, 40, 0, 75]);
  assert.equal(trend.completionList?.[3].geoFencingStatus, false);

  for (const date of [today, dayBefore(1)]) {
    const audit: ChecklistDocument = await dm.get('filled', 'Store Audit', { date });
    const counts = audit.ChecklistDetails.sections?.map(({ items }) => items?.length);
    // The scores fit the counts: 9 of the 12 questions at 5 points each make 45 of 60, and 3 are
    // left over.
    assert.deepEqual(
      [audit.scoreDetails, counts],
      [{ overallScore: 45, totalScore: 60 }, [12, 9, 3]],
    );
  }
  // A day without a filled audit gives an empty body, not an error.
  assert.equal(await dm.get('filled', 'Store Audit', { date: dayBefore(4) }), '');

  const stores = { storeIds: ['KRV66120', 'KRV66300'], checklistName: 'Surprise Audit' };
  // A function, because the same question is asked before and after the save.
  const left = async () => {
    const { notCompletedList }: StoresToFill = await dm.ask('storeIds', stores);
    return notCompletedList?.stores?.map(({ storeId }) => storeId);
  };
  assert.deepEqual(await left(), stores.storeIds);
  const checklistBody = await dm.get('master', 'Surprise Audit');
  await dm.ask('save', { storeId: STORE, checklistBody });
  assert.deepEqual(await left(), ['KRV66300']);
});

test('the place of the phone decides whether it is near the store', async () => {
  const gdm = await as('10010');
  // `as` keeps its token to itself, so the direct call below needs one of its own.
  const { access_token: token } = await signIn('10010');
  const { body } = await call(
    'adapter',
    `GET /v1/geofencing/geoConfigData?role=GDM&storeId=${STORE}`,
    { token },
  );
  const [{ latitude, longitude, radius }] = body.data;
  const isNear = async (metres: number) => {
    const reply = await gdm.post('geofencing/geoFencingData', {
      storeId: STORE,
      empId: '10010',
      checklistName: FENCED,
      taskLocationLatitude: latitude + metres / 111_195,
      taskLocationLongitude: longitude,
    });
    return reply.body.radiusSatisfied;
  };
  // Five metres to either side of the limit leave room for rounding in the distance.
  assert.deepEqual([await isNear(radius - 5), await isNear(radius + 5)], [true, false]);
});
