import { recordPageErrors } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { getStore } from '@/core/store';
import { isEmpty } from '@/core/utils/empty';
import { migrateRole } from '@/core/utils/roles';
import { getUniqueId } from '@/platform/device';

export interface EmployeeStore {
  storeId: string;
  address?: string;
  storeEmail?: string | null;
  [field: string]: unknown;
}

const getState = () => getStore().getState();
const getEmployee = () => getState().homeState.employeeDetails;

const getter =
  <Value, Failure>(read: () => Value, failure: Failure) =>
  (): Value | Failure => {
    try {
      return read();
    } catch (error) {
      recordPageErrors(error);
      return failure;
    }
  };

export const getLoggedInEmpId = getter(() => getState().signUpState.loggedInEmpId, null);

export const isSignedIn = () => !isEmpty(getState().signUpState.loginUserData);

export const getAccessToken = getter(
  () => getState().signUpState.loginUserData.access_token ?? '',
  '',
);

/**
 * Names the visit that goes on, for tasks and tickets that are created in it: their answers may come
 * during the next one. Until the server has given it an id, that is its store.
 */
export const getVisitAtHand = getter(() => {
  const { startVisitData, selectedStoreBeatStore } = getState().storeBeatState;
  return startVisitData.visitId ?? selectedStoreBeatStore;
}, '');

/** The role as the server reports it, such as "AM" or "Shift Manager". */
export const getUserType = getter(() => getEmployee()?.appRole, null);

export const getNewUserRole = getter(() => migrateRole(getEmployee()?.appRole), null);

export const getNewUserType = getter(() => {
  const employee = getEmployee();
  return employee ? migrateRole(employee.appRole.toUpperCase()) : undefined;
}, null);

const { GDM, DM, DYDM, AM, CH, ZM, RM, CORPORATE, ShiftManager, ALLSTORES, NEWROLES } =
  AppConstants;

const hasRole = (...roles: (string | null | undefined)[]) => roles.includes(getUserType());

/** Works in one store. */
export const isUserGdmOrStoreManager = () => hasRole(GDM, ShiftManager, DYDM);

/** Oversees a cluster of stores. */
export const isUserCM = () => hasRole(AM, DM);

/** Oversees clusters. */
export const isUserCBH = () => hasRole(CH, ZM);

/** Oversees a region. */
export const isUserRBH = () => hasRole(RM);

export const isUserCorpUser = () => hasRole(CORPORATE);

export const isUserRbhPlusUser = () => hasRole(CORPORATE, RM);

export const isUserCbhPlusUser = () => hasRole(CH, ZM, CORPORATE, RM);

/** Reports of visits are for those who oversee stores, and for the staff who are visited. */
export const seesVisits = () => isUserGdmOrStoreManager() || isUserCM() || isUserCbhPlusUser();

/** Also for roles that already go by their new names, however they are written. */
export const isUserRbhOrCorp = () =>
  [NEWROLES.RBH, NEWROLES.CORPORATE].some((role) => role.toUpperCase() === getNewUserType());

/** Whoever oversees stores, in any role. */
export const isUserCmAndAbove = () => !isUserGdmOrStoreManager() && !hasRole(NEWROLES.SM);

export const getNewRoleBasedIsGDMOrLower = getter(() => {
  const role = migrateRole(getEmployee()?.appRole);
  return role === NEWROLES.GDM || role === NEWROLES.CM || role === NEWROLES.SM;
}, null);

/** The store that requests and screens work on: one's own, or the one picked on the home screen. */
export const getStoreID = (): string | null => {
  const { userType, storeId, selectedStore } = getState().homeState;
  if (userType === GDM) return storeId;
  return userType === DM || userType === DYDM || userType === CORPORATE ? selectedStore : null;
};

/** True where one store's data are shown, false where all stores' are. */
export const displaySingleStore = () => isUserGdmOrStoreManager() || getStoreID() !== ALLSTORES;

export const getStoreDetailsForGDM = (): EmployeeStore | null => {
  const { userType, employeeDetails } = getState().homeState;
  return (userType === GDM && employeeDetails?.stores?.[0]) || null;
};

export const getLoggedInUserStores = getter(
  () => getEmployee()?.stores.map(({ storeId }) => storeId),
  null,
);

export const getLoggedInUserStoreIds = getter(
  () => getEmployee()?.stores.map(({ storeId }) => ({ storeId })),
  null,
);

export const getFormattedMobileNo = getter(
  () => `******${getState().signUpState.mobileNumber.slice(-4)}`,
  '',
);

export const getDeviceID = async (): Promise<string> => {
  try {
    return await getUniqueId();
  } catch (error) {
    recordPageErrors(error);
    return '';
  }
};

export const checkUserLoggedIn = (employeeDetails: unknown): boolean => !isEmpty(employeeDetails);
