// Several phones change the same record, and the server replaces it as a whole. This tells who has
// changed what. Lists and records are compared as texts.

/** The values of a record's fields. */
export type Texts = Record<string, string>;

interface Known {
  /** What the server had when this phone last saw it. */
  now: string;
  /** People have answered it here since, maybe with the same value. */
  isTouched?: boolean;
  /** What this phone has sent since, if no answer has come. It may have arrived. */
  sent: readonly string[];
  /** What the saves of this phone have replaced. A server's copy that lags behind still has it. */
  older: readonly string[];
}

/** What a phone knows of the server's record. */
export type Seen = Record<string, Known | undefined>;

/** Who has changed a field since. Undefined if both have the same. */
export type Change = 'here' | 'there' | 'both' | undefined;

const findChange = (known: Known, here: string, there: string, mayLag: boolean): Change => {
  const { now, isTouched, sent, older } = known;
  if (here === there) return undefined;
  if ([now, ...sent, ...(mayLag ? older : [])].includes(there)) return 'here';
  return here === now && !isTouched ? 'there' : 'both';
};

const startWith = (now: string): Known => ({ now, sent: [], older: [] });

/**
 * Compares the fields that this phone and the server have. A field that was never seen counts as
 * changed here.
 */
export const findChanges = (
  seen: Seen,
  here: Texts,
  there: Texts,
  mayLag = true,
): Record<string, Change> =>
  Object.fromEntries(
    Object.keys(there)
      .filter((field) => field in here)
      .map((field) => {
        const known = seen[field] ?? startWith(there[field]);
        return [field, findChange(known, here[field], there[field], mayLag)];
      }),
  );

const update = (
  seen: Seen,
  texts: Texts,
  change: (known: Known, text: string, field: string) => Known,
): Seen => ({
  ...seen,
  ...Object.fromEntries(
    Object.entries(texts).map(([field, text]) => [
      field,
      change(seen[field] ?? startWith(text), text, field),
    ]),
  ),
});

const KEPT = 9;

const accept = ({ now, older }: Known, text: string): Known => ({
  now: text,
  sent: [],
  older: now === text ? older : [now, ...older].slice(0, KEPT),
});

/** What the phone knows after people have answered a field. */
export const noteTouched = (seen: Seen, field: string): Seen => {
  const known = seen[field];
  return known ? { ...seen, [field]: { ...known, isTouched: true } } : seen;
};

/** What the phone knows while these values are on their way. */
export const noteSent = (seen: Seen, sending: Texts) =>
  update(seen, sending, (known, text) => ({
    ...known,
    sent: [text, ...known.sent].slice(0, KEPT),
  }));

/** What the phone knows after the server has accepted these values. */
export const noteSaved = (seen: Seen, saved: Texts) => update(seen, saved, accept);

/** After somebody else has saved the record, nothing from before comes back. */
export const withoutOlder = (seen: Seen): Seen =>
  Object.fromEntries(
    Object.entries(seen).map(([field, known]) => [field, known && { ...known, older: [] }]),
  );

/** What the phone knows after it has seen these values of the server. */
export const noteSeen = (seen: Seen, there: Texts, changes: Record<string, Change> = {}) =>
  update(seen, there, (known, text, field) => {
    if (known.sent.includes(text)) return accept(known, text);
    return changes[field] === 'here' || known.now === text ? known : startWith(text);
  });
