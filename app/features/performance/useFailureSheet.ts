import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { NAVIGATION, navigate } from '@/core/navigation';
import { isEmpty } from '@/core/utils';
import type { Requested } from '@/state/useRequest';

/**
 * Opens a sheet with the error after a failed request, and retries once when people come back. After
 * a second failure the screen itself shows the error, so that people can select something else.
 */
export const useFailureSheet = ({ isLoading, error, reload }: Requested<unknown>) => {
  const isOnTop = useIsFocused();
  const load = useRef({ isRunning: false, hasFailed: false, isRetry: false });

  const follow = useEffectEvent(() => {
    const { isRunning, isRetry } = load.current;
    const hasFailed = isRunning && !isLoading && !isEmpty(error);
    load.current = { isRunning: isLoading, hasFailed, isRetry: isRetry && !isEmpty(error) };
    if (hasFailed && isOnTop && !isRetry) navigate(NAVIGATION.FAILURE_REQUEST, { error });
  });
  useEffect(() => follow(), [isLoading]);

  const retry = useEffectEvent(() => {
    if (!load.current.hasFailed) return;
    load.current.isRetry = true;
    reload();
  });
  useEffect(() => {
    if (isOnTop) retry();
  }, [isOnTop]);
};
