import { AppState as Phone } from 'react-native';
import type { Slice } from '@/core/slice';
import type { AppState, AppStore } from '@/core/store';
import { getItems, setItems } from '@/platform/secureStore';

type SavedState = Record<string, object>;
// biome-ignore lint/suspicious/noExplicitAny: each slice has a state type of its own
type Slices = readonly Slice<any>[];

export const RESTORE_STATE = 'RESTORE_STATE';

const keyOf = (slice: string) => `root:${slice}`;

/** Changes that follow each other closely are written together. */
const WRITE_DELAY = 300;

const readSlice = ({ name, initial, transient }: Slices[number], text: string | null) => {
  try {
    const saved = JSON.parse(text ?? 'null');
    if (!saved) return {};
    const marks = Object.fromEntries(transient.map((field) => [field, initial[field]]));
    return { [name]: { ...initial, ...saved, ...marks } };
  } catch {
    return {};
  }
};

const readState = async (slices: Slices): Promise<SavedState> => {
  const texts = await getItems(slices.map(({ name }) => keyOf(name))).catch(() => []);
  return Object.assign({}, ...slices.map((slice, index) => readSlice(slice, texts[index] ?? null)));
};

/**
 * Brings the saved state back, then writes each slice that changes. A slice is one entry of the
 * storage, so a small change costs a small write, and a slice is never saved by half.
 */
export const persistState = async (store: AppStore, slices: Slices) => {
  const restored = await readState(slices);
  store.dispatch({ type: RESTORE_STATE, payload: restored });

  let written = restored;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const write = async () => {
    clearTimeout(timer);
    timer = undefined;
    const state = store.getState() as AppState & SavedState;
    const changed = slices.map(({ name }) => name).filter((name) => state[name] !== written[name]);
    if (!changed.length) return;
    const before = written;
    written = { ...state };
    try {
      await setItems(
        Object.fromEntries(changed.map((name) => [keyOf(name), JSON.stringify(state[name])])),
      );
    } catch {
      // Whatever could not be written is written with the next change.
      written = { ...written, ...Object.fromEntries(changed.map((name) => [name, before[name]])) };
    }
  };

  store.subscribe(() => {
    timer ??= setTimeout(write, WRITE_DELAY);
  });
  // The system may end an app in the background at any moment.
  Phone.addEventListener('change', (phone) => {
    if (phone !== 'active') write();
  });
  write();
};
