import { type RequestKind, stemOf } from './requests';
import { defineSlice } from './slice';

type Kind<S> = Omit<RequestKind<S>, 'data' | 'loader' | 'error'> & {
  /** The error's field where the stem doesn't give it. */
  error?: string;
};

/**
 * A slice that only holds dashboard figures, one request per field. Screens read them with
 * `useRequest`. `common` applies to all of the requests.
 */
export const figuresSlice = <S extends object>(
  name: string,
  kinds: { [Field in keyof S & string]: Kind<S> },
  common?: Partial<Kind<S>>,
) => {
  const requests = Object.entries<Kind<S>>(kinds).map(([data, kind]) => ({
    data,
    stem: stemOf(data),
    empty: {},
    ...common,
    ...kind,
  }));
  return defineSlice<S>({
    name,
    omitsNulls: true,
    initial: Object.assign(
      {},
      ...requests.map(({ data, stem, error = `${stem}Error` }) => ({
        [data]: {},
        [`${stem}Loader`]: false,
        [error]: {},
      })),
    ),
    requests: requests as RequestKind<S>[],
  });
};
