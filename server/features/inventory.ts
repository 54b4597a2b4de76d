/*
 * Answers the inventory calls: reads show which items are off and what was asked for, and posts
 * place, extend, resume, approve, reject or retry a request. The handlers share one list of
 * requests, which the reads reach through allRequests, so that steps that have become due are
 * applied before a status is looked at. A handler first settles whether the employee may use the
 * store and whether the input is valid, and only then changes anything. The changes themselves are
 * made in place by the functions of inventoryRequest, and the replies are shaped by those of
 * inventoryRecords.
 */
import type {
  EarlierItem,
  InventoryInsights,
  InventoryStatus,
  ItemOrder,
  Report,
  ReportQuery,
  RequestProducts,
  StoredRequest,
  StoreWithInventoryRequest,
  TurnOffReply,
} from '../../app/features/inventory/records';
import { refuseWith } from '../core/answer';
import { clock } from '../core/clock';
import { type Call, type Route, routesUnder } from '../core/router';
import { state } from '../core/state';
import { type Employee, storeBy } from '../organisation';
import { approverOf, asSelf, checkRight, needsApproval, spendAccess, storeFor } from './access';
import {
  findItem,
  INVENTORY_CHANNELS,
  INVENTORY_DURATIONS,
  INVENTORY_REASONS,
  inventoryOf,
} from './inventoryCatalogue';
import { inventoryFixtures } from './inventoryFixtures';
import { channelsOf, extensionRecords, itemRecord, productsOf, record } from './inventoryRecords';
import {
  approve,
  extend,
  type InventoryRequest,
  isRunning,
  isUndecided,
  place,
  type RequestedItem,
  reject,
  resume,
  type Span,
  secondsLeft,
  settle,
} from './inventoryRequest';

/** All requests to switch items off. */
const requests = state((now) => ({ all: inventoryFixtures(now) }));

/**
 * Reading is what moves requests on: an approved request whose time has run out becomes COMPLETED
 * here. The result is the shared array itself, so callers must copy it, for instance with filter,
 * before they reverse or sort.
 */
export const allRequests = () => {
  const now = clock.now().getTime();
  for (const request of requests.all) settle(request, now);
  return requests.all;
};

/**
 * Ids are compared as text, because a path or query delivers a string while a body may hold a
 * number. An unknown id is refused with 404 before the store is checked.
 */
const requestFor = (employee: Employee, requestId: unknown) => {
  const request =
    allRequests().find((one) => String(one.requestId) === String(requestId)) ??
    refuseWith(404, 404, `No request ${requestId}`);
  // Called for its check alone; the store it returns isn't needed.
  storeFor(employee, request.storeId);
  return request;
};

const details = ({ employee, query }: Call): StoredRequest => {
  const request = requestFor(employee, query.requestId);
  const items = request.items.map((item) => ({
    ...itemRecord(request, item),
    products: productsOf(request, item),
  }));
  // The items must follow the spread, since record already contains items, but without their
  // products.
  return { ...record(request), items };
};

/**
 * Counts distinct products. Onion affects 101, 102 and 202, Capsicum 101 and 105: together that
 * makes four, not five, because 101 is shared.
 */
const countProducts = (items: RequestedItem[]) =>
  new Set(items.flatMap(({ products }) => products.map(({ menuId }) => menuId))).size;

/**
 * The count can be smaller than the lists of the map together, as a product that needs two of the
 * items is listed under both.
 */
const productsByRequest = ({ employee, params }: Call): RequestProducts => {
  const request = requestFor(employee, params.requestId);
  return {
    requestId: request.requestId,
    productsCount: countProducts(request.items),
    productsMap: Object.fromEntries(
      request.items.map((item) => [item.itemId, productsOf(request, item)]),
    ),
  };
};

/**
 * The status comes from the requests and replaces the constant 1 of the catalogue: 0 is off, 1 is
 * on. A store without an inventory gets an empty object.
 */
