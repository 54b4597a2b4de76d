/*
 * Answers requests about an employee's stores, the state of a store's ordering channels, and the
 * stores that have channels off. It holds no data of its own: each call combines employees,
 * stores, channels and requests kept by other modules. Approved requests decide which stores count
 * as offline, while pending ones are counted separately as new.
 */
import type { StoreWithRequest } from '../../app/features/olo/records';
import { refuseWith } from '../core/answer';
import { type Route, route } from '../core/router';
import { type Employee, employeeBy, storeBy, storesOf } from '../organisation';
import { accountOf } from './accounts';
import { endOf } from './channelRequest';
import { channelsAt } from './channels';
import { codeOf, durationOf, recordsAt, textOf } from './oloRecords';

const employeeDetails = (employee: Employee) => {
  accountOf(employee.employeeCode);
  const stores = storesOf(employee);
  if (!employee.appRole) refuseWith(403, 1028, 'No role is mapped to the employee');
  // This check has to precede the next one, which reads the first store. Only that first store is
  // tested for being rolled out.
  if (stores.length === 0) refuseWith(403, 1044, 'No store is mapped to the employee');
  if (!stores[0].rolledOut) refuseWith(403, 1044, 'Store not yet rolled out');
  return { ...employee, stores, storesWithName: stores };
};

const storeStatus = (storeId: string, now: Date) => {
  storeBy(storeId);
  // The first approved request wins, then the first pending one. With neither, the request fields
  // below are null.
  const [open] = [...recordsAt([storeId], 'APPROVED'), ...recordsAt([storeId], 'PENDING')];
  return {
    storeId,
    oloEnabled: true,
    requestId: open?.requestId ?? null,
    requestStatus: open?.requestStatus ?? null,
    channelStatus: channelsAt(storeId).map(({ id, channel: channelName, type, hold, isOff }) => {
      const channel = { id, channelName, type: codeOf(type) };
      // Being off takes both a hold and `isOff`; a channel with a hold that is not off is still
      // reported as ON.
      if (!hold || !isOff) return { ...channel, status: 'ON' };
      const { since: actionTimeStamp, stopFor, reason } = hold.requested;
      // Both times are in milliseconds, so this is in seconds. It is rounded and kept from going
      // negative below: an end 90,400 ms ahead gives 90, one already past gives 0.
      const left = (endOf(hold.requested) - now.getTime()) / 1000;
      return {
        ...channel,
        status: 'OFF',
        stopFor,
        actionTimeStamp,
        reason: textOf(reason),
        remainingTime: Math.max(0, Math.round(left)),
      };
    }),
  };
};

/** The employee's stores with channels that are off, and the request behind that. */
const offlineStores = ({ storeId }: Employee): StoreWithRequest[] =>
  storeId.flatMap((id) => {
    const [request] = recordsAt([id], 'APPROVED');
    // `flatMap` drops the empty array, so the result has one entry for each store with an approved
    // request. `storeListing` relies on this when it reports the length as a number of stores.
    if (!request) return [];
    const { storeCode, address } = storeBy(id);
    return {
      storeId: id,
      storeCode,
      address,
      channels: channelsAt(id).filter(({ isOff }) => isOff).length,
      duration: durationOf(request),
      requestId: request.requestId,
    };
  });

export const homeRoutes: Route[] = [
  route('adapter', 'GET', '/v1/users/details', ({ query }) =>
    employeeDetails(employeeBy(query.employeeId)),
  ),
  route('adapter', 'GET', '/v1/olo/storeStatus', ({ query, now }) =>
    storeStatus(query.storeId, now),
  ),
  route('adapter', 'GET', '/v1/olo/storeListing', ({ query }) => {
    const employee = employeeBy(query.employeeId);
    return {
      offlineStores: offlineStores(employee).length,
      newOloOffRequests: recordsAt(employee.storeId, 'PENDING').length,
    };
  }),
  route('adapter', 'GET', '/v1/olo/offlineStores', ({ query }) => ({
    storeInfoList: offlineStores(employeeBy(query.employeeId)),
  })),
];
