import { AppConstants } from '@/core/constants';
import { CORPORATE_ROLES, DYDM_ROLES, GDM_ROLES, USER_GDM } from '@/core/constants/shared';

/** The app role of a server role. */
export const getAppRole = (role: string | null | undefined) => {
  if (role && GDM_ROLES.includes(role)) return AppConstants.GDM;
  if (role && DYDM_ROLES.includes(role)) return AppConstants.DYDM;
  if (role && CORPORATE_ROLES.includes(role)) return AppConstants.CORPORATE;
  return AppConstants.DM;
};

interface RollOut {
  rolledOutForAllStores?: boolean;
  locations?: string[];
}

interface Employee {
  /** As the server sends it: a shift manager isn't a "GDM" here. */
  appRole?: string;
  storeId?: string[];
}

/** Whether the OLO features are open to the employee's store; only a store manager is held back. */
export const isOLORolledOutStore = (
  rollOut: RollOut | null | undefined,
  employee: Employee | null | undefined,
): boolean => {
  const storeId = employee?.storeId;
  if (!rollOut?.locations || rollOut.rolledOutForAllStores) return true;
  if (!storeId?.length || employee?.appRole !== USER_GDM) return true;
  return rollOut.locations.includes(storeId[0]);
};

const NEW_ROLES = new Map<unknown, string>([
  ['SM', 'SM'],
  ['Shift Manager', 'SM'],
  ['DYDM', 'GDM'],
  ['GDM', 'GDM'],
  ['AM', 'CM'],
  ['DM', 'CM'],
  ['CH', 'CBH'],
  ['ZM', 'CBH'],
  ['RM', 'RBH'],
]);

/** The new name of a server role; a role without one keeps its own. */
export const migrateRole = <T extends string | null | undefined>(role: T): T | string =>
  NEW_ROLES.get(role) ?? role;
