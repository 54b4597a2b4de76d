import { AppConstants } from '@/core/constants';

export interface StoreRecord {
  storeId?: string;
  address?: string;
}

interface EmployeeStores {
  storeId?: string[] | null;
  storesWithName?: StoreRecord[] | null;
  stores?: unknown[] | null;
}

const { ALLSTORES, DM, CORPORATE } = AppConstants;

const withAllStores = <T>(
  stores: T[] | null | undefined,
  allStores: T,
  userType: string | null | undefined,
  plain: boolean,
): T[] => {
  if (!stores?.length) return [];
  const overseesStores = userType === DM || userType === CORPORATE;
  return overseesStores && !plain ? [allStores, ...stores] : stores;
};

/** The employee's store ids, led by "All Stores" for those who oversee several, unless `plain`. */
export const getStoreList = (
  employee: EmployeeStores | null | undefined,
  userType?: string | null,
  plain = false,
) => withAllStores(employee?.storeId, ALLSTORES, userType, plain);

/** Like `getStoreList`, but with addresses. */
export const getStoreListWithName = (
  employee: EmployeeStores | null | undefined,
  userType?: string | null,
  plain = false,
) =>
  withAllStores(
    employee?.storesWithName,
    { storeId: ALLSTORES, address: ALLSTORES },
    userType,
    plain,
  );

/** The text of an entry in a store picker. "All Stores" has their number. */
export const getStoreId = (
  employee: EmployeeStores | null | undefined,
  store: StoreRecord | null | undefined,
) => {
  if (store?.storeId !== ALLSTORES) return store?.storeId ?? '';
  return employee?.stores ? `${ALLSTORES} (${employee.stores.length})` : '';
};
