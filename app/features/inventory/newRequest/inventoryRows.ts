import { type Category, fromListedItem, type RequestEntry } from '../entries';

/** Items with a heading. */
export interface EntryList {
  title: string;
  entries: RequestEntry[];
}

export const toEntryLists = (categories: Category[]): EntryList[] =>
  categories.map(({ title, items }) => ({ title, entries: items.map(fromListedItem) }));

export interface Heading {
  title: string;
  count: number;
  isFolded?: boolean;
}

/** A heading, or an unticked item. */
export type Row = { heading: Heading } | { entry: RequestEntry };

interface Rows {
  /** The ticked items, latest first. Shown above all others. */
  ticked: RequestEntry[];
  others: Row[];
}

/** An item that is ticked in one category is hidden in the others. */
export const getAllRows = (lists: EntryList[], chosen: RequestEntry[], folded: string[]): Rows => {
  const ids = new Set(chosen.map(({ id }) => id));
  return {
    ticked: [...chosen].reverse(),
    others: lists.flatMap(({ title, entries }): Row[] => {
      const isFolded = folded.includes(title);
      const shown = isFolded ? [] : entries.filter(({ id }) => !ids.has(id));
      const heading = { title, count: entries.length, isFolded };
      return [{ heading }, ...shown.map((entry) => ({ entry }))];
    }),
  };
};

export const getCategoryRows = ({ entries }: EntryList, chosen: RequestEntry[]): Rows => {
  const isIn = (list: RequestEntry[], item: string) => list.some(({ id }) => id === item);
  return {
    ticked: chosen.filter(({ id }) => isIn(entries, id)).reverse(),
    others: entries.filter(({ id }) => !isIn(chosen, id)).map((entry) => ({ entry })),
  };
};
