/*
 * Checks the order of the rows for all categories and for a single one: ticked items on top with
 * the latest first, then the rest. The cases share one small inventory, and the rows are turned
 * into short texts to compare them.
 */
import { getCategories } from '../entries';
import { getAllRows, getCategoryRows, toEntryLists } from './inventoryRows';

const item = (productID: string) => ({ productID, productName: `VEG_${productID}` });

/** "dip" is in two categories. */
const lists = toEntryLists(
  getCategories({ Food: [item('onion'), item('dip'), item('tomato')], Pies: [item('dip')] }),
);
const [[onion, dip, tomato]] = lists.map(({ entries }) => entries);

/**
 * A "!" marks a ticked item, and a heading appears as its title.
 */
const asText = ({ ticked, others }: ReturnType<typeof getAllRows>) => [
  ...ticked.map(({ id }) => `${id}!`),
  ...others.map((row) => ('heading' in row ? row.heading.title : row.entry.id)),
];

// In the second case Pies is left with its heading only, because its one item is ticked.
test.each([
  ['nothing ticked', [], [], ['Food', 'onion', 'dip', 'tomato', 'Pies', 'dip']],
  ['the latest tick on top', [onion, dip], [], ['dip!', 'onion!', 'Food', 'tomato', 'Pies']],
  ['a folded category', [tomato], ['Food'], ['tomato!', 'Food', 'Pies', 'dip']],
])('all categories show %s', (_, chosen, folded, rows) => {
  expect(asText(getAllRows(lists, chosen, folded))).toEqual(rows);
});

test('the ticked items of a category come first, with their values', () => {
  const filled = { ...tomato, duration: 30 };
  const rows = getCategoryRows(lists[0], [onion, lists[1].entries[0], filled]);
  // The dip was ticked in the other category.
  expect(asText(rows)).toEqual(['tomato!', 'dip!', 'onion!']);
  // Checks the identity: the row must be the ticked entry with its duration of 30, not the plain
  // one from the list.
  expect(rows.ticked[0]).toBe(filled);
});
