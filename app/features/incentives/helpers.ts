import { isUserGdmOrStoreManager, isUserRbhOrCorp } from '@/core/session';
import { getText } from '@/core/texts';
import { createUrl, isEmpty } from '@/core/utils';
import type { ServerError } from '@/network/apiClient';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import type { QuarterId } from './records';
import { resetQuarters } from './state';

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

/** The header asks for the quarters; what shows one of them offers to ask again if they don't come. */
export const useQuarters = () => {
  const dispatch = useDispatch();
  const { isQuartersDetailsLoading: isLoading, availableQuartersError: error } = useFields(
    'storeIncentivesState',
    'isQuartersDetailsLoading',
    'availableQuartersError',
  );
  return { isLoading, error, reload: () => dispatch(resetQuarters()) };
};

interface Failing {
  error: ServerError;
  reload: () => void;
}

/** What there is to say and do about answers that didn't come; nothing while none has failed. */
export const findFailure = (...requests: Failing[]) => {
  const failed = requests.filter(({ error }) => !isEmpty(error));
  if (!failed.length) return undefined;
  const first = failed[0].error as ServerError & { message?: string };
  return {
    error: first.error_description || first.message || first.error || getText('unableToFetch'),
    onRetry: () => {
      for (const { reload } of failed) reload();
    },
  };
};

const LOADERS = {
  own: ['isAvailableKpisDetailsLoading'],
  people: [
    'isUserRoleHierarchyLoading',
    'isFilterSlabsRangeLoading',
    'isMyReporteesDetailsLoading',
  ],
} as const;

/**
 * While what the screen shows is on its way: another quarter or tab has to wait. What another
 * screen has asked for may never come, and locks nothing here.
 */
export const useIsLoading = (what: keyof typeof LOADERS) =>
  useAppState(({ storeIncentivesState: state }) =>
    ['isQuartersDetailsLoading' as const, ...LOADERS[what]].some((loader) => state[loader]),
  );
