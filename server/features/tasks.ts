import type {
  Assignment,
  NewTask,
  SubmissionBody,
  Task,
  TaskCount,
  TaskCounts,
  TaskPage,
  VisitTask,
} from '../../app/features/tasks/records';
import { refuseWith } from '../core/answer';
import { clock } from '../core/clock';
import { pageOf } from '../core/paging';
import { type Call, type Handler, type Route, route } from '../core/router';
import { state } from '../core/state';
import { type Employee, findEmployee, storeBy } from '../organisation';
import { asSelf, denied } from './access';
import { peopleIn, receivedBy } from './recipients';
import { CATEGORIES, taskFixtures } from './taskFixtures';

export const tasks = state(taskFixtures);

const isDone = ({ acknowledgement }: Assignment) => acknowledgement === 'DONE';

const recipientsOf = (task: Task) => task.recipients ?? [];

const isForSelf = ({ sender, recipients }: Task) =>
  recipients?.length === 1 && recipients[0].recipientId === sender?.senderId;

const createdBy = ({ employeeCode }: Employee) =>
  tasks.all.filter((task) => task.sender?.senderId === employeeCode && !isForSelf(task));

type ListType = 'received' | 'created';

const listOf = (employee: Employee, type: ListType, search = '') => {
  const words = search.trim().toLowerCase();
  const list = type === 'created' ? createdBy(employee) : receivedBy(tasks.all, employee);
  return list.filter(({ notificationId, message, taskCategory }) =>
    [notificationId, message?.title, message?.messageDetail, taskCategory].some((text) =>
      text?.toLowerCase().includes(words),
    ),
  );
};

/** For received tasks the employee's own part counts, for created ones all parts. */
const isClosed = (type: ListType) => (task: Task) =>
  type === 'created' ? recipientsOf(task).every(isDone) : isDone(recipientsOf(task)[0]);

const countOf = (employee: Employee, type: ListType, search: string): TaskCount => {
  const all = listOf(employee, type, search);
  const open = all.filter((task) => !isClosed(type)(task));
  return {
    open: open.length,
    critical: open.filter(({ message }) => message?.isCritical).length,
    closed: all.length - open.length,
    total: all.length,
  };
};

const timeOf = (text?: string) => new Date(text ?? 0).getTime();

const page = ({ employee, query }: Call): TaskPage => {
  const type = query.listtype as ListType;
  const closed = isClosed(type);
  const found = listOf(employee, type, query.search)
    .filter((task) => query.taskStatus === '' || closed(task) === (query.taskStatus === 'DONE'))
    // Closed tasks aren't critical any more.
    .filter((task) => query.isCritical !== 'true' || (task.message?.isCritical && !closed(task)))
    .sort((a, b) =>
      query.sortBy === 'dueDateTime'
        ? timeOf(a.message?.dueDateTime) - timeOf(b.message?.dueDateTime)
        : timeOf(b.createdDateTime) - timeOf(a.createdDateTime),
    );
  return pageOf(found, query);
};

const quickView = ({ employee, query, now }: Call) =>
  receivedBy(tasks.all, employee)
    .filter((task) => !isClosed('received')(task))
    .filter(
      ({ message }) => timeOf(message?.dueDateTime) < now.getTime() === (query.type === 'overdue'),
    )
    .slice(0, 5);

const create = (body: VisitTask, people: Employee[]): Task => {
  if (people.length === 0) refuseWith(400, 400, 'There is nobody to give this task to');
  const { notificationId } = tasks.all.at(-1) ?? {};
  const number = Number(notificationId?.slice(3) ?? 4000) + 1;
  const task: Task = {
    notificationId: `TSK${number}`,
    createdDateTime: clock.now().toISOString(),
    taskCategory: body.taskCategory,
    message: body.message,
    sender: body.sender,
    recipients: people.map(({ employeeCode, employeeName, appRole }, index) => ({
      recipientId: employeeCode,
      name: employeeName,
      role: appRole,
      assignmentId: `ASG${number}${index + 1}`,
      acknowledgement: 'UNREAD',
    })),
  };
  tasks.all.push(task);
  return task;
};

const check = ({ employee, body }: Call) => {
  const { title, dueDateTime } = body.message ?? {};
  if (!title || !dueDateTime || !CATEGORIES.includes(body.taskCategory)) {
    refuseWith(400, 400, 'A task needs a title, a due time and a category');
  }
  if (body.sender?.senderId !== employee.employeeCode) denied();
};

