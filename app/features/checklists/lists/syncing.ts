import dayjs from 'dayjs';
import { useEffect, useRef } from 'react';
import { isNight } from '@/components/requests/earlier';
import { AppConstants } from '@/core/constants';
import { getLoggedInEmpId } from '@/core/session';
import { isEmpty } from '@/core/utils';
import { useAppState } from '@/state/hooks';
import { nameDraft, readAnswers } from '../merging';
import { getSubmitted, isStuck, isSyncingForChecklist } from '../queue';
import type { ToDoItem } from '../records';
import { DAY, getStartDate, getToday } from '../rules';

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
export const useSubmitted = ({ checklistName }: ToDoItem, store: string) =>
  useAppState(({ ChecklistState }) =>
    getSubmitted(ChecklistState.offlineSyncRequestQueue, {
      owner: getLoggedInEmpId(),
      name: checklistName,
      storeId: store === AppConstants.ALLSTORES ? undefined : store,
    }),
  );

/** A submitted checklist that waits for a decision, unless it is being sent again. */
export const useStuck = (item: ToDoItem, store: string) => {
  const isClosed = useIsClosed(item.checklistName);
  const submitted = useSubmitted(item, store);
  const stuck = submitted && isStuck(submitted) && !isClosed ? submitted : undefined;
  const { storeId, date } = stuck?.data ?? {};
  return { stuck, isNext: storeId === store && date === getStartDate(item.startDate) };
};

/** The names of all checklists of a store that wait for a decision. */
export const useStuckNames = (store: string) =>
  useAppState(({ ChecklistState }) => {
    const names = Object.values(ChecklistState.offlineSyncRequestQueue)
      .filter((entry) => isStuck(entry) && entry.owner === getLoggedInEmpId())
      .filter(({ data }) => store === AppConstants.ALLSTORES || data.storeId === store)
      .map(({ data }) => data.checklistBody.Header.ChecklistName);
    return [...new Set(names)];
  });

/**
 * At night people may still fill yesterday's checklist. Returns its day if they have begun on this
 * phone.
 */
export const useEvening = ({ checklistName, startDate, frequency }: ToDoItem, storeId: string) =>
  useAppState(() => {
    if (!isNight() || getStartDate(startDate) !== getToday()) return undefined;
    const date = dayjs().subtract(1, 'day').format(DAY);
    const Header = { ChecklistName: checklistName, StartDate: startDate };
    const name = (day: string) => nameDraft({ Header }, { storeId, date: day, frequency });
    const isOther = name(date) !== name(getToday());
    return isOther && !isEmpty(readAnswers(name(date), {})) ? date : undefined;
  });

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
