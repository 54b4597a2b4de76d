import { OLO_HISTORY_STATUS, OLOSTATUS } from '@/core/constants';
import { isUserCorpUser, isUserGdmOrStoreManager } from '@/core/session';
import { asList } from '@/core/utils/asList';
import { may } from '@/state/home';
import type { HistoryEvent } from '../records';

interface Request {
  currentStatus?: string | null;
  oloHistory?: HistoryEvent[] | null;
}

const is = ({ currentStatus }: Request, ...words: string[]) => words.includes(currentStatus ?? '');

/**
 * Stores can't decide on their own requests, and the office only looks at them. Others may at least
 * reject, unless even looking at channels is none of their business.
 */
export const canDecide = (request: Request) =>
  !isUserGdmOrStoreManager() &&
  may('view_olo') &&
  (!isUserCorpUser() || may('approve_olo')) &&
  is(request, OLOSTATUS.PENDING, OLOSTATUS.MODIFICATIONAPPROVALPENDING);

export const canResumeAll = (request: Request) =>
  is(request, OLOSTATUS.ACTIVATED, OLOSTATUS.PARTIALLY_ACTIVATED, OLOSTATUS.MODIFICATIONFAILED);

/** True for requests that are neither pending nor active. */
export const isOver = (request: Request) =>
  is(
    request,
    OLOSTATUS.CLOSED,
    OLOSTATUS.REJECTED,
    OLOSTATUS.STALE,
    OLOSTATUS.PROCESSINGFAILED,
    OLOSTATUS.CLOSUREPROCESSINGFAILED,
    'INAVLID',
  );

/** The change of a running request that waits for a decision. */
export const getAskedChange = (request: Request) =>
  is(request, OLOSTATUS.MODIFICATIONAPPROVALPENDING)
    ? asList(request.oloHistory).findLast(
        ({ oloHistoryEventType: type }) => type === OLO_HISTORY_STATUS.EXTENSION_REQUEST_PLACED,
      )
    : undefined;

/** Changes of requests can be decided only in the list of pending ones, which tells what they are. */
export const canDecideInList = (request: Request, isPendingList: boolean) =>
  canDecide(request) &&
  (is(request, OLOSTATUS.PENDING) || (isPendingList && getAskedChange(request) !== undefined));
