import dayjs from 'dayjs';
import { useEffect, useRef } from 'react';
import { isNight } from '@/components/requests/earlier';
import { isEmpty } from '@/core/utils';
import { useAppState } from '@/state/hooks';
import { nameDraft, readAnswers } from '../merging';
import { isWhole } from '../queue';
import type { ToDoItem } from '../records';
import { DAY, getStartDate, getToday } from '../rules';
import { findUnsent } from '../unsent';

/**
 * Whether a card's checklist is being sent by itself, and whether it can't be filled again meanwhile.
 */
export const useSending = (item: ToDoItem, store: string) =>
  useAppState(() => {
    const unsent = findUnsent(item, store).filter(({ refusal }) => refusal === undefined);
    const submitted = unsent.filter(isWhole);
    return {
      isSending: submitted.length > 0 || unsent.some(({ isSyncing }) => isSyncing),
      isClosed: submitted.some(({ isRepeated }) => !isRepeated),
    };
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