const assigneesOf = ({ assignees = [] }: Partial<VisitTask>) =>
  assignees.map(
    ({ recipientId }) =>
      findEmployee(recipientId) ?? refuseWith(400, 400, `Nobody is called ${recipientId}`),
  );

const createForMany: Handler = (call) => {
  check(call);
  const body = call.body as NewTask;
  const named = assigneesOf(body);
  return create(body, named.length ? named : peopleIn(call.employee, body.recipientCriteria));
};

const createForStore: Handler = (call) => {
  storeBy(call.params.storeId);
  check(call);
  return create(call.body as VisitTask, assigneesOf(call.body));
};

const gone = () => refuseWith(404, 404, 'This task no longer exists');

const taskBy = (id: string): Task =>
  tasks.all.find(({ notificationId }) => notificationId === id) ?? gone();

const ownTask = ({ employee, params }: Call) => {
  const task = taskBy(params.taskId);
  return task.sender?.senderId === employee.employeeCode ? task : denied();
};

/** Returns the task to its creator and its recipients only. */
const taskFor: Handler = ({ employee, params }) => {
  const task = taskBy(params.taskId);
  const readers = [task.sender?.senderId, ...recipientsOf(task).map((one) => one.recipientId)];
  return readers.includes(employee.employeeCode) ? task : denied();
};

const taskOfAssignment = (assignmentId: string) => {
  const isMeant = (one: Assignment) => one.assignmentId === assignmentId;
  const task = tasks.all.find((one) => recipientsOf(one).some(isMeant));
  const assignment = task && recipientsOf(task).find(isMeant);
  return assignment ? { task, assignment } : gone();
};

const ownAssignment = (employee: Employee, assignmentId: string) => {
  const { assignment } = taskOfAssignment(assignmentId);
  return assignment.recipientId === employee.employeeCode ? assignment : denied();
};

const submit: Handler = ({ employee, body }) => {
  const { assignmentId, messageDetail, proofs } = body as SubmissionBody;
  ownAssignment(employee, assignmentId);
  tasks.submissions[assignmentId] = { messageDetail, proofs };
  return { assignmentId };
};

/** Returns a submission to its author and the task's creator only. */
const submissionFor: Handler = ({ employee, params }) => {
  const { task, assignment } = taskOfAssignment(params.assignmentId);
  const readers = [assignment.recipientId, task.sender?.senderId];
  if (!readers.includes(employee.employeeCode)) denied();
  return tasks.submissions[params.assignmentId];
};

const at = (method: string, path: string, handler: Handler) =>
  route('gateway', method, `/notification-service/v1/task-mgmt/${path}`, handler);
const ofSelf = (method: string, path: string, handler: Handler) =>
  at(method, path, asSelf(handler, 'empId'));

export const taskRoutes: Route[] = [
  ofSelf('GET', 'user/{empId}/tasks', page),
  ofSelf('GET', 'user/{empId}/tasks/quickView', quickView),
  ofSelf(
    'GET',
    'user/{empId}/tasks/count',
    ({ employee, query }): TaskCounts => ({
      forMe: countOf(employee, 'received', query.search),
      forOthers: countOf(employee, 'created', query.search),
    }),
  ),
  at('GET', 'view/task/{taskId}/user/{empId}', asSelf(taskFor, 'empId')),
  at('GET', 'list/task-category', () => ({
    categories: CATEGORIES.map((name, index) => ({ id: index + 1, name })),
  })),
  at('POST', 'create', createForMany),
  at('POST', 'create/store/{storeId}/storeVisitTask', createForStore),
  at('PATCH', 'task/{taskId}/mark-critical/true', (call) => {
    const task = ownTask(call);
    task.message = { ...task.message, isCritical: true };
    return task;
  }),
  at('DELETE', 'task/{taskId}', (call) => {
    const task = ownTask(call);
    tasks.all = tasks.all.filter((one) => one !== task);
    return { message: 'Deleted' };
  }),
  ofSelf('POST', 'submission/{empId}/{taskId}', submit),
  ofSelf('GET', 'user/{empId}/assignment/{assignmentId}/submission', submissionFor),
  ofSelf('PUT', 'user/{empId}/assignment/{assignmentId}/status/DONE', ({ employee, params }) =>
    Object.assign(ownAssignment(employee, params.assignmentId), {
      acknowledgement: 'DONE',
      closedDateTime: clock.now().toISOString(),
    }),
  ),
];