const storeInventory = ({ employee, query }: Call) => {
  const { storeId } = storeFor(employee, query.storeID);
  const inventory = inventoryOf(storeId);
  if (!inventory) return {};
  const now = clock.now().getTime();
  // Time is checked per item, since a short item can be back on while the rest of its request is
  // still off. The set holds item ids, so an item listed in two categories, such as I1007, gets
  // the same status in both.
  const off = new Set(
    allRequests()
      .filter((request) => request.storeId === storeId)
      .flatMap((request) => request.items.filter((item) => secondsLeft(request, item, now) > 0))
      .map(({ itemId }) => itemId),
  );
  return {
    inventory: Object.fromEntries(
      Object.entries(inventory).map(([category, items]) => [
        category,
        items.map((item) => ({ ...item, status: off.has(item.productID) ? 0 : 1 })),
      ]),
    ),
  };
};

/**
 * Applied after the duplicates are gone, so it limits different items and not requests.
 */
const MOST_EARLIER = 5;

/** The items that the store has switched off before, latest first, without duplicates. */
const earlierItems = ({ employee, query }: Call): { Items: EarlierItem[] } => {
  const { storeId } = storeFor(employee, query.storeId);
  const seen = new Set<string>();
  // The filter makes a new array, so reverse leaves the shared list alone. Adding to a Set returns
  // the Set, which is truthy, so the later filter keeps the first occurrence of an id and
  // remembers it in one expression. It has to run after reverse, or the oldest occurrence would
  // win.
  const Items = allRequests()
    .filter((request) => request.storeId === storeId && request.status === 'COMPLETED')
    .reverse()
    .flatMap((request) => request.items.map((item) => ({ request, item })))
    .filter(({ item }) => !seen.has(item.itemId) && seen.add(item.itemId))
    .slice(0, MOST_EARLIER)
    .map(({ request, item }) => {
      // Takes out the fields that are renamed below and the channel statuses, which this reply
      // leaves out.
      const { itemId, reason, inventoryAllChannelStatuses, ...fields } = itemRecord(request, item);
      return {
        ...fields,
        id: itemId,
        reasons: reason,
        channels: channelsOf(item),
        impacted_products: findItem(storeId, itemId)?.impacted_products,
      };
    });
  return { Items };
};

/**
 * OFF takes precedence over PENDING: a store with one running and one undecided request is OFF. A
 * running request with a waiting extension meets both conditions and also gives OFF.
 */
const storeStatus = ({ employee, query, now }: Call): InventoryStatus => {
  const { storeId } = storeFor(employee, query.storeId);
  const time = now.getTime();
  const ofStore = allRequests().filter((request) => request.storeId === storeId);
  const off = ofStore.filter((request) => isRunning(request, time));
  const isPending = ofStore.some(isUndecided);
  // Running requests are either APPROVED or still APPROVAL_INITIATED. In the second state the
  // switching isn't finished, so the timer doesn't run and the button is disabled.
  const list = off.map((request) => ({
    id: request.requestId,
    status: request.status,
    approvedOn: new Date(request.approvedAt ?? request.placedAt).toISOString(),
    disableCTA: request.status !== 'APPROVED',
    items: request.items.map((item) => {
      // The duration is the full length in minutes, whereas remainingTime below is in seconds.
      const { duration, eodFlag, otrFlag } = itemRecord(request, item);
      return {
        id: item.itemId,
        name: item.name,
        duration,
        eodFlag,
        otrFlag,
        runningTimer: request.status === 'APPROVED',
        channels: channelsOf(item),
        impactedProduct: productsOf(request, item),
        remainingTime: secondsLeft(request, item, time),
      };
    }),
  }));
  return {
    list: list.reverse(),
    inventoryStatus: off.length > 0 ? 'OFF' : isPending ? 'PENDING' : 'ON',
    // Items without a fixed end aren't counted, as the home explains.
    inventoryItemCount: list.flatMap(({ items }) =>
      items.filter(({ remainingTime, otrFlag }) => remainingTime > 0 && !otrFlag),
    ).length,
  };
};

/** Each tab includes several states. */
const TABS: Record<string, string[]> = {
  APPROVED: ['APPROVED', 'COMPLETED', 'RESUME_INITIATED', 'APPROVAL_INITIATED'],
  FAILED: ['FAILED', 'FAILURE'],
};

