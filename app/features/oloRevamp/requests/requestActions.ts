import { OLOSTATUS } from '@/core/constants';
import { isUserGdmOrStoreManager } from '@/core/session';

interface Request {
  currentStatus?: string | null;
}

const is = ({ currentStatus }: Request, ...words: string[]) => words.includes(currentStatus ?? '');

/** A store doesn't decide on its own requests. */
export const canDecide = (request: Request) =>
  !isUserGdmOrStoreManager() &&
  is(request, OLOSTATUS.PENDING, OLOSTATUS.MODIFICATIONAPPROVALPENDING);

export const canResumeAll = (request: Request) =>
  is(request, OLOSTATUS.ACTIVATED, OLOSTATUS.PARTIALLY_ACTIVATED, OLOSTATUS.MODIFICATIONFAILED);

/** A change is decided from the list only where all that waits is listed. */
export const canDecideInList = (request: Request, isPendingList: boolean) =>
  canDecide(request) && (isPendingList || is(request, OLOSTATUS.PENDING));
