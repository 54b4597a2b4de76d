import { useEffect, useRef } from 'react';
import { isEmpty } from '@/core/utils';
import { useAppState } from './hooks';
import type { Requested } from './useRequest';

/** For figures that nothing else asks for anew: what failed offline does so when the phone is back. */
export const useWhenOnline = <T>(request: Requested<T>): Requested<T> => {
  const isOnline = useAppState(({ connectivityReducer }) => connectivityReducer.isConnected);
  const { error, reload } = request;
  const hasFailed = !isEmpty(error);
  const isMissed = useRef(false);
  useEffect(() => {
    if (!isOnline) isMissed.current = hasFailed;
    else if (isMissed.current) {
      isMissed.current = false;
      reload();
    }
  }, [isOnline, hasFailed, reload]);
  return request;
};