/** The newest come first. */
const report = ({ employee, body }: Call): Report => {
  // Empty statuses or categories mean no restriction, but without store ids nothing is found.
  const { storeIds = [], categories = [], statuses = [], ...query } = body as ReportQuery;
  for (const storeId of storeIds) storeFor(employee, storeId);
  // A status without a tab stands for itself: FAILED and PENDING become FAILED, FAILURE and
  // PENDING.
  const wanted = statuses.flatMap((status) => TABS[status] ?? [status]);
  const { fromDuration, toDuration } = query;
  // Extensions become entries of their own beside their request and are filtered by their own time
  // and status. One matching item is enough to keep an entry, with all of its items.
  const inventoryRequests = allRequests()
    .filter(({ storeId }) => storeIds.includes(storeId))
    .flatMap((request) => [record(request), ...extensionRecords(request)])
    .filter(({ inventoryRequestStatus: status = '', submissionTimeStamp = 0, items = [] }) => {
      // Records hold whole seconds, the dates of the query are compared in milliseconds.
      const placedAt = submissionTimeStamp * 1000;
      return (
        placedAt >= query.fromDate &&
        placedAt <= query.toDate &&
        (wanted.length === 0 || wanted.includes(status)) &&
        items.some(
          ({ category = '', duration = 0 }) =>
            (categories.length === 0 || categories.includes(category)) &&
            duration >= (fromDuration ?? 0) &&
            duration <= (toDuration ?? Infinity),
        )
      );
    })
    .reverse();
  // Entries of extensions have no approval time, so a request counts only if its own entry was
  // found and approved. Going through the requests instead of the entries keeps each one from
  // being counted twice.
  const turnedOff = allRequests().filter(({ requestId }) =>
    inventoryRequests.some((one) => one.requestId === requestId && one.approvalTimeStamp),
  );
  const items = turnedOff.flatMap((request) => request.items);
  return {
    itemsTurnedOffCount: items.length,
    productsTurnedOffCount: countProducts(items),
    inventoryRequests,
  };
};

const insights = ({ employee, query }: Call): InventoryInsights => {
  // A missing date becomes NaN, and as comparisons with NaN are false, nothing is found then.
  const [from, until] = [Number(query.fromDateTime), Number(query.toDateTime)];
  // The request must have been approved, but the period is compared with the time when it was
  // placed.
  const isAsked = ({ storeId, approvedAt, placedAt }: InventoryRequest) =>
    employee.storeId.includes(storeId) &&
    approvedAt !== null &&
    placedAt >= from &&
    placedAt <= until;
  const found = allRequests().filter(isAsked);
  // Stores without a matching request don't appear. The ids are numbered before the sorting below,
  // so they don't show the rank.
  const stores = [...new Set(found.map(({ storeId }) => storeId))].map((storeId, index) => {
    const items = found.filter((one) => one.storeId === storeId).flatMap((one) => one.items);
    return {
      id: index + 1,
      storeId,
      storeAddress: storeBy(storeId).storeAddress,
      totalOffProducts: countProducts(items),
      totalOffItems: items.length,
    };
  });
  // The total adds up the stores, so a product that is off in two stores counts twice here, though
  // only once within each store.
  return {
    allInventoryStoresInsight: {
      totalOffProducts: stores.reduce((sum, { totalOffProducts }) => sum + totalOffProducts, 0),
      totalOffRequests: found.length,
    },
    inventoryStoreInsights: stores.sort((a, b) => b.totalOffProducts - a.totalOffProducts),
  };
};

/**
 * Returns minutes for a clock-like text: 1:30 gives 1 * 60 + 30 = 90. Text that doesn't match
 * falls back to 0:00, and zero is refused, so both cases end in the same answer.
 */
const spanOf = (duration: unknown): Span => {
  if (duration === 'EOD' || duration === 'OTR') return duration;
  const [hours, minutes] = /^(\d+):(\d\d)$/.exec(String(duration))?.slice(1).map(Number) ?? [0, 0];
  return hours * 60 + minutes || refuseWith(400, 1206, 'Please choose a duration');
};

