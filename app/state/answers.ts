import type { Slice } from '@/core/slice';
import type { AppAction, AppState } from '@/core/store';
import { initially } from './slice';

export const FORGET_ANSWERS = 'FORGET_ANSWERS';

/**
 * Drops what servers have answered, such as a record that no screen can draw: in the named slice,
 * or everywhere. What people chose or typed stays.
 */
export const forgetAnswers = (slice?: string): AppAction => ({ type: FORGET_ANSWERS, slice });

// biome-ignore lint/suspicious/noExplicitAny: each slice has a state type of its own
export const withoutAnswers = (slices: readonly Slice<any>[], state: AppState, only?: string) => {
  const held = state as unknown as Record<string, object>;
  const changed = slices
    .filter(({ name }) => only === undefined || name === only)
    .map(({ name, initial, answers }) => [
      name,
      { ...held[name], ...initially(initial, ...answers) },
    ]);
  return { ...state, ...Object.fromEntries(changed) } as AppState;
};
