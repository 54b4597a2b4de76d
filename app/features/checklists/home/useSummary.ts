import { useAtTime } from '@/components/useClock';
import { AppConstants } from '@/core/constants';
import { getUserType } from '@/core/session';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { useAfterSync } from '../lists/syncing';
import { getToday, showGDMSummaryView } from '../rules';
import { fetchChecklistSummary, getStoreIds } from '../state';

/** Loads today's checklists to fill, or the completion for people who fill none. */
export const useSummary = () => {
  const isToDo = useAppState(() => showGDMSummaryView(getUserType()));
  const storeIds = useAppState(({ homeState }) =>
    // For deputies with a single store selected.
    getUserType() === AppConstants.DYDM ? [homeState.selectedStore].filter(Boolean) : getStoreIds(),
  );
  const today = useAtTime(getToday);
  const request = useRequest(
    'ChecklistState',
    'widgetSummary',
    () => storeIds.length > 0 && fetchChecklistSummary(today, storeIds),
    [today, isToDo, ...storeIds],
    { atFocus: true },
  );
  useAfterSync(request.refresh);
  return { isToDo, request };
};
