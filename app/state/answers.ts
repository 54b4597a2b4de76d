import type { Slice } from '@/core/slice';
import { StorageUtils } from '@/core/storage';
import type { AppAction, AppState } from '@/core/store';
import { initially } from './initially';

export const FORGET_ANSWERS = 'FORGET_ANSWERS';

/**
 * Drops what servers have answered, such as a record that no screen can draw: in the named slice,
 * or everywhere. What people chose or typed stays.
 */
export const forgetAnswers = (slice?: string): AppAction => ({ type: FORGET_ANSWERS, slice });

/**
 * The same, and what people chose on all screens: where it is to blame, nothing else brings the
 * screen back. What they typed or sent, and who they are, stays.
 */
export const forgetChoices = (): AppAction => ({ type: FORGET_ANSWERS, andChoices: true });

/** Something has changed behind the open screens: they ask anew, and show what they have meanwhile. */
export const doubtAnswers = (): AppAction => ({ type: FORGET_ANSWERS, isDoubt: true });

export const withoutAnswers = (
  // biome-ignore lint/suspicious/noExplicitAny: each slice has a state type of its own
  slices: readonly Slice<any>[],
  state: AppState,
  { slice: only, isDoubt, andChoices }: AppAction,
) => {
  const held = state as unknown as Record<string, object>;
  // biome-ignore lint/suspicious/noExplicitAny: each slice has a state type of its own
  const fieldsOf = ({ initial, answers, transient, forNextEmployee }: Slice<any>) => {
    if (isDoubt) return answers.filter((field) => field === 'askedFor');
    if (!andChoices || forNextEmployee) return answers;
    return [...answers, ...Object.keys(initial).filter((field) => !transient.includes(field))];
  };
  const changed = slices
    .filter(({ name }) => only === undefined || name === only)
    .map((slice) => [
      slice.name,
      { ...held[slice.name], ...initially(slice.initial, ...fieldsOf(slice)) },
    ]);
  return { ...state, ...Object.fromEntries(changed) } as AppState;
};

const DISTRUSTED = 'answersDistrusted';

/** The next start does without the saved answers; those at hand stay for what can draw them. */
export const distrustAnswers = () => StorageUtils.setDataWithKey(DISTRUSTED, true);

/** For the start after that. */
export const forgetDistrusted = async (): Promise<AppAction[]> => {
  if (!(await StorageUtils.getDataWithKey(DISTRUSTED))) return [];
  StorageUtils.setDataWithKey(DISTRUSTED, false);
  return [forgetAnswers()];
};