const orderedItem = (
  storeId: string,
  { itemId, reason, duration, channel, turnOffProducts = [] }: ItemOrder,
): RequestedItem => {
  const item = findItem(storeId, itemId) ?? refuseWith(400, 1207, `The store has no ${itemId}`);
  if (!reason) refuseWith(400, 1208, 'Please choose a reason');
  // ALL isn't in the list of channels, so it is accepted separately below; everything else is
  // refused.
  const known = INVENTORY_CHANNELS.find((name) => name === channel);
  return {
    itemId: item.productID,
    name: item.productName ?? '',
    category: item.category ?? '',
    reason: String(reason),
    channel:
      known ?? (channel === 'ALL' ? 'ALL' : refuseWith(400, 1207, 'Please choose a channel')),
    span: spanOf(duration),
    products: turnOffProducts,
  };
};

/** Whether the request needs approval. It must name an approver unless it is free to pass. */
const waits = (employee: Employee, kind: string, approver: unknown, items: RequestedItem[]) => {
  // Number turns EOD and OTR into NaN, so needsApproval can't compare these with a limit in the
  // usual way.
  const choices = items.map(({ span, reason }) => ({ duration: Number(span), reason }));
  const mustWait = needsApproval(employee, kind, choices);
  if (!approver && mustWait) refuseWith(403, 1212, 'The request needs an approval');
  // A named approver makes the request wait even if it could pass without one.
  return Boolean(approver);
};

const replyOf = ({ requestId, storeId }: InventoryRequest): TurnOffReply => ({
  requestId,
  storeId,
});

/**
 * Checks the complete order before the caller changes anything, so one invalid item refuses all of
 * them.
 */
const itemsOf = ({ body }: Call, storeId: string) => {
  const items: ItemOrder[] = body.items ?? [];
  if (items.length === 0) refuseWith(400, 1207, 'Please choose an item');
  return items.map((item) => orderedItem(storeId, item));
};

const stop = (call: Call) => {
  const { employee, body, now } = call;
  const { storeId } = storeFor(employee, body.storeId);
  const items = itemsOf(call, storeId);
  const isWaiting = waits(employee, 'stop_inventory', body.approverEmployeeCode, items);
  // One more than the highest id. The fixtures use 70101 to 70129, so the first new request gets
  // 70130. An empty list would give -Infinity, so this relies on the fixtures.
  const requestId = Math.max(...requests.all.map((one) => one.requestId)) + 1;
  const { employeeCode: requester } = employee;
  const approver = approverOf(employee);
  const request = place({ requestId, storeId, requester, approver, items }, now.getTime());
  requests.all.push(request);
  // Without waiting, the requester is recorded as the approver, replacing the one given to place.
  if (!isWaiting) {
    approve(request, requester, now.getTime());
    spendAccess(employee, 'stop_inventory');
  }
  return replyOf(request);
};

/**
 * Also accepts a request that is still being switched off, as long as one item has time left.
 */
const runningRequest = ({ employee, body, now }: Call) => {
  const request = requestFor(employee, body.requestId);
  if (!isRunning(request, now.getTime())) refuseWith(409, 1205, 'The request is not running');
  return request;
};

const extendItems = (call: Call) => {
  const { employee, body, now } = call;
  const request = runningRequest(call);
  // A request has room for one waiting extension; a second one would overwrite it.
  if (request.extension) refuseWith(409, 1210, 'An extension waits for approval already');
  const items = itemsOf(call, request.storeId);
  const isWaiting = waits(employee, 'extend_inventory', body.approverEmployeeCode, items);
  // An extension adds to the span: 90 minutes extended by 45 end 135 minutes after the approval.
  // Items that the request doesn't contain are ignored.
  extend(request, items, employee.employeeCode, now.getTime(), isWaiting);
  if (isWaiting) request.approver = approverOf(employee);
  else spendAccess(employee, 'extend_inventory');
  return replyOf(request);
};

/**
 * Resumes all items of the request together and drops an extension that still waits.
 */
