import type { Stage } from '../../app/features/rainMode/records';
import {
  approve,
  extend,
  place,
  RESTRICTIONS,
  reject,
  type StoredRequest,
} from './rainModeRequest';

const MINUTE = 60_000;
const STORE = 'KRV67022';
const LINE_MANAGER = '10020';

type Step = (request: StoredRequest, at: number) => void;

const approved: Step = (request, at) => approve(request, LINE_MANAGER, at);

/** Sets a state that can't be reached otherwise. */
const stuck =
  (status: StoredRequest['status'], detail: string): Step =>
  (request) =>
    Object.assign(request, { status, detail });

const processed =
  (isProcessingForClosure: boolean, failures: Record<string, string>): Step =>
  (request, at) => {
    const systems = ['OLO', 'POS', 'DMS', 'SDS'].map((system): Stage => {
      const info = failures[system];
      return {
        stageType: 'PROCESSING',
        isSuccess: !info,
        createdDateTime: new Date(at).toISOString(),
        isProcessingForClosure,
        ...(info && { processingStatus: `${system}_FAILED`, info }),
      };
    });
    request.stages.push(...systems);
  };

/** One request in each state, the newest first. */
const WAYS: Step[][] = [
  [],
  [approved],
  [approved, (request, at) => extend(request, 60, at)],
  [
    approved,
    processed(false, { POS: 'The counter does not answer', DMS: 'Riders keep the old area' }),
    stuck('ACTIVE', 'Partially Processed'),
  ],
  [approved, stuck('ACTIVE', 'Deactivation in Progress')],
  [approved, stuck('PENDING', 'Approved & Processing')],
  [(request) => reject(request, LINE_MANAGER)],
  [approved, stuck('CLOSED', 'Failed')],
  [approved, stuck('CLOSED', 'Restrictions Ended')],
  [
    approved,
    processed(true, { OLO: 'Discounts could not be switched on again' }),
    stuck('CLOSED', 'Ended Partially'),
  ],
  [stuck('CLOSED', 'Expired')],
  [approved, stuck('CLOSED', 'Closed')],
];

export const REASONS = [
  { reasonId: 1, reason: 'Heavy rain' },
  { reasonId: 2, reason: 'Waterlogged roads' },
  { reasonId: 3, reason: 'Thunderstorm' },
  { reasonId: 4, reason: 'Too few riders' },
];

const FIRST_ID = 80201;

export const rainModeFixtures = (now: Date): StoredRequest[] => {
  const midnight = new Date(now).setHours(0, 0, 0, 0);
  const today = WAYS.map((steps, index) => {
    // All of them are from today, even shortly after midnight.
    const at = Math.max(midnight, now.getTime() - (index + 1) * 5 * MINUTE);
    const request = place(
      {
        id: FIRST_ID + WAYS.length - index,
        storeId: STORE,
        requester: LINE_MANAGER,
        approver: LINE_MANAGER,
        minutes: 240,
        restrictions: index === 1 ? [{ restrictionType: 'PRE_ORDER_RESTRICTION' }] : RESTRICTIONS,
        reason: REASONS[index % REASONS.length],
      },
      at,
    );
    for (const step of steps) step(request, at);
    return request;
  });
  // The inbox of the manager has a notification about this one.
  const earlier = place(
    {
      id: 80101,
      storeId: 'KRV66120',
      requester: '10010',
      approver: LINE_MANAGER,
      minutes: 90,
      restrictions: RESTRICTIONS.slice(2),
      reason: { reason: 'Others', other: 'The underpass is flooded' },
    },
    now.getTime() - 26 * 60 * MINUTE,
  );
  stuck('CLOSED', 'Expired')(earlier, earlier.placedAt);
  return [...today, earlier];
};
