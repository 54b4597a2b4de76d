/*
 * Decides whether an employee's request takes effect at once or which approver it goes to. Both
 * exported functions turn the chosen channels or items into plain pairs of duration and reason,
 * and look up level, counter and conditions by request and counter kind. One shared check then
 * judges them, and if it fails, the approver comes from the same access record. Nothing is stored
 * or changed on the way.
 */
import {
  ACCESS_LEVELS,
  type INVENTORY_REQUEST_COUNTER_TYPE,
  type INVENTORY_REQUEST_TYPES,
  type REQUEST_COUNTER_TYPE,
  REQUEST_TYPES,
} from '@/core/constants/shared';
import { isEmpty } from './empty';

export interface Approver {
  name?: string;
  mobile?: string;
  employeeId?: string;
}

interface Approval {
  approver?: Approver | null;
  nextLevelApprover?: Approver | null;
}

/** What an employee may request without approval, or what a request asks for. */
interface Terms {
  duration?: number | string | null;
  reason?: string | null;
}

/** Access levels by request kind and counters by counter kind. */
type Access = Record<string, string | number | undefined>;
type Conditions = Record<string, Terms[] | undefined>;

export interface OloAccessRecord {
  oloAccess?: Access;
  oloApproval?: Approval;
  oloConditions_NoApproval?: Conditions;
}

export interface InventoryAccessRecord {
  inventoryAccess?: Access;
  inventoryApproval?: Approval;
  inventoryConditions_NoApproval?: Conditions;
}

interface ChosenChannel extends Terms {
  /** The additional time of an extension. */
  stopFor?: Terms['duration'];
}

interface ChosenItem {
  duration?: Terms['duration'];
  durationForExtend?: Terms['duration'];
  /** Set if the item is still on. */
  reasons?: string | null;
  /** Set if it is off already. */
  reason?: string | null;
}

/**
 * Durations must be strictly equal, so 30 covers neither "30" nor 15. Null and undefined count as
 * the same, and reasons are compared without regard to case.
 */
const covers = (allowed: Terms, asked: Terms) =>
  (allowed.duration ?? undefined) === (asked.duration ?? undefined) &&
  allowed.reason?.toLowerCase() === asked.reason?.toLowerCase();

const needsNoApproval = (
  level: Access[string],
  counter: Access[string],
  allowed: Terms[] | undefined,
  asked: Terms[],
) => {
  switch (level) {
    case ACCESS_LEVELS.ACCESS_FULL:
      return true;
    case ACCESS_LEVELS.ACCESS_FULL_COUNT:
      // A missing counter becomes NaN, which isn't above 0, so approval is needed.
      return Number(counter) > 0;
    case ACCESS_LEVELS.ACCESS_FULL_CONDITIONAL:
      // Without the length check an empty request would pass, since every() is true for an empty
      // list. Each entry needs a single term that matches both its duration and its reason.
      return (
        asked.length > 0 && asked.every((each) => allowed?.some((terms) => covers(terms, each)))
      );
    // Unknown and missing levels need approval too.
    default:
      return false;
  }
};

/**
 * The next level steps in when the approver is empty, such as {}; a null result is turned into
 * undefined.
 */
const defaultApprover = (approval: Approval | undefined) =>
  (isEmpty(approval?.approver) ? approval?.nextLevelApprover : approval?.approver) ?? undefined;

/** Who has to approve an OLO request; "" when it takes effect without approval. */
export const getApproverDetails = (
  requestType: keyof typeof REQUEST_TYPES,
  access: OloAccessRecord | null | undefined,
  channels: ChosenChannel[] | null | undefined,
  counterType: keyof typeof REQUEST_COUNTER_TYPE,
): Approver | '' | undefined => {
  // Other request kinds have no duration, so they match only terms without one.
  const durationOf = (channel: ChosenChannel) => {
    if (requestType === REQUEST_TYPES.stop_olo) return channel.duration;
    return requestType === REQUEST_TYPES.extend_olo ? channel.stopFor : undefined;
  };
  const free = needsNoApproval(
    access?.oloAccess?.[requestType],
    access?.oloAccess?.[counterType],
    access?.oloConditions_NoApproval?.[requestType],
    (channels ?? []).map((channel) => ({ duration: durationOf(channel), reason: channel.reason })),
  );
  return free ? '' : defaultApprover(access?.oloApproval);
};

/** Who has to approve an inventory request; "" when it takes effect without approval. */
export const getInventoryApproverDetails = (
  requestType: keyof typeof INVENTORY_REQUEST_TYPES,
  access: InventoryAccessRecord | null | undefined,
  items: ChosenItem[] | null | undefined,
  counterType: keyof typeof INVENTORY_REQUEST_COUNTER_TYPE,
): Approver | '' | undefined => {
  // With || an extension of 0 falls back to the item's duration, where ?? would keep the 0.
  const free = needsNoApproval(
    access?.inventoryAccess?.[requestType],
    access?.inventoryAccess?.[counterType],
    access?.inventoryConditions_NoApproval?.[requestType],
    (items ?? []).map((item) => ({
      duration: item.durationForExtend || item.duration,
      reason: item.reasons || item.reason,
    })),
  );
  return free ? '' : defaultApprover(access?.inventoryApproval);
};
