import { isUserGdmOrStoreManager, isUserRbhOrCorp } from '@/core/session';
import { createUrl } from '@/core/utils';
import { useFields } from '@/state/hooks';
import type { QuarterId } from './records';

export const isIncentivesFinalized = (status?: string | null) => status === 'Finalized';

/** A payout in whole percents. */
export const formatValue = (value?: string | number | null) => Math.round(Number(value ?? 0)) || 0;

/** Those between the stores and the regions have an incentive of their own, and reportees. */
export const isMyIncentiveFeatureEnabled = () => !isUserGdmOrStoreManager() && !isUserRbhOrCorp();

/** What the policy document of a quarter and an employee is opened with. */
export const createReportNavigationPath = (
  quarterId: QuarterId,
  employeeId?: string | number | null,
) => ({
  uriPath: createUrl('quarterId={quarterId}&employeeId={employeeId}', { quarterId, employeeId }),
});

/** While anything is on its way that the quarter, the tab or the designation decides on. */
export const useIsLoading = () =>
  Object.values(
    useFields(
      'storeIncentivesState',
      'isQuartersDetailsLoading',
      'isAvailableKpisDetailsLoading',
      'isMyReporteesDetailsLoading',
      'isUserRoleHierarchyLoading',
      'isFilterSlabsRangeLoading',
    ),
  ).some(Boolean);
