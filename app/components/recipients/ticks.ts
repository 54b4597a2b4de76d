import type { Entry, Keys } from './choice';

/** The keys of the ticked rows of a list. The row for all of them has none: it follows from theirs. */
export type Ticks = ReadonlySet<string>;

/** For whoever wants nobody; a list whose last tick was taken back is only empty. */
export const NOBODY: Ticks = new Set();

const keysOf = (entries: readonly Entry[]) => entries.map(({ key }) => key);

export const startTicks = (entries: readonly Entry[], chosen: Keys): Ticks =>
  chosen?.length === 0 ? NOBODY : new Set(chosen ?? keysOf(entries));

/** Also of those that a search hides: two of three found ones are not all. */
export const isAllTicked = (ticks: Ticks, entries: readonly Entry[]) =>
  entries.length > 0 && entries.every(({ key }) => ticks.has(key));

export const tick = (ticks: Ticks, key: string): Ticks => {
  const next = new Set(ticks);
  if (!next.delete(key)) next.add(key);
  return next;
};

/** A press on the row for all: it ticks what is shown. */
export const tickAll = (ticks: Ticks, entries: readonly Entry[], shown: readonly Entry[]): Ticks =>
  new Set(isAllTicked(ticks, entries) ? [] : keysOf(shown));

export const search = (entries: readonly Entry[], text: string): readonly Entry[] => {
  const words = text.trim().toLowerCase();
  if (!words) return entries;
  return entries.filter(({ text, detail = '' }) =>
    [text, detail].some((shown) => shown.toLowerCase().includes(words)),
  );
};

/** What is chosen once people confirm: only rows that they see. */
export const take = (ticks: Ticks, entries: readonly Entry[], shown: readonly Entry[]): Keys => {
  const taken = keysOf(shown).filter((key) => ticks.has(key));
  return taken.length === entries.length ? null : taken;
};
