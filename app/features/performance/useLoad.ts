import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { NAVIGATION, navigate } from '@/core/navigation';
import { isEmpty } from '@/core/utils';
import { useFields } from '@/state/hooks';
import { type Requested, useRequest } from '@/state/useRequest';
import { CategorySummary, fetchStorePerformanceManagersListAction } from './state';

/** A load that fails tells why on a sheet; whoever comes back from there tries again. */
export const useFailureSheet = ({ isLoading, error, reload }: Requested<unknown>) => {
  const isOnTop = useIsFocused();
  const hasFailed = !isLoading && !isEmpty(error);
  const wasLoading = useRef(false);
  useEffect(() => {
    if (hasFailed && wasLoading.current && isOnTop) navigate(NAVIGATION.FAILURE_REQUEST, { error });
    wasLoading.current = isLoading;
  }, [isLoading, hasFailed, isOnTop, error]);

  const failed = useRef(false);
  failed.current = hasFailed;
  useFocusEffect(
    useCallback(() => {
      if (failed.current) reload();
    }, [reload]),
  );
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
