import type { AnySlice } from '@/core/slice';
import { StorageUtils } from '@/core/storage';
import type { AppAction, AppState } from '@/core/store';
import { initially } from './initially';

export const FORGET_ANSWERS = 'FORGET_ANSWERS';

/**
 * Drops server answers of the named slice, or of all: such as a record that crashes a screen.
 * Choices and drafts stay.
 */
export const forgetAnswers = (slice?: string): AppAction => ({ type: FORGET_ANSWERS, slice });

/**
 * Also drops what people chose on all screens, in case that crashes one. Drafts, unsent data and
 * the session stay.
 */
export const forgetChoices = (): AppAction => ({ type: FORGET_ANSWERS, andChoices: true });

/**
 * Marks the answers of the named slice, or of all, as stale: open screens fetch again and show the
 * old ones meanwhile.
 */
export const outdateAnswers = (slice?: string): AppAction => ({
  type: FORGET_ANSWERS,
  slice,
  isOutdated: true,
});

export const withoutAnswers = (
  slices: readonly AnySlice[],
  state: AppState,
  { slice: only, isOutdated, andChoices }: AppAction,
) => {
  const held = state as unknown as Record<string, object>;
  const fieldsOf = ({ initial, answers, transient, forNextEmployee }: AnySlice) => {
    if (isOutdated) return answers.filter((field) => field === 'askedFor');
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

/**
 * The next start ignores the saved answers. The current run keeps them for the screens that work.
 */
export const distrustAnswers = () => StorageUtils.setDataWithKey(DISTRUSTED, true);

/** At a start: drops the saved answers if the last run asked for it. */
export const forgetDistrusted = async (): Promise<AppAction[]> => {
  if (!(await StorageUtils.getDataWithKey(DISTRUSTED))) return [];
  StorageUtils.setDataWithKey(DISTRUSTED, false);
  return [forgetAnswers()];
};
