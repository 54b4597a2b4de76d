import { ShowToastMessage } from '@/components/messages/toast';
import { NAVIGATION, navigate, navigateBack, navigateHome } from '@/core/navigation';
import type { ParamsOf } from '@/core/navigation/routes';
import { getStoreID, isUserCbhPlusUser, isUserCM, isUserGdmOrStoreManager } from '@/core/session';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { discardDraft } from '@/state/drafts';
import type { RequestLog } from '@/state/requests';
import type { VisitedManager, VisitedStore } from './records';
import { LAST_WEEK } from './reports/period';
import {
  findBegun,
  getOpenVisit,
  getVisitOngoingStatus,
  openBegun,
  resetState,
  type StoreBeatState,
  setSelectedVisitDuration,
  setUsersCoordinates,
} from './state';
import { getStoreWithAddress } from './texts';

/**
 * Replaces the current sheet by the next one. Stacked sheets would darken the screen behind them.
 */
export const stepOn: typeof navigate = (...next) => {
  navigateBack();
  navigate(...next);
};

/** Closes the sheets of the start and opens the visit. */
export const enterVisit = (storeData: VisitedStore) => {
  navigateHome();
  navigate(NAVIGATION.VISIT_ONGOING, { storeData });
};

/** Forgets a finished visit and its draft (`form`). */
export const leaveVisit = (form = '') => {
  const { dispatch } = getStore();
  dispatch(discardDraft(form));
  dispatch(discardDraft(openBegun().id));
  dispatch(resetState());
};

/** Resets everything for a new visit. */
export const startVisit = () => {
  getStore().dispatch(resetState());
  navigate(NAVIGATION.STORE_BEAT_LOCATION_PERMISSION);
};

/** Opens the running visit or starts one. */
export const openVisit = () => {
  const state = getStore().getState().storeBeatState as StoreBeatState & RequestLog;
  const { onGoingStatusData: status, startVisitData: started } = state.answeredFor;
  const { onGoingVisitStatus: isOpen } = state.onGoingStatusData;
  // The last known status doesn't count if it is older than the visit on this phone, or if it
  // couldn't be loaded.
  const isOver = isOpen === false && (status?.at ?? 0) >= (started?.at ?? 0);
  const { storeId, storeAddress: address } = isOver ? {} : getOpenVisit(state);
  const begun = findBegun();
  if (begun?.position) getStore().dispatch(setUsersCoordinates(begun.position));
  const storeData = storeId ? { storeId, address } : begun;
  if (storeData) return navigate(NAVIGATION.VISIT_ONGOING, { storeData });
  if (!isOpen) return startVisit();
  // The server says that a visit is open, but has sent no record of it.
  ShowToastMessage(getText('unableToFetch'));
  getStore().dispatch({ ...getVisitOngoingStatus(), isSilent: true });
};

/** Opens all visits to a store. */
export const openAllOfStore = (data: ParamsOf<'VisitListData'>['data']) =>
  navigate(NAVIGATION.VISIT_LIST_DATA, { isFromStore: true, data });

/** Opens all visits of a manager. */
export const openAllOfManager = ({ name, role, empId }: VisitedManager) =>
  navigate(NAVIGATION.VISIT_LIST_DATA, {
    isFromStore: false,
    data: { name, role, employeeId: empId },
  });

/** Opens the list of visits that fits the role. */
export const openVisits = () => {
  if (isUserCbhPlusUser()) return navigate(NAVIGATION.VISIT_DASH_BOARD);
  if (isUserCM()) return navigate(NAVIGATION.STORE_VISIT_LIST);
  if (!isUserGdmOrStoreManager()) return;
  const gdmStore = getStoreID();
  const { employeeDetails } = getStore().getState().homeState;
  const store = employeeDetails?.stores.find(({ storeId }) => storeId === gdmStore);
  openAllOfStore({ storeId: gdmStore, address: getStoreWithAddress(store ?? {}), gdmStore });
};

/** The same for the last week, whatever period was chosen before. */
export const openLastWeek = () => {
  getStore().dispatch(setSelectedVisitDuration(LAST_WEEK));
  openVisits();
};
