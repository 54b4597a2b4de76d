import { useRef } from 'react';
import { AppConstants } from '@/core/constants';
import { getStoreID } from '@/core/session';
import { useAppState } from '@/state/hooks';

/**
 * The store that a form is about: the one that it was opened with, or else the first that is chosen.
 * A tapped message or the filter of a report may lead the app to others meanwhile.
 */
export const useFormStore = (given?: string, read: () => string | null = getStoreID): string => {
  const current = useAppState(read);
  const first = useRef(current);
  if (!first.current || first.current === AppConstants.ALLSTORES) first.current = current;
  return given ?? first.current ?? '';
};
