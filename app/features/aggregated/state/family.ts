import type { AppAction } from '@/core/store';
import { requestAction } from '@/network/request';
import type { RequestKind } from '@/state/requests';
import { defineSlice } from '@/state/slice';

/** Whose figures: those of a store, or of all the stores of an employee. */
export interface Whose {
  storeId?: string | string[] | null;
  empId?: string | null;
}

export interface Ask {
  (query: Whose & { pageSize?: string }): AppAction;
  types: readonly string[];
}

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

interface Kind<S> extends Pick<RequestKind<S>, 'results' | 'empty' | 'failed'> {
  ask: Ask;
  /** Names the busy mark and the error. */
  stem: string;
}

/**
 * A slice of figures, by the fields that keep them. Their busy marks and errors lie beside them;
 * screens get all three from `useFigures`.
 */
export const figuresSlice = <S extends object>(
  name: string,
  kinds: { [Field in keyof S & string]: Kind<S> },
) => {
  const rows = Object.entries(kinds) as [keyof S & string, Kind<S>][];
  return defineSlice<S>({
    name,
    omitsNulls: true,
    initial: Object.assign(
      {},
      ...rows.map(([data, { stem }]) => ({
        [data]: {},
        [`${stem}Loader`]: false,
        [`${stem}Error`]: {},
      })),
    ),
    requests: rows.map(([data, { ask, ...rest }]) => ({
      type: ask.types,
      data,
      empty: [],
      ...rest,
    })),
  });
};
