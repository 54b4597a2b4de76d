import { isUserGdmOrStoreManager, isUserRbhOrCorp } from '@/core/session';
import { getText } from '@/core/texts';
import { createUrl, isEmpty } from '@/core/utils';
import type { ServerError } from '@/network/apiClient';
import { getReason } from '@/network/refusals';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import type { QuarterId } from './records';
import { resetQuarters } from './state';

export const isIncentivesFinalized = (status?: string | null) => status === 'Finalized';

/** Rounds a payout to whole percents. */
export const formatValue = (value?: string | number | null) => Math.round(Number(value ?? 0)) || 0;

/** People between stores and regions have an incentive of their own and a team. */
export const isMyIncentiveFeatureEnabled = () => !isUserGdmOrStoreManager() && !isUserRbhOrCorp();

/** The query for the policy document of a quarter and an employee. */
export const createReportNavigationPath = (
  quarterId: QuarterId,
  employeeId?: string | number | null,
) => ({
  uriPath: createUrl('quarterId={quarterId}&employeeId={employeeId}', { quarterId, employeeId }),
});

/** The header loads the quarters. Views that depend on them show a retry. */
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

/** The first failed request, with its message and a retry for all of them. */
export const findFailure = (...requests: Failing[]) => {
  const failed = requests.filter(({ error }) => !isEmpty(error));
  if (!failed.length) return undefined;
  const first = failed[0].error as ServerError & { message?: string };
  return {
    error:
      (getReason(first) && (first.error_description || first.message || first.error)) ||
      getText('unableToFetch'),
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
 * True while this screen's data loads, which disables quarters and tabs. Requests of other screens
 * don't count.
 */
export const useIsLoading = (what: keyof typeof LOADERS) =>
  useAppState(({ storeIncentivesState: state }) =>
    ['isQuartersDetailsLoading' as const, ...LOADERS[what]].some((loader) => state[loader]),
  );
