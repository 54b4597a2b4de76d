import { getCategories } from '../entries';
import { getAllRows, getCategoryRows, type Row, toEntryLists } from './inventoryRows';

const item = (productID: string) => ({ productID, productName: `VEG_${productID}` });

/** "dip" stands in two categories. */
const lists = toEntryLists(
  getCategories({ Food: [item('onion'), item('dip'), item('tomato')], Pies: [item('dip')] }),
);
const [[onion, dip, tomato]] = lists.map(({ entries }) => entries);

const asText = (rows: Row[]) =>
  rows.map((row) => {
    if ('heading' in row) return `${row.heading.title} ${row.heading.count}`;
    return row.isCheck ? `${row.entry.id}!` : row.entry.id;
  });

test.each([
  ['nothing ticked', [], [], ['Food 3', 'onion', 'dip', 'tomato', 'Pies 1', 'dip']],
  ['the latest tick on top', [onion, dip], [], ['dip!', 'onion!', 'Food 3', 'tomato', 'Pies 1']],
  ['a folded category', [tomato], ['Food'], ['tomato!', 'Food 3', 'Pies 1', 'dip']],
])('all categories show %s', (_, chosen, folded, rows) => {
  expect(asText(getAllRows(lists, chosen, folded))).toEqual(rows);
});

test('a category begins with what is ticked, as it was filled in', () => {
  const filled = { ...tomato, duration: 30 };
  const rows = getCategoryRows(lists[0], [onion, filled]);
  expect(asText(rows)).toEqual(['Food 3', 'tomato!', 'onion!', 'dip']);
  expect(rows[1]).toMatchObject({ entry: { duration: 30 } });
});
