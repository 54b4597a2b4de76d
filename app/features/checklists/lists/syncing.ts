import { useEffect, useRef } from 'react';
import { getLoggedInEmpId } from '@/core/session';
import { useAppState } from '@/state/hooks';
import { isSyncingForChecklist } from '../queue';

/** Whether answers that waited on the phone are on their way for a checklist of today. */
export const useIsSyncing = (checklistName: string) =>
  useAppState(({ ChecklistState }) =>
    isSyncingForChecklist(
      ChecklistState.offlineSyncRequestQueue,
      getLoggedInEmpId(),
      checklistName,
    ),
  );

/** Asks anew once such answers are sent: the checklists stand differently then. */
export const useAfterSync = (refresh: () => void) => {
  const isSyncing = useAppState(
    ({ ChecklistState }) =>
      ChecklistState.isSyncing ||
      Object.values(ChecklistState.offlineSyncRequestQueue).some((entry) => entry.isSyncing),
  );
  const wasSyncing = useRef(isSyncing);
  useEffect(() => {
    if (wasSyncing.current && !isSyncing) refresh();
    wasSyncing.current = isSyncing;
  }, [isSyncing, refresh]);
};
