import { type AppAction, type AppState, getStore } from '@/core/store';
import { noteSaved } from '@/core/utils/merge';
import { isLost } from '@/network/refusals';
import { askGateway } from '@/network/request';
import { callServer, isSessionOver } from '@/network/restService';
import { writesOf } from '@/state/requests';
import type * as Visits from '../records';
import {
  forgetBegun,
  getOpenVisit,
  getSeen,
  resetState,
  setOpenVisit,
  setSeenVisit,
  textsOf,
} from './openVisit';

type StoreBeatState = AppState['storeBeatState'];

// `form` is the id of the draft that is locked meanwhile.
export const startStoreVisit = (data: Visits.StartBody, form?: string) =>
  askGateway('START_STORE_VISIT', { data, form });
export const saveStoreVisit = (data: Visits.VisitBody, form?: string) =>
  askGateway('SAVE_VISIT', { data, form });
export const endStoreVisit = (data: Visits.VisitBody, form?: string) =>
  askGateway('END_VISIT', { data, form, fields: { visitId: data.visitId } });
export const abandonStoreVisit = (visitId: string, form?: string) =>
  askGateway('ABANDON_VISIT', { variables: { visitId }, form, fields: { visitId } });

const write = writesOf<StoreBeatState>({
  empty: {},
  // After a failure the status tells whether it has arrived.
  isRepeatable: true,
  outdates: [
    'onGoingStatusData',
    'onGoingStatusDataForCbhAndAbove',
    'visitsDashboardData',
    'myVisitReportsData',
    'visitInfoStoreData',
    'visitedStoresData',
    'analyticsInfoData',
    'visitsListByIdData',
  ],
});

/** What the server refuses isn't begun. What got lost is. */
const start = async (action: AppAction) => {
  try {
    return await callServer(action);
  } catch (error) {
    if (!isLost(error) && !isSessionOver(error)) forgetBegun();
    throw error;
  }
};

/** Without its store the visit couldn't be opened again. */
const withStore = (visit: Visits.Visit, { requestParams: { data } }: AppAction) => ({
  storeId: data.storeId,
  storeAddress: data.storeAddress,
  ...visit,
});

/** After the end of a visit. A late answer must not affect the next one. */
const leave = (answer: unknown, { visitId }: AppAction, state: StoreBeatState) => {
  if (getOpenVisit(state).visitId === visitId) getStore().dispatch(resetState());
  return answer;
};

/** After a save: the phone's copy matches the server's. */
const takeOver = (answer: unknown, { requestParams }: AppAction, state: StoreBeatState) => {
  const { data } = requestParams;
  const visit = getOpenVisit(state);
  if (visit.visitId === data.visitId) {
    getStore().dispatch(setSeenVisit(noteSaved(getSeen(state), textsOf(data))));
    getStore().dispatch(setOpenVisit({ ...visit, ...data }));
  }
  return answer;
};

export const writes = [
  // Saved for a restart, because it has the visit's id until the status is loaded.
  write('START_STORE_VISIT', 'startVisitData', {
    ask: start,
    pick: withStore,
    fresh: false,
    failed: 'keep',
  }),
  write('SAVE_VISIT', 'saveVisitSuccessData', { pick: takeOver }),
  write('ABANDON_VISIT', 'abandonVisitSuccessData', { pick: leave }),
  write('END_VISIT', 'endVisitSuccessData', { pick: leave }),
];
