import { OLOSTATUS } from '@/core/constants';
import { isUserCorpUser, isUserGdmOrStoreManager } from '@/core/session';
import { may } from '@/state/home';

interface Request {
  currentStatus?: string | null;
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

/** Changes of requests can be decided only in the list of pending ones. */
export const canDecideInList = (request: Request, isPendingList: boolean) =>
  canDecide(request) && (isPendingList || is(request, OLOSTATUS.PENDING));
