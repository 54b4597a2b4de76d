import type { Entry, Keys } from './choice';

/**
 * The ticked rows, by key. The value is true if a row was ticked by itself, and false if it was
 * ticked by "All". The "All" row has no key: its state follows from the others.
 */
export type Ticks = ReadonlyMap<string, boolean>;

/** Somebody has chosen to select nobody. An empty list, in contrast, is no choice. */
export const NOBODY: Ticks = new Map();

const keysOf = (entries: readonly Entry[]) => entries.map(({ key }) => key);

export const startTicks = (entries: readonly Entry[], chosen: Keys): Ticks =>
  chosen?.length === 0
    ? NOBODY
    : new Map((chosen ?? keysOf(entries)).map((key) => [key, chosen !== null]));

/** Includes rows that the search hides: two of three are not all. */
export const isAllTicked = (ticks: Ticks, entries: readonly Entry[]) =>
  entries.length > 0 && entries.every(({ key }) => ticks.has(key));

export const tick = (ticks: Ticks, key: string): Ticks => {
  const next = new Map(ticks);
  if (!next.delete(key)) next.set(key, true);
  return next;
};

/** Toggles the "All" row, which affects the visible rows. */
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

/**
 * The selection once people confirm. Rows that the search hides count only if they were ticked by
 * themselves.
 */
export const take = (ticks: Ticks, entries: readonly Entry[], shown: readonly Entry[]): Keys => {
  const visible = new Set(keysOf(shown));
  const taken = keysOf(entries).filter(
    (key) => ticks.get(key) || (ticks.has(key) && visible.has(key)),
  );
  return taken.length === entries.length ? null : taken;
};
