/*
 * Builds sample channel requests in many states by replaying the real transitions from
 * `channelRequest` at past times. `add` places a request, runs the steps that `WAYS` lists for the
 * wanted state and then settles everything due by `now`. Status, history and pending steps
 * therefore fit together as they would after real use. Whether an approved request is still
 * running or already closed depends on how long ago it was placed and on its durations.
 */
import type { Reason } from '../../app/features/oloRevamp/records';
import { minutesFrom } from '../core/clock';
import { employeeBy } from '../organisation';
import { approverOf } from './access';
import {
  approve,
  askForChange,
  type ChannelRequest,
  note,
  type Order,
  place,
  type RequestStatus,
  reject,
  resumable,
  resume,
  settle,
} from './channelRequest';

/**
 * In milliseconds, unlike the durations in `stopFor`, which are minutes.
 */
const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

const EAST_STORE_MANAGER = '10016';
/**
 * The order matters to `extend`, which picks the last type that a request lacks.
 */
const ALL = ['ZOMATO', 'SWIGGY', 'OADELIVERY', 'OADITA'];

/**
 * These reason objects are shared by many requests, so a channel's reason must be replaced as a
 * whole and not edited in place.
 */
const rain: Reason = { reasonDetails: 'Rain' };
const power: Reason = { reasonDetails: 'Power Cut' };
const riders: Reason = { reasonDetails: 'Rider Shortage' };
const oven: Reason = { reasonDetails: 'Maintenance Issue', subReason: 'Oven' };
const other: Reason = { reasonDetails: 'Others', other: true, otherReason: 'Road closed' };

type Step = (request: ChannelRequest, at: number) => void;

/**
 * `place` has already stored the approver, so the decision is made in that person's name.
 */
const approved: Step = (request, at) => approve(request, request.approver, at);
const rejected: Step = (request, at) =>
  reject(request, request.approver, at, 'Please try with one channel less');

/** Removes all further steps, so that a temporary state lasts. */
const stuck =
  (step: Step): Step =>
  (request, at) => {
    step(request, at);
    // After an approval this drops the pending `activate`, so the request stays in processing
    // however often it is settled.
    request.steps = [];
  };

/**
 * Sets the end state directly and leaves `steps` alone, so it may only follow a state without
 * pending steps: a newly placed request or a `stuck` one. Without an `event` the history gets no
 * entry for the failure.
 */
const fail =
  (status: RequestStatus, event?: string): Step =>
  (request, at) => {
    request.status = status;
    request.closedAt = at;
    if (event) note(request, at, event, { types: request.channels.map(({ type }) => type) });
  };

/**
 * Asks for 30 more minutes on each channel and adds none. Once approved, a channel stopped for 60
 * minutes has 90, still counted from its original start.
 */
const askForMore: Step = (request, at) => {
  const more = Object.fromEntries(request.channels.map(({ type }) => [type, 30]));
  askForChange(request, { types: [], more, by: request.requester }, at);
};

const extend: Step = (request, at) => {
  // Picks one further channel: a request for SWIGGY alone gets OADITA, one for OADITA gets
  // OADELIVERY. If all four are in the request, the list is empty and only the duration changes.
  const types = ALL.filter((type) => !request.channels.some((one) => one.type === type)).slice(-1);
  askForChange(request, { types, stopFor: 90, reason: riders, by: request.requester }, at);
};

/**
 * Finds channels only once they are "OFF", so the activation must have run before this step.
 */
const resumeAll: Step = (request, at) => resume(request, resumable(request), at);

/**
 * Puts the last channel back as if switching it off had failed. It takes at least two channels for
 * one to remain off.
 */
const failPartly: Step = (request, at) => {
  const lost = request.channels[request.channels.length - 1];
  lost.state = 'RESUMED';
  request.status = 'PARTIALLY_ACTIVATED';
  note(request, at, 'REQUEST_FAILED', { types: [lost.type] });
};

/** The steps that lead to each state, a few minutes apart. */
const WAYS: Record<RequestStatus | 'EXTENDED' | 'EXTENSION_PENDING' | 'RESUMED', Step[]> = {
  EXTENDED: [approved, askForMore, approved],
  EXTENSION_PENDING: [approved, askForMore],
  RESUMED: [approved, resumeAll],
  PENDING: [],
  PROCESSING: [stuck(approved)],
  ACTIVATED: [approved],
  PARTIALLY_ACTIVATED: [approved, failPartly],
  MODIFICATION_APPROVAL_PENDING: [approved, extend],
  MODIFICATION_APPROVED_AND_PROCESSING: [approved, extend, stuck(approved)],
  MODIFICATION_FAILED: [approved, extend, rejected],
  CLOSURE_PROCESSING: [approved, stuck(resumeAll)],
  CLOSED: [approved],
  REJECTED: [rejected],
  STALE: [fail('STALE')],
  PROCESSING_FAILED: [stuck(approved), fail('PROCESSING_FAILED', 'PROCESSING_FAILED')],
  CLOSURE_PROCESSING_FAILED: [
    approved,
    stuck(resumeAll),
    fail('CLOSURE_PROCESSING_FAILED', 'REQUEST_CLOSURE_FAILED'),
  ],
  INAVLID: [fail('INAVLID')],
};

