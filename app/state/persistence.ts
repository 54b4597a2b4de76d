import { AppState as Phone } from 'react-native';
import { recordPageErrors } from '@/core/analytics';
import { tellFeatures } from '@/core/feature';
import type { AnySlice } from '@/core/slice';
import type { AppState, AppStore } from '@/core/store';
import { getItemsUnder, setItems } from '@/platform/secureStore';
import { initially } from './initially';

type Fields = Record<string, unknown>;
type SavedState = Record<string, Fields>;
/** The last written value of each storage key. */
type Written = Map<string, unknown>;
type Slices = readonly AnySlice[];

export const RESTORE_STATE = 'RESTORE_STATE';

/** Debounces writes. */
const WRITE_DELAY = 300;
const RETRY_DELAY = 2000;
/** The app opens without its saved state if the storage takes longer than this. */
const PATIENCE = 3000;
const STEP = 100;

const ROOT = 'root:';
const KEY = /^root:(\w+)@(\d+):(\w+)(?::(.*))?$/s;
const TYPED = /^root:draftState@\d+:typed:/;
const UNREADABLE = Symbol('unreadable');

const pause = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));

/** Counted in steps: time in which a slow start blocks the JS thread must not use it up. */
const timeOut = async () => {
  for (let waited = 0; waited < PATIENCE; waited += STEP) await pause(STEP);
};

/** Each field is a storage item of its own, and so is each entry of the slice's large records. */
const itemsOf = (
  { name, version, initial, transient, entries }: Slices[number],
  state: Fields,
): [string, unknown][] =>
  Object.entries(state).flatMap(([field, value]): [string, unknown][] => {
    if (transient.includes(field)) return [];
    const key = `${ROOT}${name}@${version}:${field}`;
    if (!entries.includes(field)) return value === initial[field] ? [] : [[key, value]];
    return Object.entries(value ?? {}).map(([id, entry]) => [`${key}:${id}`, entry]);
  });

/** Merges saved fields below those that have changed since the start. */
const lay = ({ initial, entries }: Slices[number], below: Fields, above: Fields = {}): Fields => {
  const changed = Object.entries(above).filter(([field, value]) => value !== initial[field]);
  return {
    ...below,
    ...Object.fromEntries(
      changed.map(([field, value]) => [
        field,
        entries.includes(field) ? Object.assign({}, below[field], value) : value,
      ]),
    ),
  };
};

/** The current state with the saved one; changes since the start win. */
export const withSaved = (slices: Slices, saved: SavedState, state: AppState) => {
  const live = state as unknown as SavedState;
  return Object.fromEntries(
    slices.map((slice) => [slice.name, lay(slice, saved[slice.name], live[slice.name])]),
  ) as unknown as AppState;
};

const parse = (text: string | null) => {
  try {
    return JSON.parse(text ?? '');
  } catch {
    return UNREADABLE;
  }
};

const restoreSlice = (slice: AnySlice, versions: Record<string, Fields>, held: Written) => {
  const { name, version, initial, transient, migrate } = slice;
  const { [version]: current, ...others } = versions;
  let state: Fields = initial;
  for (const [other, fields] of Object.entries(migrate ? others : {})) {
    try {
      state = lay(slice, state, migrate?.(fields, Number(other)));
    } catch (error) {
      recordPageErrors(error);
      // Kept, in case that version runs again.
      const prefix = `${ROOT}${name}@${other}:`;
      for (const key of held.keys()) if (key.startsWith(prefix)) held.delete(key);
    }
  }
  return { ...lay(slice, state, current), ...initially(initial, ...transient) };
};

const restore = (slices: Slices, texts: Map<string, string | null>) => {
  const held: Written = new Map();
  const found: Record<string, Record<string, Fields>> = Object.fromEntries(
    slices.map(({ name }) => [name, {}]),
  );
  for (const [key, text] of texts) {
    const [, name, version, field, id] = KEY.exec(key) ?? [];
    if (!found[name]) continue;
    const value = parse(text);
    held.set(key, value);
    if (value === UNREADABLE) continue;
    found[name][version] ??= {};
    const fields = found[name][version];
    fields[field] = id === undefined ? value : Object.assign(fields[field] ?? {}, { [id]: value });
  }
  const saved = slices.map((slice) => [slice.name, restoreSlice(slice, found[slice.name], held)]);
  return { saved: Object.fromEntries(saved) as SavedState, held };
};

/** No write may happen before this has succeeded, or it would replace the saved state. */
const read = async () => {
  for (let wait = 50; ; wait = Math.min(2 * wait, RETRY_DELAY)) {
    try {
      return await getItemsUnder(ROOT);
    } catch {
      await pause(wait);
    }
  }
};

const refuse = async () => {
  throw new Error('The phone has not saved what has changed');
};
let save: () => Promise<void> = refuse;

/**
 * Resolves once all changes are on disk and rejects if they can't be written, such as on a full
 * disk. Wait for it before telling people that something is saved.
 */
export const saveNow = () => save();

const keepSaving = (store: AppStore, slices: Slices, held: Written) => {
  let written = held;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let last = Promise.resolve(true);
  let hasFailed = false;
  let isTold = false;

  /** Writes all changes in one transaction. Resolves to false if that fails. */
  const writeChanges = async () => {
    clearTimeout(timer);
    timer = undefined;
    const state = store.getState() as unknown as SavedState;
    const now: Written = new Map(slices.flatMap((slice) => itemsOf(slice, state[slice.name])));
    const changed = [...new Set([...written.keys(), ...now.keys()])].filter(
      (key) => !Object.is(now.get(key), written.get(key)),
    );
    if (!changed.length) return true;
    try {
      await setItems(
        Object.fromEntries(changed.map((key) => [key, JSON.stringify(now.get(key)) ?? null])),
      );
      written = now;
      hasFailed = isTold = false;
      return true;
    } catch {
      // A single failure may be over with the next attempt.
      if (hasFailed && !isTold && changed.some((key) => TYPED.test(key) && now.has(key))) {
        isTold = true;
        tellFeatures('whenUnsaved');
      }
      hasFailed = true;
      timer ??= setTimeout(write, RETRY_DELAY);
      return false;
    }
  };
  /** Runs one write at a time. Changes of a failed write are part of the next one. */
  const write = () => {
    last = last.then(writeChanges);
    return last;
  };

  save = async () => {
    if (!(await write())) await refuse();
  };
  store.subscribe(() => {
    timer ??= setTimeout(write, WRITE_DELAY);
  });
  // The system may kill an app in the background at any time.
  Phone.addEventListener('change', (phone) => {
    if (phone !== 'active') write();
  });
  write();
};

/** Tells people as soon as they type something: nothing of it is kept. Returns how to stop. */
const warnWhoeverTypes = (store: AppStore) => {
  const stop = store.subscribe(() => {
    if (!Object.keys(store.getState().draftState?.typed ?? {}).length) return;
    stop();
    tellFeatures('whenUnsaved');
  });
  return stop;
};

/**
 * Brings the saved state back, lets others add what they have kept beside it, and then writes what
 * changes. Resolves as soon as the app can open.
 */
export const persistState = (store: AppStore, slices: Slices, then: () => Promise<void>) => {
  const reading = read();
  const restored = reading.then((texts) => {
    const { saved, held } = restore(slices, texts);
    store.dispatch({ type: RESTORE_STATE, payload: saved });
    keepSaving(store, slices, held);
    return then();
  });
  const opensWithout = timeOut().then(() => {
    const stop = warnWhoeverTypes(store);
    reading.then(stop);
  });
  return Promise.race([restored, opensWithout]);
};
