/*
 * Merges the entries that a screen lists with the draft stored under `form`. The draft holds only
 * ticked entries, so a ref remembers the values of the others. `atFirst` fills an empty draft
 * once.
 */
import { useCallback, useEffect, useRef } from 'react';
import type { RequestEntry } from '../entries';
import { useFormEnd, useRequestForm } from '../requestForm';

/** The ticked items of a request. Unticked ones keep their values. */
export const useTicks = (form: string, listed: RequestEntry[], atFirst: RequestEntry[]) => {
  const { entries: ticked, setEntries, toggle: change, id, isSending } = useRequestForm(form);
  useFormEnd(form);
  const unticked = useRef(new Map<string, RequestEntry>());
  const hasBegun = useRef(false);

  // Runs after each drawing, because `atFirst` can stay empty until the request has loaded.
  useEffect(() => {
    if (hasBegun.current || atFirst.length === 0) return;
    hasBegun.current = true;
    // A draft that was restored after a restart has its ticks already.
    if (ticked.length === 0) setEntries(atFirst);
  });

  const toggle = useCallback(
    (entry: RequestEntry) => {
      unticked.current.set(entry.positionId, entry);
      change(entry);
    },
    [change],
  );

  // The draft's entry wins, then the remembered one, then the entry as listed.
  const rows = listed.map((entry) => {
    const chosen = ticked.find(({ positionId }) => positionId === entry.positionId);
    return {
      entry: chosen ?? unticked.current.get(entry.positionId) ?? entry,
      isTicked: chosen !== undefined,
    };
  });
  return {
    rows,
    ticked: rows.flatMap(({ entry, isTicked }) => (isTicked ? [entry] : [])),
    toggle,
    id,
    isSending,
  };
};
