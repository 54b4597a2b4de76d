import { AppConstants, RAINMODE } from '@/core/constants';
import { getLoggedInEmpId, getStoreID, getUserType } from '@/core/session';
import { getStore } from '@/core/store';
import { toggled } from '@/core/utils/lists';
import { HOURS } from '../HoursPicker';
import type { NewRequest, RainModeRequest, Restriction } from '../records';

/** The fields of the form. */
export interface RequestForm {
  /** The types of the ticked restrictions. Null, the initial value, means all. */
  ticked: string[] | null;
  minutes: number;
  reason: string;
  otherReason: string;
}

export const EMPTY: RequestForm = {
  ticked: null,
  minutes: HOURS.shortest,
  reason: '',
  otherReason: '',
};

/** The store that was selected for the request, or the home's. */
export const getRestrictedStore = () =>
  getStore().getState().rainModeState.selectedStoreForRainMode || getStoreID();

/** The ticked restrictions, latest last. */
export const getTicked = (offered: Restriction[], { ticked }: Pick<RequestForm, 'ticked'>) =>
  ticked
    ? ticked.flatMap(
        (type) => offered.find(({ restrictionType }) => restrictionType === type) ?? [],
      )
    : offered;

/** Ticks or unticks a restriction. */
export const toggle = (ticked: Restriction[], { restrictionType: tapped }: Restriction) =>
  toggled(
    ticked.map(({ restrictionType }) => restrictionType),
    tapped,
  );

const getAddress = (storeId: string) => {
  const stores = getStore().getState().homeState.employeeDetails?.stores;
  return stores?.find((store) => store.storeId === storeId)?.address ?? '';
};

export const createBody = (
  store: string,
  restrictions: Restriction[],
  { minutes, reason, otherReason }: RequestForm,
): NewRequest => ({
  store,
  storeAddress: getAddress(store),
  sender: { senderId: getLoggedInEmpId(), senderType: 'APP_USER' },
  restrictions,
  duration: { durationInMins: minutes },
  reason: { reason, other: reason === RAINMODE.REASON.OTHERS ? otherReason : '' },
});

const { GDM, CORPORATE, ShiftManager, DYDM } = AppConstants;
const ASK_FIRST: unknown[] = [GDM, CORPORATE, ShiftManager, DYDM];

/** Whether a new request takes effect at once. Without a status in the answer the role decides. */
export const holdsAtOnce = ({ requestStatus }: RainModeRequest) =>
  requestStatus?.generalStatus
    ? requestStatus.generalStatus === RAINMODE.STATUS.ACTIVE
    : !ASK_FIRST.includes(getUserType());
