import { shallowEqual, useDispatch, useSelector } from 'react-redux';
import type { AppState } from '@/core/store';

/** Reads the state. Selectors that build a record redraw only when one of its fields changes. */
export const useAppState = <T>(read: (state: AppState) => T): T =>
  useSelector<AppState, T>(read, shallowEqual);

/** The named fields of a slice: a screen reads those that it shows, and never a whole slice. */
export const useFields = <Name extends keyof AppState, Field extends keyof AppState[Name]>(
  slice: Name,
  ...fields: Field[]
): Pick<AppState[Name], Field> =>
  useAppState(
    (state) =>
      Object.fromEntries(fields.map((field) => [field, state[slice][field]])) as Pick<
        AppState[Name],
        Field
      >,
  );

export { useDispatch };
