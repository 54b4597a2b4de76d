import { useEffect, useRef } from 'react';
import { isEmpty } from '@/core/utils';
import type { ServerError } from '@/network/apiClient';
import { useAppState } from './hooks';

/** Repeats a request that failed because the phone was offline. */
export const useWhenOnline = (error: ServerError, reload: () => void) => {
  const isOnline = useAppState(({ connectivityReducer }) => connectivityReducer.isConnected);
  const hasFailed = !isEmpty(error);
  const isMissed = useRef(false);
  useEffect(() => {
    if (!isOnline) isMissed.current = hasFailed;
    else if (isMissed.current) {
      isMissed.current = false;
      reload();
    }
  }, [isOnline, hasFailed, reload]);
};
