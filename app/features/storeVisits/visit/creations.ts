import { getStore } from '@/core/store';
import { getFormId, isBeingSent } from '@/state/drafts';
import type { Visit } from '../records';

/** The forms of the visit's tasks and tickets that were sent and have no answer yet. */
export const findCreations = ({ visitId, storeId }: Visit) =>
  Object.entries(getStore().getState().draftState.awaited).flatMap(([id, write]) => {
    const of = write?.of;
    const isOfVisit = of !== undefined && [visitId, storeId].includes(of);
    return isOfVisit && id.startsWith(getFormId('')) ? [id] : [];
  });

const PATIENCE = 10_000;

/** Resolves when these forms have their answers, but a hung one mustn't keep the visit open. */
export const waitForCreations = (visit: Visit) =>
  new Promise<void>((resolve) => {
    const { getState, subscribe } = getStore();
    const isWaiting = () => findCreations(visit).some((id) => isBeingSent(getState(), id));
    if (!isWaiting()) return resolve();
    const finish = () => {
      stop();
      clearTimeout(timer);
      resolve();
    };
    const stop = subscribe(() => {
      if (!isWaiting()) finish();
    });
    const timer = setTimeout(finish, PATIENCE);
  });
