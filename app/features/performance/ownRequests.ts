import { useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { CategorySummary, fetchStorePerformanceManagersListAction } from './state';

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
