import { useRef } from 'react';
import { AppConstants } from '@/core/constants';
import { getStoreID } from '@/core/session';
import { useAppState } from '@/state/hooks';

/**
 * Keeps the store that a form was opened with: a push message or a filter may change the app's
 * store meanwhile.
 */
export const useFormStore = (given?: string, read: () => string | null = getStoreID): string => {
  const current = useAppState(read);
  const first = useRef(current);
  if (!first.current || first.current === AppConstants.ALLSTORES) first.current = current;
  return given ?? first.current ?? '';
};
