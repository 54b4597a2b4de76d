import { AppConstants } from '@/core/constants';
import type { AppAction } from '@/core/store';
import { requestAction } from '@/network/request';

/** The owner of the figures: one or several stores, or an employee with all their stores. */
export interface Whose {
  storeId?: string | string[] | null;
  empId?: string | null;
}

interface Ask {
  (query: Whose & { pageSize?: string }): AppAction;
  types: readonly string[];
}

export const whoseOf = (store: string, empId?: string | null): Whose =>
  store === AppConstants.ALLSTORES ? { empId } : { storeId: store };

interface Asked {
  /** The suffix of the route for an employee. */
  ending?: string;
  /** True if both actions have the same type. */
  hasOneType?: boolean;
}

/** Makes an action creator for figures. Stores and employees have separate routes. */
export const asks = (
  type: string,
  { ending = '_EMPLOYEE', hasOneType = false }: Asked = {},
): Ask => {
  const ofEmployee = type + ending;
  const ask = (data: Whose) => {
    const route = 'storeId' in data ? type : ofEmployee;
    return requestAction(hasOneType ? type : route, { route, data });
  };
  return Object.assign(ask, { types: hasOneType ? [type] : [type, ofEmployee] });
};
