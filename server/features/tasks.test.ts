import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { RecipientCriteria, RegionHierarchy } from '../../app/components/recipients/records';
import type { NewTask, Task, TaskCounts, TaskPage } from '../../app/features/tasks/records';
import { call, serveTests, signIn } from '../testing';

serveTests();

const DM = '10020';
const GDM = '10010';

const as = async (employeeCode: string) => {
  const { access_token: token } = await signIn(employeeCode);
  const gateway = async (request: string, body?: object) =>
    (await call('gateway', request.replace('{empId}', employeeCode), { token, body })).body;
  return {
    mgmt: (method: string, path: string, body?: object) =>
      gateway(`${method} /notification-service/v1/task-mgmt/${path}`, body),
    users: (method: string, path: string, body?: object) =>
      gateway(`${method} /user-service/v1/${path}`, body),
  };
};

type Caller = Awaited<ReturnType<typeof as>>;

const list = async ({ mgmt }: Caller, fields: Record<string, string>): Promise<Task[]> => {
  const query = new URLSearchParams({
    listtype: 'received',
    search: '',
    pageNo: '0',
    pageSize: '50',
    sortBy: 'dueDateTime',
    taskStatus: '',
    isCritical: '',
    ...fields,
  });
  const { content }: TaskPage = await mgmt('GET', `user/{empId}/tasks?${query}`);
  return content ?? [];
};

const regionsOf = async ({ users }: Caller) => {
  const answer: RegionHierarchy = await users(
    'GET',
    'user-service/location/user/{empId}/region-hierarchy',
  );
  return answer.regions ?? [];
};

const create = ({ mgmt }: Caller, fields: Partial<NewTask>): Promise<Task> =>
  mgmt('POST', 'create', {
    message: { title: 'Sweep', dueDateTime: '2030-01-01T10:00:00' },
    taskCategory: 'People',
    sender: { senderId: DM },
    assignees: [],
    ...fields,
  });

test('a task reaches those whom its roles, places and stores mean, or the people named', async () => {
  const dm = await as(DM);
  const regions = await regionsOf(dm);
  const all = { name: 'India', type: 'COUNTRY', regions };
  const punjab = regions.map((region) => ({
    ...region,
    circles: region.circles?.filter(({ name }) => name === 'Punjab'),
  }));
  const reached = async (criteria: Partial<RecipientCriteria>, assignees = [] as object[]) => {
    const task = await create(dm, {
      assignees: assignees as NewTask['assignees'],
      recipientCriteria: { roles: null, countryTree: all, storeIds: null, ...criteria },
    });
    return task.recipients?.map(({ recipientId }) => recipientId);
  };
  assert.deepEqual(await reached({ storeIds: ['KRV66300'] }), ['10011', '10012']);
  assert.deepEqual(await reached({ roles: ['SM'] }), ['10011', '10012']);
  assert.equal(await reached({ countryTree: { ...all, regions: punjab } }), undefined, 'refused');
  assert.deepEqual(await reached({}, [{ recipientId: GDM }]), [GDM]);
  assert.deepEqual(
    (await dm.users('POST', 'store-service/user/{empId}/stores', { ...all, regions: punjab })).map(
      ({ storeId }: { storeId: string }) => storeId,
    ),
    ['KRV67015', 'KRV67022', 'KRV67104', 'KRV67118'],
  );
});

test('completing a task closes it for who did it, and its creator sees how', async () => {
  const [dm, gdm] = [await as(DM), await as(GDM)];
  const counts = (): Promise<TaskCounts> => gdm.mgmt('GET', 'user/{empId}/tasks/count?search=');
  const before = (await counts()).forMe;
  const [{ notificationId, recipients = [] }] = await list(gdm, { isCritical: 'true' });
  const { assignmentId } = recipients[0];
  const path = `user/{empId}/assignment/${assignmentId}`;
  const done = { assignmentId, messageDetail: 'Done', proofs: [] };
  await gdm.mgmt('POST', `submission/{empId}/${notificationId}`, done);
  await gdm.mgmt('PUT', `${path}/status/DONE`);

  const after = (await counts()).forMe;
  assert.deepEqual(
    [after?.open, after?.closed],
    [Number(before?.open) - 1, Number(before?.closed) + 1],
  );
  const closed = await list(dm, { listtype: 'created', taskStatus: 'DONE' });
  assert.ok(closed.some((task) => task.notificationId === notificationId));
  assert.equal((await dm.mgmt('GET', `${path}/submission`)).messageDetail, 'Done');
  const stranger = await as('10014');
  assert.equal((await stranger.mgmt('GET', `${path}/submission`)).error_code, 1065);
});

test('only its creator raises a task to critical or deletes it, and all see that', async () => {
  const [dm, gdm] = [await as(DM), await as(GDM)];
  const [task] = await list(gdm, { search: 'pest control' });
  const path = `task/${task.notificationId}`;
  const find = async () => (await list(gdm, { search: String(task.notificationId) }))[0];
  assert.equal((await gdm.mgmt('DELETE', path)).error_code, 1065);
  await dm.mgmt('PATCH', `${path}/mark-critical/true`);
  assert.equal((await find()).message?.isCritical, true);
  await dm.mgmt('DELETE', path);
  assert.equal(await find(), undefined);
});
