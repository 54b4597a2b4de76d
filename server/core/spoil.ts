/** Damages the fields of an answer; with `null` also its lists. */
export type Spoiling = {
  how: 'null' | 'missing' | 'type';
  /** In each of the `turns` other fields are damaged. Counts from 0. */
  turn: number;
  turns: number;
};

const turnOf = (path: string, turns: number) => {
  let hash = 5381;
  for (const letter of path) hash = (hash * 33 + letter.charCodeAt(0)) >>> 0;
  return hash % turns;
};

const ofOtherType = (value: unknown) => {
  if (Array.isArray(value)) return 'odd';
  if (value && typeof value === 'object') return ['odd'];
  return typeof value === 'string' ? { odd: true } : 'odd';
};

const change = (value: unknown, spoiling: Spoiling, path: string): unknown => {
  if (Array.isArray(value)) {
    const entries = value.map((entry, index) => change(entry, spoiling, `${path}.${index}`));
    return spoiling.how === 'null' ? [null, ...entries] : entries;
  }
  if (!value || typeof value !== 'object') return value;
  const { how, turn, turns } = spoiling;
  return Object.fromEntries(
    Object.entries(value).flatMap(([name, held]) => {
      const field = `${path}.${name}`;
      if (turnOf(`${how}${field}`, turns) !== turn) return [[name, change(held, spoiling, field)]];
      if (how === 'missing') return [];
      return [[name, how === 'null' ? null : ofOtherType(held)]];
    }),
  );
};

/** Always damages the same fields of the same address. */
export const spoil = (body: unknown, spoiling: Spoiling, address: string) =>
  change(JSON.parse(JSON.stringify(body)), spoiling, address);
