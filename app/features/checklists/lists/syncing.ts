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

/** Whether answers of a checklist are being sent from the queue. */
export const useIsSyncing = (checklistName: string) => useSyncing(checklistName, false);

/** Whether a complete checklist is being sent. Single sections don't block the others. */
export const useIsClosed = (checklistName: string) => useSyncing(checklistName, true);

/** A submitted checklist that the server has not accepted yet. */
export const useSubmitted = ({ checklistName, startDate }: ToDoItem, store: string) =>
  useAppState(({ ChecklistState }) =>
    getSubmitted(ChecklistState.offlineSyncRequestQueue, {
      owner: getLoggedInEmpId(),
      name: checklistName,
      storeId: store === AppConstants.ALLSTORES ? undefined : store,
      date: getStartDate(startDate),
    }),
  );

/** The answers that the server has refused, unless they are being sent again. */
export const useRefused = (item: ToDoItem, store: string) => {
  const isClosed = useIsClosed(item.checklistName);
  const submitted = useSubmitted(item, store);
  const refused = submitted?.refusal && !isClosed ? submitted.data : undefined;
  const isNext = refused?.storeId === store && refused.date === getStartDate(item.startDate);
  return { refused, isNext };
};

/** Reloads when queued answers have been sent. */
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
