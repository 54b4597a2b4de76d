// Several phones change the same record, and the server replaces it as a whole. This tells who has
// changed what. Lists and records are compared as texts.

/** The values of a record's fields. */
export type Texts = Record<string, string>;

/**
 * What the server had when this phone last saw it, by field. What it had before this phone's own
 * saves may follow: a server's copy can lag behind, and that is nobody's change.
 */
export type Seen = Record<string, readonly string[] | undefined>;

/** Who has changed a field since. Undefined if both have the same. */
export type Change = 'here' | 'there' | 'both' | undefined;

const findChange = (seen: readonly string[], here: string, there: string): Change => {
  if (here === there) return undefined;
  if (seen.includes(there)) return 'here';
  return here === seen[0] ? 'there' : 'both';
};

/**
 * Compares the fields that this phone and the server have. A field that was never seen counts as
 * changed here.
 */
export const findChanges = (seen: Seen, here: Texts, there: Texts): Record<string, Change> =>
  Object.fromEntries(
    Object.keys(there)
      .filter((field) => field in here)
      .map((field) => [
        field,
        findChange(seen[field] ?? [there[field]], here[field], there[field]),
      ]),
  );

/** What the phone has seen once it knows these values of the server. */
export const see = (seen: Seen, there: Texts, changes: Record<string, Change>): Seen => {
  const known = Object.entries(there).map(([field, text]) => {
    const before = seen[field];
    const isKnown = before && (changes[field] === 'here' || before[0] === text);
    return [field, isKnown ? before : [text]];
  });
  return { ...seen, ...Object.fromEntries(known) };
};

/** For a copy that can't lag. */
export const getLatest = (seen: Seen): Seen =>
  Object.fromEntries(Object.entries(seen).map(([field, texts]) => [field, texts?.slice(0, 1)]));

const KEPT = 9;

/** What the phone has seen after the server has accepted these values. */
export const noteSaved = (seen: Seen, saved: Texts): Seen => ({
  ...seen,
  ...Object.fromEntries(
    Object.entries(saved).map(([field, text]) => {
      const before = seen[field] ?? [];
      return [field, before[0] === text ? before : [text, ...before].slice(0, KEPT)];
    }),
  ),
});
