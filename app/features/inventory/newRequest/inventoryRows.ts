import { type Category, fromListedItem, type RequestEntry } from '../entries';

/** The store's inventory under a heading, ready to be ticked. */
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

/** A heading, or an item that is not ticked. */
export type Row = { heading: Heading } | { entry: RequestEntry };

interface Rows {
  /** On top of all others, the latest first. */
  ticked: RequestEntry[];
  others: Row[];
}

/** An item that is ticked in one category is not offered in another either. */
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
