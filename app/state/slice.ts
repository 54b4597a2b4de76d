import { AppConstants } from '@/core/constants';
import { EMPLOYEE_STORES_KNOWN } from '@/core/sessionActions';
import type { Slice } from '@/core/slice';
import type { AppAction } from '@/core/store';
import { isEmpty, withoutNulls } from '@/core/utils';
import { initially } from './initially';
import { requestChanges } from './requestChanges';
import { declareRequests, NO_REQUESTS, type RequestKind, requestMarks } from './requests';
import { serversOf } from './requestWorkers';

// biome-ignore lint/suspicious/noExplicitAny: payloads are as the server sends them
type Change<S> = (state: S, action: AppAction & { payload?: any }) => Partial<S>;

interface SliceOptions<S>
  extends Pick<Slice<S>, 'name' | 'initial' | 'migrate' | 'forNextEmployee'>,
    Partial<Pick<Slice<S>, 'entries' | 'version'>> {
  /** The server requests. Their data, loading and error fields are handled automatically. */
  requests?: readonly RequestKind<S>[];
  /** Removes null fields from answers before storing them. */
  omitsNulls?: true;
  /** Reducers by action type. Each returns the changed fields. */
  on?: Record<string, Change<S>>;
  /** Fields with a chosen store. They are reset when the employee no longer has that store. */
  chosenStores?: readonly (keyof S)[];
  /** Further fields that are not restored after a restart. */
  transient?: readonly (keyof S)[];
  /** Further fields with server answers, set by reducers of the slice. */
  answers?: readonly (keyof S)[];
}

/** Whether a chosen store is among the employee's stores; "All Stores" always is. */
export const isOwnStore = (chosen: unknown, stores: readonly string[]) => {
  const store = (chosen as { storeId?: string } | null)?.storeId ?? chosen;
  return isEmpty(store) || store === AppConstants.ALLSTORES || stores.includes(store as string);
};

const omitNulls = <S>(kind: RequestKind<S>): RequestKind<S> => ({
  ...kind,
  pick: (answer, ...rest) => {
    const known = withoutNulls(answer);
    return kind.pick ? kind.pick(known, ...rest) : known;
  },
});

export const defineSlice = <S extends object>(options: SliceOptions<S>): Slice<S> => {
  const requests = (options.requests ?? []).map((kind) =>
    options.omitsNulls ? omitNulls(kind) : kind,
  );
  const { name, on = {}, entries = [], version = 1, forNextEmployee } = options;
  const { transient = [], answers = [], chosenStores = [] } = options;
  const initial = requests.length ? { ...options.initial, ...NO_REQUESTS } : options.initial;
  const marks = requestMarks(initial, requests);
  declareRequests(name, initial, requests);
  const answered: Record<string, Change<S> | undefined> = requestChanges(initial, requests);
  /** For a request's result, the slice's own reducer adds to the standard one. */
  const withAnswers = Object.entries(on).map(([type, change]): [string, Change<S>] => [
    type,
    (state, action) => {
      const changed = change(state, action);
      // A slice that starts again has asked for nothing yet.
      const own = changed === options.initial ? initial : changed;
      return { ...answered[type]?.(state, action), ...own };
    },
  ]);
  const changes: Record<string, Change<S> | undefined> = {
    ...answered,
    ...(chosenStores.length && {
      [EMPLOYEE_STORES_KNOWN]: (state, { payload }) =>
        initially(initial, ...chosenStores.filter((field) => !isOwnStore(state[field], payload))),
    }),
    ...Object.fromEntries(withAnswers),
  };
  return {
    name,
    initial,
    transient: [...marks, ...transient],
    answers: [
      ...requests.flatMap(({ data, pages }) =>
        [data, pages?.list].filter((field) => field !== undefined),
      ),
      // Loading flags stay: a running write must not be sent again.
      ...marks.filter((field) => typeof initial[field] !== 'boolean'),
      ...(requests.length ? ['answeredFor' as keyof S] : []),
      ...answers,
    ],
    entries,
    version,
    migrate: options.migrate,
    // What it makes of the slice's own first state knows nothing of the log of requests.
    forNextEmployee: forNextEmployee && ((state) => ({ ...initial, ...forNextEmployee(state) })),
    requests: serversOf(name, initial, requests),
    reducer: (state = initial, action) => {
      const change = Object.hasOwn(changes, action.type) ? changes[action.type] : undefined;
      return change ? { ...state, ...change(state, action) } : state;
    },
  };
};
