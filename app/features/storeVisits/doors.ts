import { ShowToastMessage } from '@/components/messages/toast';
import { NAVIGATION, navigate, navigateBack } from '@/core/navigation';
import { getStoreID, isUserCbhPlusUser, isUserCM, isUserGdmOrStoreManager } from '@/core/session';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { discardDraft, isBeingSent, openDraft } from '@/state/drafts';
import type { RequestLog } from '@/state/requests';
import type { Visit, VisitedStore } from './records';
import { getOpenVisit, getVisitOngoingStatus, resetState, type StoreBeatState } from './state';
import { getStoreWithAddress } from './texts';

/** To the next step of a start: sheets upon sheets would leave the screen below in the dark. */
export const stepOn: typeof navigate = (...next) => {
  navigateBack();
  navigate(...next);
};

/** To the visit itself: the steps that led there are over. */
export const enterVisit = (storeData: VisitedStore) => {
  navigate(NAVIGATION.HOME2);
  navigate(NAVIGATION.VISIT_ONGOING, { storeData });
};

/** Of a visit that is over nothing stays here; `form` names its draft. */
export const leaveVisit = (form = '') => {
  const { dispatch } = getStore();
  dispatch(discardDraft(form));
  dispatch(resetState());
};

/** A new visit begins with nothing of the last one. */
export const startVisit = () => {
  getStore().dispatch(resetState());
  navigate(NAVIGATION.STORE_BEAT_LOCATION_PERMISSION);
};

/** The start of a visit to a store is a form of its own: notes are taken meanwhile. */
export const openStartForm = ({ storeId }: VisitedStore) => openDraft(`visit start ${storeId}`, {});

/** Whether a visit is about to begin: the server has not answered yet, or the answer was lost. */
const isStarting = ({ visitId, storeId = '' }: Visit) =>
  !visitId && isBeingSent(getStore().getState(), openStartForm({ storeId }).id);

/** Goes on with the visit that is open, or starts one. */
export const openVisit = () => {
  const state = getStore().getState().storeBeatState as StoreBeatState & RequestLog;
  const { onGoingStatusData: status, startVisitData: started } = state.answeredFor;
  const { onGoingVisitStatus: isOpen } = state.onGoingStatusData;
  const visit = getOpenVisit(state);
  // The status may not know yet of a visit that this phone has started or is about to start, and one
  // that can't be had says nothing.
  const isOver = isOpen === false && !isStarting(visit) && (status?.at ?? 0) >= (started?.at ?? 0);
  const { storeId, storeAddress: address } = isOver ? {} : visit;
  if (storeId) return navigate(NAVIGATION.VISIT_ONGOING, { storeData: { storeId, address } });
  if (!isOpen) return startVisit();
  // The server has sent no record of it: nobody can go on with it yet, nor start another.
  ShowToastMessage(getText('unableToFetch'));
  getStore().dispatch({ ...getVisitOngoingStatus(), isSilent: true });
};

/** What has been visited: one's own store, one's own visits, or those of all who report to one. */
export const openVisits = () => {
  if (isUserCbhPlusUser()) return navigate(NAVIGATION.VISIT_DASH_BOARD);
  if (isUserCM()) return navigate(NAVIGATION.STORE_VISIT_LIST);
  if (!isUserGdmOrStoreManager()) return;
  const gdmStore = getStoreID();
  const { employeeDetails } = getStore().getState().homeState;
  const store = employeeDetails?.stores.find(({ storeId }) => storeId === gdmStore);
  navigate(NAVIGATION.VISIT_LIST_DATA, {
    isFromStore: true,
    data: { storeId: gdmStore, address: getStoreWithAddress(store ?? {}), gdmStore },
  });
};