const resumeItems = (call: Call) => {
  checkRight(call.employee, 'resume');
  const request = runningRequest(call);
  resume(request, call.now.getTime());
  return replyOf(request);
};

/**
 * Undecided means pending or with a waiting extension. Refusing everything else keeps a second
 * decision from restarting a request that is already switched off.
 */
const toDecide = ({ employee, body }: Call) => {
  checkRight(employee, 'approve');
  const request = requestFor(employee, body.requestId);
  if (!isUndecided(request)) refuseWith(409, 1211, 'The request has been decided already');
  return request;
};

const retry = ({ employee, query, now }: Call) => {
  const request = requestFor(employee, query.requestId);
  if (!request.canRetry) refuseWith(409, 1213, 'The request cannot be tried again');
  // Cleared first, so that the same failure can't be retried twice. The approval then sets a new
  // start time, and the durations count from there.
  request.canRetry = false;
  approve(request, request.approver, now.getTime());
};

/**
 * Every tab other than PENDING is treated as the one for running requests.
 */
const isInTab = (request: InventoryRequest, tab: string) =>
  tab === 'PENDING' ? isUndecided(request) : isRunning(request, clock.now().getTime());

/**
 * Keeps the order of the employee's own stores and lists a store once, however many of its
 * requests match.
 */
const storesWith = ({ storeId: own }: Employee, tab: string): StoreWithInventoryRequest[] => {
  const found = allRequests().filter((request) => isInTab(request, tab));
  return own
    .filter((id) => found.some(({ storeId }) => storeId === id))
    .map((id) => {
      const { storeId, storeCode, storeAddress } = storeBy(id);
      return { storeId, storeCode, storeAddress };
    });
};

const { get, post } = routesUnder('adapter', '/v1/inventory');

export const inventoryRoutes: Route[] = [
  get('channels', () => INVENTORY_CHANNELS.map((name, index) => ({ id: index + 1, name }))),
  get('durations', () =>
    INVENTORY_DURATIONS.map((duration, index) => ({ id: index + 1, duration })),
  ),
  get('reasons', () => INVENTORY_REASONS.map((reason, index) => ({ id: index + 1, reason }))),
  get('inventoryDetails', storeInventory),
  get('previousRequest', earlierItems),
  get('getStoreStatus', storeStatus),
  get('inventoryDetailsByRequest', details),
  get('masterInventoryDetailsByRequestId', details),
  get('getProductsByRequestId/{requestId}', productsByRequest),
  get(
    'filterCategories',
    asSelf(
      ({ employee }) => [
        ...new Set(employee.storeId.flatMap((id) => Object.keys(inventoryOf(id) ?? {}))),
      ],
      'employeeId',
    ),
  ),
  get('insights', asSelf(insights, 'employeeId')),
  get(
    'storeListing',
    asSelf(
      ({ employee }) => ({
        offlineStores: storesWith(employee, 'APPROVED').length,
        newInventoryOffRequests: storesWith(employee, 'PENDING').length,
      }),
      'employeeId',
    ),
  ),
  get(
    'storeInfoByStatus',
    asSelf(
      ({ employee, query }) => storesWith(employee, query.inventoryRequestStatus),
      'employeeId',
    ),
  ),
  post('report', asSelf(report, 'employeeId')),
  post('stop', asSelf(stop, 'createdByUserEmployeeCode')),
  post('extend', asSelf(extendItems, 'createdByUserEmployeeCode')),
  post('resume', resumeItems),
  post(
    'approve',
    asSelf((call) => {
      // The argument is evaluated first, so a refusal in toDecide leaves the request untouched.
      approve(toDecide(call), call.employee.employeeCode, call.now.getTime());
    }, 'approverEmployeeCode'),
  ),
  post(
    'reject',
    asSelf((call) => {
      const { employee, body, now } = call;
      // For a waiting extension the comments go to its refusal, and the request itself goes on.
      reject(toDecide(call), employee.employeeCode, now.getTime(), body.approverComments);
    }, 'rejectedByUserEmployeeCode'),
  ),
  post('retry', retry),
];
