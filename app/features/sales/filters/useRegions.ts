import { getLoggedInEmpId } from '@/core/session';
import { useRequest } from '@/state/useRequest';
import { fetchRegionFilterData } from '../state';

/** The places that somebody can narrow the figures to. */
export const useRegions = () => {
  const employeeId = getLoggedInEmpId();
  return useRequest(
    'SalesDetailsFilterState',
    'regionData',
    () => fetchRegionFilterData(employeeId),
    [employeeId],
  );
};
