import { type Category, fromListedItem, type RequestEntry, selectedFirst } from '../entries';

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

/** A row of the list: a heading, or an item that is ticked or not. */
export type Row = { heading: Heading } | { entry: RequestEntry; isCheck: boolean };

/** What is ticked shows above all categories, the latest first, and no more within them. */
export const getAllRows = (lists: EntryList[], chosen: RequestEntry[], folded: string[]): Row[] => {
  const ids = new Set(chosen.map(({ id }) => id));
  return [
    ...[...chosen].reverse().map((entry) => ({ entry, isCheck: true })),
    ...lists.flatMap(({ title, entries }) => {
      const isFolded = folded.includes(title);
      const shown = isFolded ? [] : entries.filter(({ id }) => !ids.has(id));
      return [
        { heading: { title, count: entries.length, isFolded } },
        ...shown.map((entry) => ({ entry, isCheck: false })),
      ];
    }),
  ];
};

/** A category by itself: what is ticked comes first. */
export const getCategoryRows = ({ title, entries }: EntryList, chosen: RequestEntry[]): Row[] => [
  { heading: { title, count: entries.length } },
  ...selectedFirst(
    entries,
    chosen.map(({ positionId }) => positionId),
  ).map((entry) => {
    const ticked = chosen.find(({ positionId }) => positionId === entry.positionId);
    return { entry: ticked ?? entry, isCheck: ticked !== undefined };
  }),
];
