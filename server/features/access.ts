import { refuseWith } from '../core/answer';
import { type Fields, type Handler, type Route, route } from '../core/router';
import { state } from '../core/state';
import { type Employee, employeeBy, findEmployee, organisation, storeBy } from '../organisation';

export const denied = () => refuseWith(403, 1065, 'Access is denied');

/** Returns the store if it belongs to the employee. */
export const storeFor = (employee: Employee, storeId: string) => {
  const store = storeBy(storeId);
  return employee.storeId.includes(storeId) ? store : denied();
};

/** For requests that contain the caller's employee id in the path, the query or the body. */
export const asSelf =
  (handler: Handler, field = 'userId'): Handler =>
  (call) => {
    const code = call.params[field] ?? call.query[field] ?? call.body[field];
    return String(code) === call.employee.employeeCode ? handler(call) : denied();
  };

type Level =
  | 'ACCESS_NONE'
  | 'ACCESS_FULL'
  | 'ACCESS_APPROVAL'
  | 'ACCESS_FULL_CONDITIONAL'
  | 'ACCESS_FULL_COUNT'
  | 'ACCESS_APPROVAL_CONDITIONAL';

/** Channels ("olo") or items ("inventory"). */
type Subject = 'olo' | 'inventory';

type Rights = {
  /** For switching something off. */
  stop: Level;
  extend: Level;
  resume: Level;
  view: Level;
  approve: Level;
  checklist: Level;
  performance: Level;
};

const rights = (request: Level, others: Partial<Rights> = {}): Rights => ({
  stop: request,
  extend: request,
  resume: 'ACCESS_FULL',
  view: 'ACCESS_FULL',
  approve: 'ACCESS_NONE',
  checklist: 'ACCESS_FULL',
  performance: 'ACCESS_FULL',
  ...others,
});

const approver = rights('ACCESS_FULL', { approve: 'ACCESS_FULL' });
const nobody = rights('ACCESS_NONE', {
  resume: 'ACCESS_NONE',
  view: 'ACCESS_NONE',
  checklist: 'ACCESS_NONE',
  performance: 'ACCESS_NONE',
});

const RIGHTS: Record<string, Rights> = {
  GDM: rights('ACCESS_FULL_COUNT'),
  'Shift Manager': rights('ACCESS_APPROVAL', { extend: 'ACCESS_NONE', performance: 'ACCESS_NONE' }),
  SM: rights('ACCESS_FULL_CONDITIONAL'),
  DYDM: rights('ACCESS_APPROVAL_CONDITIONAL'),
  DM: approver,
  AM: approver,
  CH: approver,
  RM: approver,
  'Corp User': rights('ACCESS_NONE', { resume: 'ACCESS_NONE' }),
};

const FREE_REQUESTS = 2;
/** This employee has no free requests left, so all of them need approval. */
const NO_FREE_REQUESTS = '10015';
const NO_APPROVAL: Record<Subject, { duration: number; reason: string }[]> = {
  olo: [
    { duration: 30, reason: 'Rain' },
    { duration: 60, reason: 'Power Cut' },
  ],
  inventory: [
    { duration: 30, reason: 'Out of Stock' },
    { duration: 45, reason: 'Delivery Delayed' },
  ],
};

/** The number of requests that pass without approval, by kind such as "stop_olo". */
const counters = state(() => {
  const left: Record<string, Record<string, number>> = {};
  for (const { employeeCode } of organisation.people) {
    const free = employeeCode === NO_FREE_REQUESTS ? 0 : FREE_REQUESTS;
    left[employeeCode] = {
      stop_olo: free,
      extend_olo: free,
      stop_inventory: free,
      extend_inventory: free,
    };
  }
  return left;
});

const rightsOf = ({ appRole }: Employee) => RIGHTS[appRole] ?? nobody;

const levelFor = (employee: Employee, kind: string) =>
  rightsOf(employee)[kind.startsWith('extend') ? 'extend' : 'stop'];

/** Refuses employees without the right. */
export const checkRight = (employee: Employee, right: 'approve' | 'resume' | 'view') => {
  if (rightsOf(employee)[right] === 'ACCESS_NONE') denied();
};

