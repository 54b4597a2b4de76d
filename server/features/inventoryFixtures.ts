/*
 * Builds the requests that the server starts with, dated relative to the given time. Each one is
 * placed in the past and then led through the steps of its way, mostly with the same functions
 * that serve real calls, so that its status and times fit together. At the end it is settled up to
 * now, which completes those whose time is over.
 */
import { employeeBy, organisation } from '../organisation';
import { approverOf } from './access';
import { findItem, INVENTORY_REASONS, stored } from './inventoryCatalogue';
import {
  approve,
  extend,
  type InventoryRequest,
  place,
  type RequestedItem,
  reject,
  resume,
  type Span,
  settle,
} from './inventoryRequest';

const MINUTE = 60_000;
const OWN_REASON = 'Supplier sent the wrong cheese';

type Step = (request: InventoryRequest, at: number) => void;

/**
 * Settles at the very moment when switching ends, so the request is APPROVED at once and not only
 * after the processing time.
 */
const approved: Step = (request, at) => {
  approve(request, request.approver, at);
  settle(request, request.switchedAt ?? at);
};

/** Removes all further steps, so that a temporary state lasts. */
const stuck =
  (step: Step): Step =>
  (request, at) => {
    step(request, at);
    // Without this time settle finds no due step, and the request stays in its INITIATED state.
    request.switchedAt = null;
  };

/**
 * Sets the status directly and leaves approvedAt null, as no approval comes before it.
 */
const fail =
  (status: 'FAILED' | 'FAILURE', canRetry: boolean): Step =>
  (request) =>
    Object.assign(request, { status, canRetry });

/**
 * The satisfies clause keeps the exact keys, so add accepts only ways that exist here.
 * RESUME_FAILED changes just the active status; the request itself remains APPROVED and running.
 */
const WAYS = {
  PENDING: [],
  APPROVED: [approved],
  APPROVAL_INITIATED: [stuck((request, at) => approve(request, request.approver, at))],
  EXTENSION_PENDING: [
    approved,
    (request, at) =>
      extend(
        request,
        request.items.map((item) => ({ ...item, span: 45 })),
        request.requester,
        at,
        true,
      ),
  ],
  RESUME_INITIATED: [approved, stuck(resume)],
  RESUME_FAILED: [
    approved,
    (request) => {
      request.activeStatus = 'RESUME_FAILURE';
    },
  ],
  REJECTED: [(request, at) => reject(request, request.approver, at, 'Borrow some from next door')],
  FAILED: [fail('FAILED', true)],
  FAILURE: [fail('FAILURE', false)],
} satisfies Record<string, Step[]>;

type What = [itemId: string, span: Span, reason?: string];

const STEP = 2 * MINUTE;

/** Stores with requests in every state, and their requesters. */
const FULL: Record<string, string> = { KRV66120: '10015', KRV71019: '10017' };

/** Stores with one request. */
const OTHERS: [storeId: string, way: keyof typeof WAYS][] = [
  ['KRV66300', 'APPROVED'],
  ['KRV64030', 'PENDING'],
  ['KRV65210', 'PENDING'],
  ['KRV65008', 'FAILED'],
  ['KRV71203', 'EXTENSION_PENDING'],
  ['KRV72011', 'PENDING'],
  ['KRV91003', 'APPROVED'],
  ['KRV91008', 'PENDING'],
];

export const inventoryFixtures = (now: Date) => {
  const all: InventoryRequest[] = [];

  const add = (
    storeId: string,
    way: keyof typeof WAYS,
    minutesAgo: number,
    wanted: What[],
    by?: string,
  ) => {
    const items = wanted.map(([itemId, span, reason = INVENTORY_REASONS[0]]): RequestedItem => {
      const {
        productName = '',
        category = '',
        impacted_products = [],
      } = findItem(storeId, itemId) ?? {};
      const products = impacted_products.map(stored);
      // An item without products, such as the lid I1301, is switched off at the POS only, and so
      // is one with an open end.
      const channel = products.length && span !== 'OTR' ? 'ALL' : 'POS';
      return { itemId, name: productName, category, reason, channel, span, products };
    });
    // Without a given requester, takes the first person of the store in this order of roles. Roles
    // that nobody holds there add nothing to the list.
    const requester =
      by ??
      ['GDM', 'SM', 'DYDM', 'DM'].flatMap(
        (role) =>
          organisation.people.find(
            ({ appRole, storeId: ids }) => appRole === role && ids.includes(storeId),
          )?.employeeCode ?? [],
      )[0];
    const approver = approverOf(employeeBy(requester));
    // Relies on each call adding exactly one request, which keeps the ids unique and consecutive.
    const requestId = 70101 + all.length;
    let at = now.getTime() - minutesAgo * MINUTE;
    const request = place({ requestId, storeId, requester, approver, items }, at);
    // Every step comes two minutes after the one before: an extension of a request placed 25
    // minutes ago is approved at 23 and extended at 21 minutes ago.
    for (const step of WAYS[way] as Step[]) {
      at += STEP;
      step(request, at);
    }
    settle(request, now.getTime());
    all.push(request);
  };

  // Weeks ago, for the figures of longer times.
  const lastMonth = new Date(now);
  // Day 0 is the last day of the previous month, so 15 April becomes 31 March.
  lastMonth.setDate(0);
  const monthAgo = Math.round((now.getTime() - lastMonth.getTime()) / MINUTE);
  add('KRV71004', 'APPROVED', monthAgo, [['I1201', 45]]);
  add('KRV72011', 'APPROVED', monthAgo + 90, [
    ['I1101', 90],
    ['I1006', 45],
  ]);

  // The first request is long over and becomes COMPLETED, which gives the store earlier items.
  for (const [storeId, by] of Object.entries(FULL)) {
    add(
      storeId,
      'APPROVED',
      400,
      [
        ['I1102', 45, INVENTORY_REASONS[2]],
        ['I1301', 30],
      ],
      by,
    );
    add(storeId, 'REJECTED', 200, [['I1006', 90, OWN_REASON]], by);
    add(
      storeId,
      'FAILED',
      150,
      [
        ['I1004', 120, INVENTORY_REASONS[1]],
        ['I1202', 'EOD'],
      ],
      by,
    );
    add(storeId, 'FAILURE', 140, [['I1302', 45]], by);
    add(storeId, 'RESUME_INITIATED', 60, [['I1003', 120]], by);
    // Approved 28 minutes ago, so the first item has 62 minutes left. The OTR item keeps the
    // request running even after the others have ended.
    add(
      storeId,
      'APPROVED',
      30,
      [
        ['I1001', 90],
        ['I1005', 'EOD'],
        ['I1007', 'OTR'],
      ],
      by,
    );
    add(storeId, 'APPROVED', 20, [['I1201', 120, INVENTORY_REASONS[4]]], by);
    add(storeId, 'APPROVAL_INITIATED', 10, [['I1202', 90]], by);
    add(
      storeId,
      'PENDING',
      5,
      [
        ['I1002', 45, INVENTORY_REASONS[1]],
        ['I1101', 30],
      ],
      by,
    );
  }
  for (const [storeId, way] of OTHERS) {
    add(storeId, way, 25, [
      ['I1001', 120],
      ['I1201', 'EOD', INVENTORY_REASONS[3]],
    ]);
  }
  // Of 120 minutes 82 are left, so settling doesn't complete it and the failure stays visible.
  add('KRV71004', 'RESUME_FAILED', 40, [['I1002', 120]]);
  return all;
};
