import { useEffect, useRef } from 'react';
import { AppConstants } from '@/core/constants';
import { getLoggedInEmpId } from '@/core/session';
import { useAppState } from '@/state/hooks';
import { getSubmitted, isSyncingForChecklist } from '../queue';
import type { ToDoItem } from '../records';
import { getStartDate } from '../rules';

const useSyncing = (name: string, isWhole: boolean) =>
  useAppState(({ ChecklistState }) =>
    isSyncingForChecklist(ChecklistState.offlineSyncRequestQueue, {
      owner: getLoggedInEmpId(),
      name,
      isWhole,
    }),
  );

/** Whether answers that waited on the phone are on their way for a checklist of today. */
export const useIsSyncing = (checklistName: string) => useSyncing(checklistName, false);

/** Whether all of it is on its way: a section keeps nobody from going on with the others. */
export const useIsClosed = (checklistName: string) => useSyncing(checklistName, true);

/** What somebody has submitted for a store, or any of them, and what the server has not taken yet. */
export const useSubmitted = ({ checklistName, startDate }: ToDoItem, store: string) =>
  useAppState(({ ChecklistState }) =>
    getSubmitted(ChecklistState.offlineSyncRequestQueue, {
      owner: getLoggedInEmpId(),
      name: checklistName,
      storeId: store === AppConstants.ALLSTORES ? undefined : store,
      date: getStartDate(startDate),
    }),
  );

/**
 * What the server has refused of a checklist, unless it is being sent again; and whether the way to
 * fill that one leads there.
 */
export const useRefused = (item: ToDoItem, store: string) => {
  const isClosed = useIsClosed(item.checklistName);
  const submitted = useSubmitted(item, store);
  const refused = submitted?.refusal && !isClosed ? submitted.data : undefined;
  const isNext = refused?.storeId === store && refused.date === getStartDate(item.startDate);
  return { refused, isNext };
};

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
