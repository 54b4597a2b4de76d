import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { NAVIGATION, navigate } from '@/core/navigation';
import { isEmpty } from '@/core/utils';
import { useFields } from '@/state/hooks';
import { type Requested, useRequest } from '@/state/useRequest';
import { CategorySummary, fetchStorePerformanceManagersListAction } from './state';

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

/** The signed-in employee in the format of the requests. */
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

/** Loads the employee's stores by category. */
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
