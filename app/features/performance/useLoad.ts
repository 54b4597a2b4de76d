import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { NAVIGATION, navigate } from '@/core/navigation';
import { isEmpty } from '@/core/utils';
import { useFields } from '@/state/hooks';
import { type Requested, useRequest } from '@/state/useRequest';
import { CategorySummary, fetchStorePerformanceManagersListAction } from './state';

/**
 * A load that fails tells why on a sheet, and whoever comes back from there tries again. If that
 * fails, too, the screen itself says so: people may want to choose something else there.
 */
export const useFailureSheet = ({ isLoading, error, reload }: Requested<unknown>) => {
  const isOnTop = useIsFocused();
  const load = useRef({ isRunning: false, hasFailed: false, isRetry: false });

  const follow = useEffectEvent(() => {
    const { isRunning, isRetry } = load.current;
    const hasFailed = isRunning && !isLoading && !isEmpty(error);
    load.current = { isRunning: isLoading, hasFailed, isRetry: isRetry && isLoading };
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

/** Who is signed in, as the questions name people. */
export const useOneself = () => {
  const { employeeDetails } = useFields('homeState', 'employeeDetails');
  return { employeeCode: employeeDetails?.employeeCode, role: employeeDetails?.appRole };
};

export const useReportees = () => {
  const oneself = useOneself();
  return useRequest(
    'StorePerformance',
    'storePerformanceManagerList',
    () => fetchStorePerformanceManagersListAction(oneself),
    [oneself.employeeCode],
  );
};

/** The employee's stores by category. */
export const useSummary = (atFocus = false) => {
  const oneself = useOneself();
  return useRequest(
    'StorePerformance',
    'categorySummary',
    () => CategorySummary(oneself),
    [oneself.employeeCode],
    { atFocus },
  );
};