const ASKS_ONLY = ['GDM', 'Shift Manager', 'DYDM'];

/**
 * Line managers may reject requests of their stores; approving needs the right to do so. Whoever has
 * no rights at all decides nothing.
 */
export const checkDecision = (employee: Employee, approves: boolean) => {
  checkRight(employee, approves ? 'approve' : 'view');
  if (ASKS_ONLY.includes(employee.appRole)) denied();
};

/** Whether a request, such as "stop_olo", needs approval. */
export const needsApproval = (
  employee: Employee,
  kind: string,
  choices: { duration: number; reason: string }[],
) => {
  const level = levelFor(employee, kind);
  if (level === 'ACCESS_NONE') denied();
  if (level === 'ACCESS_FULL_COUNT') return counters[employee.employeeCode][kind] <= 0;
  if (level === 'ACCESS_FULL_CONDITIONAL') {
    const free = NO_APPROVAL[kind.endsWith('inventory') ? 'inventory' : 'olo'];
    return !choices.every(({ duration, reason }) =>
      free.some(
        (one) => one.duration === duration && one.reason.toLowerCase() === reason.toLowerCase(),
      ),
    );
  }
  return level !== 'ACCESS_FULL';
};

/** Call it for each accepted request: counted rights are used up. */
export const spendAccess = (employee: Employee, kind: string) => {
  const left = counters[employee.employeeCode];
  if (levelFor(employee, kind) === 'ACCESS_FULL_COUNT' && left[kind] > 0) left[kind] -= 1;
};

const approverRecord = (employeeCode: string | undefined) => {
  const manager = employeeCode && findEmployee(employeeCode);
  if (!manager) return {};
  const { employeeName: name, appRole: role, emailId: email, contactDetails: mobile } = manager;
  return { employeeId: employeeCode, name, role, email, mobile };
};

// The manager of a shift manager can't decide, so the next one above does.
const skipsOne = ({ appRole }: Employee) => appRole === 'Shift Manager';

/** The employee code of the person who decides on somebody's requests. */
export const approverOf = (employee: Employee) =>
  (skipsOne(employee) ? findEmployee(employee.reportsTo)?.reportsTo : employee.reportsTo) ||
  employee.employeeCode;

const accessRecord = (subject: Subject, employee: Employee): Fields => {
  const { resume, view, approve } = rightsOf(employee);
  const left = counters[employee.employeeCode];
  const [stop, extend] = [`stop_${subject}`, `extend_${subject}`];
  return {
    [`${subject}Access`]: {
      [stop]: levelFor(employee, stop),
      [extend]: levelFor(employee, extend),
      [`resume_${subject}`]: resume,
      [`view_${subject}`]: view,
      [`approve_${subject}`]: approve,
      [`${stop}_counter`]: left[stop],
      [`${extend}_counter`]: left[extend],
    },
    [`${subject}Approval`]: {
      approver: skipsOne(employee) ? {} : approverRecord(employee.reportsTo),
      nextLevelApprover: approverRecord(findEmployee(employee.reportsTo)?.reportsTo),
    },
    [`${subject}Conditions_NoApproval`]: {
      [stop]: NO_APPROVAL[subject],
      [extend]: NO_APPROVAL[subject],
    },
  };
};

export const accessRoutes: Route[] = [
  route('adapter', 'GET', '/v1/olo/access', ({ query }) =>
    accessRecord('olo', employeeBy(query.employeeId)),
  ),
  route('adapter', 'GET', '/v1/inventory/access', ({ query }) =>
    accessRecord('inventory', employeeBy(query.employeeId)),
  ),
  route('adapter', 'GET', '/v1/checklists/access', ({ query }) => {
    const { checklist } = rightsOf(employeeBy(query.employeeId));
    return { view_checklist: checklist, view_checklist_summary: checklist };
  }),
  route('adapter', 'GET', '/v1/performance/access', ({ query }) => ({
    view_store_performance: rightsOf(employeeBy(query.employeeId)).performance,
  })),
];
