import { getLoggedInEmpId } from '@/core/session';
import { useRequest } from '@/state/useRequest';
import { fetchRegionFilterData } from '../state';

/** Loads the regions that the employee can filter by. */
export const useRegions = () => {
  const employeeId = getLoggedInEmpId();
  return useRequest(
    'SalesDetailsFilterState',
    'regionData',
    () => fetchRegionFilterData(employeeId),
    [employeeId],
  );
};
