import { useEffect } from 'react';
import type { AppAction, AppState } from '@/core/store';
import { keepAsking } from './keepAsking';
import { CHOICES_MS, useRequest } from './useRequest';

/** The fields of a slice that hold lists. */
type ListOf<Slice> = {
  [Field in keyof Slice & string]: Slice[Field] extends unknown[] ? Field : never;
}[keyof Slice & string];

const PAUSE = 5000;

/** A list that a form needs. It is requested until it has arrived. */
export const useChoices = <Name extends keyof AppState, Field extends ListOf<AppState[Name]>>(
  slice: Name,
  field: Field,
  ask: '' | (() => AppAction),
  about: readonly unknown[] = [],
) => {
  const request = useRequest(slice, field, ask, about, { maxAge: CHOICES_MS });
  const { isLoading, refresh } = request;
  const isMissing = !isLoading && (request.data as unknown[]).length === 0;
  useEffect(() => {
    if (isMissing) return keepAsking(refresh, PAUSE);
  }, [isMissing, refresh]);
  return request;
};
