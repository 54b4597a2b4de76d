import type { Entry, Keys } from './choice';

/**
 * The keys of the ticked rows of a list, and whether each was ticked by itself: the others were
 * ticked with all. The row for all of them has no key: it follows from theirs.
 */
export type Ticks = ReadonlyMap<string, boolean>;

/** For whoever wants nobody; a list whose last tick was taken back is only empty. */
export const NOBODY: Ticks = new Map();

const keysOf = (entries: readonly Entry[]) => entries.map(({ key }) => key);

export const startTicks = (entries: readonly Entry[], chosen: Keys): Ticks =>
  chosen?.length === 0
    ? NOBODY
    : new Map((chosen ?? keysOf(entries)).map((key) => [key, chosen !== null]));

/** Also of those that a search hides: two of three found ones are not all. */
export const isAllTicked = (ticks: Ticks, entries: readonly Entry[]) =>
  entries.length > 0 && entries.every(({ key }) => ticks.has(key));

export const tick = (ticks: Ticks, key: string): Ticks => {
  const next = new Map(ticks);
  if (!next.delete(key)) next.set(key, true);
  return next;
};

/** A press on the row for all: it ticks what is shown. */
export const tickAll = (
  ticks: Ticks,
  entries: readonly Entry[],
  shown: readonly Entry[],
): Ticks => {
  if (isAllTicked(ticks, entries)) return new Map();
  const chosen = [...ticks].filter(([, isChosen]) => isChosen);
  return new Map([...keysOf(shown).map((key) => [key, false] as const), ...chosen]);
};

export const search = (entries: readonly Entry[], text: string): readonly Entry[] => {
  const words = text.trim().toLowerCase();
  if (!words) return entries;
  return entries.filter(({ text, detail = '' }) =>
    [text, detail].some((shown) => shown.toLowerCase().includes(words)),
  );
};

/** What is chosen once people confirm. What a search hides counts only if it was ticked by itself. */
export const take = (ticks: Ticks, entries: readonly Entry[], shown: readonly Entry[]): Keys => {
  const visible = new Set(keysOf(shown));
  const taken = keysOf(entries).filter(
    (key) => ticks.get(key) || (ticks.has(key) && visible.has(key)),
  );
  return taken.length === entries.length ? null : taken;
};