/**
 * Must be longer than the switching time, 4 seconds by default, so that one step's activation is
 * due before the next step.
 */
const STEP_MINUTES = 3;

export const channelFixtures = (now: Date): ChannelRequest[] => {
  const all: ChannelRequest[] = [];

  // "EXTENDED", "EXTENSION_PENDING" and "RESUMED" are no statuses: they end as "ACTIVATED",
  // "MODIFICATION_APPROVAL_PENDING" and "CLOSED". "CLOSED" and "ACTIVATED" take the same way, so
  // `at` must lie far enough back for the one and near enough for the other. A `stepMinutes` of 0
  // suits only ways with at most one step, as a second would run before the activation.
  const add = (
    status: keyof typeof WAYS,
    at: number,
    order: Omit<Order, 'requestId' | 'approver'>,
    stepMinutes = STEP_MINUTES,
  ) => {
    const approver = approverOf(employeeBy(order.requester));
    // Each call adds exactly one request, so the ids run on from 40101 without gaps.
    const request = place({ ...order, approver, requestId: 40101 + all.length }, at);
    let time = at;
    for (const step of WAYS[status]) {
      time += stepMinutes * MINUTE;
      // Completes what fell due since the previous step. Without this, `resumeAll` would still
      // find the request in processing and resume nothing.
      settle(request, time);
      step(request, time);
    }
    // Brings the request up to the present: a stop whose time is over gets closed here, while
    // later steps stay pending.
    settle(request, now.getTime());
    all.push(request);
  };

  const minutesAgo = (minutes: number) => minutesFrom(now, -minutes).getTime();
  const stop = (types: string[], stopFor: number, reason: Reason) =>
    types.map((type) => ({ type, stopFor, reason }));

  // In local time. A month of -1 rolls over to December of the previous year.
  const monthStart = (offset: number) =>
    new Date(now.getFullYear(), now.getMonth() + offset, 1).getTime();
  /**
   * A time in the current month, early enough that the request is over. In the month's first
   * hours there is none, so the request is from the evening before.
   */
  const thisMonth = (part: number) => {
    // Three hours are enough for the longest stops closed this way: 3 minutes until approval, the
    // switching time and 120 minutes.
    const latest = minutesAgo(180);
    // `part` runs from 0, the month's start, to 1, three hours ago. On the 11th at 03:00, a part
    // of 0.5 gives the 6th at 00:00. During the first three hours `latest` lies before the month's
    // start, and `Math.min` picks it.
    return Math.min(latest, monthStart(0) + (latest - monthStart(0)) * part);
  };
  // `day` counts from 0, so 11 means the 12th at 13:00, unless the clocks changed in between.
  const lastMonth = (day: number) => monthStart(-1) + day * DAY + 13 * 60 * MINUTE;

  // These stay until somebody resumes them, as in the adapter service.
  const lasting = (
    storeId: string,
    requester: string,
    status: RequestStatus,
    minutes: number,
    channels: Order['channels'],
  ) => add(status, minutesAgo(minutes), { storeId, requester, channels, overtime: Infinity }, 0);
  // Its time is over, but it was not resumed yet.
  lasting('KRV65008', '10020', 'ACTIVATED', 90, stop(['SWIGGY'], 60, riders));
  // ZOMATO still comes back by itself after 45 minutes; the endless overtime holds only the
  // channel with the latest end, SWIGGY.
  lasting('KRV66300', '10012', 'ACTIVATED', 10, [
    ...stop(['ZOMATO'], 45, rain),
    ...stop(['SWIGGY'], 60, rain),
  ]);
  lasting('KRV64030', '10013', 'PENDING', 8, stop(['OADELIVERY'], 30, power));
  lasting('KRV64030', '10013', 'PENDING', 5, stop(['ZOMATO', 'SWIGGY'], 60, riders));
  lasting('KRV71004', '10014', 'PENDING', 15, stop(['ZOMATO'], 60, rain));

  const ofStore = (storeId: string, requester: string, channels: Order['channels']) => ({
    storeId,
    requester,
    channels,
  });
  const rajouri = (channels: Order['channels']) => ofStore('KRV66120', '10015', channels);
  add('CLOSED', lastMonth(11), rajouri(stop(['ZOMATO', 'SWIGGY'], 90, riders)));
  add('CLOSED', thisMonth(0.3), rajouri(stop(['OADITA'], 60, oven)));
  add('REJECTED', thisMonth(0.7), rajouri(stop(ALL, 120, other)));

  // Ends half a minute after a reset, to demonstrate that.
  const ending = {
    storeId: 'KRV65041',
    requester: '10020',
    channels: stop(['SWIGGY'], 30, riders),
  };
  // The 30 minutes start with the activation, so by default they are over about 34 seconds after
  // `now`. The overtime then keeps the channel off for one more minute before the request closes.
  add('ACTIVATED', minutesAgo(29.5), { ...ending, overtime: 1 }, 0);

  const indiranagar = (channels: Order['channels']) => ofStore('KRV71004', '10014', channels);
  add('CLOSED', minutesAgo(420), indiranagar(stop(['SWIGGY'], 45, riders)));
  add('RESUMED', minutesAgo(300), indiranagar(stop(['ZOMATO', 'OADITA'], 120, oven)));
  add('REJECTED', minutesAgo(120), indiranagar(stop(ALL, 120, other)));
  const koramangala = (channels: Order['channels']) => ofStore('KRV71019', '10017', channels);
  add('CLOSED', lastMonth(9), koramangala(stop(['OADELIVERY'], 120, rain)));
  add('CLOSED', minutesAgo(240), koramangala(stop(['ZOMATO'], 60, rain)));
  // Approved 9 minutes ago, so the three channels come back one after another, in about 21, 51 and
  // 81 minutes.
  add(
    'ACTIVATED',
    minutesAgo(12),
    koramangala([
      ...stop(['ZOMATO'], 30, riders),
      ...stop(['OADELIVERY'], 60, rain),
      ...stop(['OADITA'], 90, oven),
    ]),
  );
  const deputy = (storeId: string, channels: Order['channels']) =>
    ofStore(storeId, '10018', channels);
  add('PENDING', minutesAgo(60), deputy('KRV71203', stop(['ZOMATO', 'SWIGGY'], 45, riders)));
  add('EXTENSION_PENDING', minutesAgo(20), deputy('KRV72011', stop(['OADELIVERY'], 45, power)));
  add('EXTENDED', minutesAgo(25), deputy('KRV72025', stop(['SWIGGY', 'OADITA'], 60, oven)));

  const east = (number: number, channels: Order['channels']) =>
    ofStore(`KRV${91000 + number}`, EAST_STORE_MANAGER, channels);
  const aggregators = ['ZOMATO', 'SWIGGY'];
  // Falls on the 3rd, 8th, 13th and 18th of last month, days that every month has.
  for (const [day, status] of (['CLOSED', 'REJECTED', 'CLOSED', 'CLOSED'] as const).entries()) {
    add(status, lastMonth(5 * day + 2), east(day + 3, stop(aggregators, 120, rain)));
  }
  const over: [RequestStatus, Order['channels']][] = [
    ['CLOSED', stop(aggregators, 60, rain)],
    ['CLOSED', stop(['OADITA'], 45, oven)],
    ['REJECTED', stop(ALL, 240, other)],
    ['CLOSED', stop(['SWIGGY'], 90, riders)],
    ['PROCESSING_FAILED', stop(['ZOMATO'], 30, power)],
    ['CLOSED', stop(ALL, 120, power)],
    ['STALE', stop(['OADITA'], 30, oven)],
    ['CLOSED', stop(['ZOMATO'], 60, riders)],
    ['CLOSURE_PROCESSING_FAILED', stop(aggregators, 60, rain)],
    ['INAVLID', stop(['SWIGGY'], 15, other)],
    ['CLOSED', stop(['OADELIVERY', ...aggregators], 120, riders)],
  ];
  // Spreads the requests evenly: with 11 entries the parts run from 0.5 / 11 to 10.5 / 11, so none
  // sits at either edge. The stores are KRV91013 to KRV91023.
  for (const [index, [status, channels]] of over.entries()) {
    add(status, thisMonth((index + 0.5) / over.length), east(index + 13, channels));
  }
  const open: [RequestStatus, Order['channels']][] = [
    ['ACTIVATED', stop(ALL, 240, power)],
    ['ACTIVATED', stop(ALL, 180, oven)],
    ['ACTIVATED', stop(['ZOMATO'], 120, riders)],
    ['PARTIALLY_ACTIVATED', stop(aggregators, 120, rain)],
    ['MODIFICATION_FAILED', stop(['SWIGGY'], 150, rain)],
    ['CLOSURE_PROCESSING', stop(aggregators, 90, riders)],
    ['MODIFICATION_APPROVED_AND_PROCESSING', stop(aggregators, 90, oven)],
    ['MODIFICATION_APPROVAL_PENDING', stop(['OADITA'], 120, oven)],
    ['PROCESSING', stop(['OADITA'], 60, power)],
    ['PENDING', stop(['OADELIVERY', ...aggregators], 90, riders)],
    ['PENDING', stop(['OADITA'], 30, oven)],
  ];
  // Placed 50, 46 and so on down to 10 minutes ago. Even the longest way, three steps of 3
  // minutes, is done by `now`, and the approved stops are long enough to be still running.
  for (const [index, [status, channels]] of open.entries()) {
    add(status, minutesAgo(50 - 4 * index), east(index + 1, channels));
  }
  // All channels of the store.
  add('ACTIVATED', minutesAgo(6), east(25, stop(['OADELIVERY', ...aggregators], 60, power)));
  return all;
};
