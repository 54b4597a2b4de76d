import { refuseWith } from '../core/answer';
import { type Route, route } from '../core/router';
import { state } from '../core/state';
import { type Employee, employeeBy, organisation, storeBy, storesOf } from '../organisation';
import { accountOf } from './accounts';
import { CHANNELS, channelsOf, longestStop, requestsOf, resumeRequest } from './channels';

const employeeDetails = (employee: Employee) => {
  accountOf(employee.employeeCode);
  const stores = storesOf(employee);
  if (!employee.appRole) refuseWith(403, 1028, 'No role is mapped to the employee');
  if (stores.length === 0) refuseWith(403, 1044, 'No store is mapped to the employee');
  if (!stores[0].rolledOut) refuseWith(403, 1044, 'Store not yet rolled out');
  return { ...employee, stores, storesWithName: stores };
};

const storeStatus = (storeId: string, now: Date) => {
  storeBy(storeId);
  const open = [...requestsOf(storeId, 'APPROVED'), ...requestsOf(storeId, 'PENDING')].at(0);
  return {
    storeId,
    oloEnabled: true,
    requestId: open?.requestId ?? null,
    requestStatus: open?.requestStatus ?? null,
    channelStatus: channelsOf(storeId).map(({ channel, type, stop }) => {
      if (!stop) return { channelName: channel, type, status: 'ON' };
      const { stopFor, actionTimeStamp, reason } = stop.action;
      const end = actionTimeStamp + stopFor * 60_000;
      return {
        channelName: channel,
        type,
        status: 'OFF',
        stopFor,
        actionTimeStamp,
        reason,
        remainingTime: Math.max(0, Math.round((end - now.getTime()) / 1000)),
      };
    }),
  };
};

/** The employee's stores whose channels are off, with the request that did it. */
const offlineStores = ({ storeId }: Employee) =>
  storeId.flatMap((id) => {
    const [request] = requestsOf(id, 'APPROVED');
    if (!request) return [];
    const { storeCode, address } = storeBy(id);
    return {
      storeId: id,
      storeCode,
      address,
      channels: channelsOf(id).filter(({ stop }) => stop).length,
      duration: longestStop(request),
      requestId: request.requestId,
    };
  });

const unread = state(() => {
  const counts: Record<string, { announcements: number; notifications: number }> = {};
  for (const { employeeCode } of organisation.people) {
    counts[employeeCode] = { announcements: 2, notifications: 3 };
  }
  return counts;
});

export const homeRoutes: Route[] = [
  route('adapter', 'GET', '/v1/users/details', ({ query }) =>
    employeeDetails(employeeBy(query.employeeId)),
  ),
  route('adapter', 'GET', '/v1/olo/storeStatus', ({ query, now }) =>
    storeStatus(query.storeId, now),
  ),
  route('adapter', 'GET', '/v1/olo/channels', () => ({
    channelList: CHANNELS,
  })),
  route('adapter', 'GET', '/v1/olo/storeListing', ({ query }) => {
    const employee = employeeBy(query.employeeId);
    return {
      offlineStores: offlineStores(employee).length,
      newOloOffRequests: employee.storeId.flatMap((id) => requestsOf(id, 'PENDING')).length,
    };
  }),
  route('adapter', 'GET', '/v1/olo/offlineStores', ({ query }) => ({
    storeInfoList: offlineStores(employeeBy(query.employeeId)),
  })),
  route('adapter', 'GET', '/v1/olo/pendingRequestsList', ({ query }) => ({
    requestsList: requestsOf(query.storeId, 'PENDING'),
  })),
  route('adapter', 'POST', '/v1/olo/resume', ({ body, now }) => {
    const request = resumeRequest(body.requestId, now);
    return { ...request, actions: body.actions ?? [] };
  }),
  route(
    'gateway',
    'GET',
    '/notification-service/v1/announcement-mgmt/user/{empId}/announcements/count',
    ({ params }) => ({ count: unread[params.empId]?.announcements ?? 0 }),
  ),
  route(
    'gateway',
    'GET',
    '/notification-service/v1/systemnotification-mgmt/user/{empId}/systemnotification/count',
    ({ params }) => ({ count: unread[params.empId]?.notifications ?? 0 }),
  ),
];
