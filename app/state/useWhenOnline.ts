import { useEffect, useRef } from 'react';
import { isEmpty } from '@/core/utils';
import type { ServerError } from '@/network/apiClient';
import { useAppState } from './hooks';

/** What failed offline is asked for anew when the phone is back. */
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
