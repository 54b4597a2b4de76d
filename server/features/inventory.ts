import { refuseWith } from '../core/answer';
import { type Call, type Route, route } from '../core/router';
import { state } from '../core/state';
import { type Employee, storeBy } from '../organisation';
import { asSelf, checkApprover, storeFor } from './access';

type Status = 'PENDING' | 'APPROVED' | 'REJECTED' | 'FAILED';

/** The requests to switch items of a store off. */
const requests = state(() => ({
  all: (
    [
      ['KRV66300', 'APPROVED'],
      ['KRV64030', 'PENDING'],
      ['KRV65210', 'PENDING'],
      ['KRV65008', 'FAILED'],
      ['KRV71019', 'PENDING'],
      ['KRV71203', 'APPROVED'],
      ['KRV91003', 'APPROVED'],
      ['KRV91008', 'PENDING'],
    ] as [string, Status][]
  ).map(([storeId, status], index) => ({ requestId: 70101 + index, storeId, status })),
}));

/** The employee's stores that have a request of that status. */
const storesWith = ({ storeId }: Employee, status: string) =>
  storeId.filter((id) => requests.all.some((one) => one.storeId === id && one.status === status));

const decide =
  (from: Status, to: Status) =>
  ({ employee, body, query }: Call) => {
    const requestId = String(body.requestId ?? query.requestId);
    const request =
      requests.all.find((one) => String(one.requestId) === requestId) ??
      refuseWith(404, 404, `No request ${requestId}`);
    storeFor(employee, request.storeId);
    if (request.status !== from) refuseWith(409, 1211, 'The request has been decided already');
    request.status = to;
  };

const approver = (handler: (call: Call) => void, field: string) =>
  asSelf((call) => {
    checkApprover(call.employee);
    return handler(call);
  }, field);

export const inventoryRoutes: Route[] = [
  route(
    'adapter',
    'GET',
    '/v1/inventory/storeListing',
    asSelf(
      ({ employee }) => ({
        offlineStores: storesWith(employee, 'APPROVED').length,
        newInventoryOffRequests: storesWith(employee, 'PENDING').length,
      }),
      'employeeId',
    ),
  ),
  route(
    'adapter',
    'GET',
    '/v1/inventory/storeInfoByStatus',
    asSelf(
      ({ employee, query }) =>
        storesWith(employee, query.inventoryRequestStatus).map((id) => {
          const { storeId, storeCode, storeAddress } = storeBy(id);
          return { storeId, storeCode, storeAddress };
        }),
      'employeeId',
    ),
  ),
  route(
    'adapter',
    'POST',
    '/v1/inventory/approve',
    approver(decide('PENDING', 'APPROVED'), 'approverEmployeeCode'),
  ),
  route(
    'adapter',
    'POST',
    '/v1/inventory/reject',
    approver(decide('PENDING', 'REJECTED'), 'rejectedByUserEmployeeCode'),
  ),
  route('adapter', 'POST', '/v1/inventory/retry', decide('FAILED', 'APPROVED')),
];
