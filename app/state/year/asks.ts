import { AppConstants } from '@/core/constants';
import type { AppAction } from '@/core/store';
import { requestAction } from '@/network/request';

/** Whose figures: those of a store, or of all the stores of an employee. */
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
  /** Ends the name of the call for an employee. */
  ending?: string;
  /** The action for an employee has the type of that for a store. */
  hasOneType?: boolean;
}

/** Asks for figures of a store or of an employee, each by a call of its own. */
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
