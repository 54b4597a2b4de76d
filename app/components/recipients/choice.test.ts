import {
  type Chosen,
  choose,
  EVERYBODY,
  getCriteria,
  getEntries,
  isLost,
  keepStores,
  type Level,
  narrow,
  showChosen,
  showPlaces,
} from './choice';
import type { Region } from './records';
import { search } from './ticks';

const region = (id: number, name: string, circles: Record<string, string[]>): Region => ({
  id,
  name,
  type: 'REGION',
  circles: Object.entries(circles).map(([name, clusters]) => ({
    name,
    clusters: clusters.map((name) => ({ name })),
  })),
});
/** Both regions have a circle with the same name, and so do their clusters. */
const REGIONS = [
  region(1, 'North', { N1: ['N1A', 'N1B'], Central: ['Old Town'] }),
  region(2, 'South', { S1: ['S1A'], Central: ['Old Town', 'Harbour'] }),
];
const STORES = [
  { storeId: 'KRV1', address: 'Main Road' },
  { storeId: 'KRV2' },
  { address: 'Lost' },
];
const OFFER = { roles: ['GDM', 'SM'], regions: REGIONS, stores: STORES };

/** Selects rows by their texts, level by level. */
const pick = (...steps: [Level, ...string[]][]) =>
  steps.reduce((held, [level, ...texts]) => {
    const entries = getEntries(level, OFFER, held.chosen);
    const keys = entries.filter(({ text }) => texts.includes(text)).map(({ key }) => key);
    return choose(held, level, keys);
  }, EVERYBODY);

const flat = (regions: Region[]) =>
  regions.flatMap(({ name, circles = [] }) =>
    circles.flatMap((circle) =>
      (circle.clusters ?? []).map((cluster) => `${name}/${circle.name}/${cluster.name}`),
    ),
  );
const ALL = flat(REGIONS);
const NORTH = ALL.filter((place) => place.startsWith('North'));

test.each<[name: string, steps: [Level, ...string[]][], reached: string[]]>([
  ['nothing', [], ALL],
  ['a region', [['region', 'North']], NORTH],
  ['a circle of all regions', [['circle', 'N1']], ['North/N1/N1A', 'North/N1/N1B']],
  ['a cluster of all', [['cluster', 'S1A']], ['South/S1/S1A']],
  [
    'a region, then a cluster',
    [
      ['region', 'North'],
      ['cluster', 'N1A'],
    ],
    ['North/N1/N1A'],
  ],
  [
    'two regions and a circle of one',
    [
      ['region', 'North', 'South'],
      ['circle', 'S1'],
    ],
    ['South/S1/S1A'],
  ],
  [
    'a region and a circle that another region has, too',
    [
      ['region', 'North'],
      ['circle', 'Central'],
    ],
    ['North/Central/Old Town'],
  ],
  [
    'a circle and a cluster without a region',
    [
      ['circle', 'Central'],
      ['cluster', 'Harbour'],
    ],
    ['South/Central/Harbour'],
  ],
  [
    'a cluster, then another region',
    [
      ['cluster', 'N1A'],
      ['region', 'South'],
    ],
    flat([REGIONS[1]]),
  ],
  [
    'a cluster, then another circle',
    [
      ['cluster', 'N1A'],
      ['circle', 'S1'],
    ],
    ['South/S1/S1A'],
  ],
])('%s reaches no other places', (_, steps, reached) => {
  const choice = pick(...steps);
  expect(flat(narrow(REGIONS, choice.chosen))).toEqual(reached);
  expect(isLost(choice, OFFER)).toBe(false);
});

test('each level lists the places within the levels above, and distinguishes equal names', () => {
  const { chosen } = pick(['region', 'South']);
  const listed = (level: Level, within: Chosen = chosen) =>
    getEntries(level, OFFER, within).map(({ text, detail }) => [text, detail].join('|'));
  expect(listed('region')).toEqual(['North|', 'South|']);
  expect(listed('circle')).toEqual(['S1|', 'Central|']);
  expect(listed('circle', EVERYBODY.chosen)).toEqual([
    'N1|',
    'Central|North',
    'S1|',
    'Central|South',
  ]);
  expect(listed('cluster')).toEqual(['S1A|', 'Old Town|', 'Harbour|']);
  expect(listed('store')).toEqual(['KRV1|Main Road', 'KRV2|']);
});

test('the request names the roles, the places and the stores that the screen shows', () => {
  const everybody = getCriteria(EVERYBODY, OFFER);
  expect(everybody).toEqual({
    roles: ['GDM', 'SM'],
    countryTree: { name: 'India', type: 'COUNTRY', regions: REGIONS },
    storeIds: null,
  });
  expect(getCriteria(EVERYBODY, { roles: [], regions: [] })).toEqual({
    roles: null,
    countryTree: { name: 'India', type: 'COUNTRY' },
    storeIds: null,
  });

  const choice = pick(
    ['role', 'SM'],
    ['store', 'KRV2'],
    ['region', 'North'],
    ['circle', 'Central'],
  );
  expect(getCriteria(choice, OFFER)).toEqual({
    roles: ['SM'],
    countryTree: {
      name: 'India',
      type: 'COUNTRY',
      regions: [{ id: 1, name: 'North', type: 'REGION', circles: [REGIONS[0].circles?.[1]] }],
    },
    storeIds: ['KRV2'],
  });
  expect(showPlaces(choice)).toBe('Region: North\nCircle: Central\nStore: KRV2');
  expect(showChosen(pick(['circle', 'N1', 'S1']), 'circle')).toBe('Multi');
});

test('if the selected places no longer exist, nobody is selected instead of everybody', () => {
  const choice = pick(['region', 'South']);
  const left = [REGIONS[0]];
  expect(isLost(choice, { ...OFFER, regions: left })).toBe(true);
  expect(isLost(choice, { ...OFFER, regions: [] })).toBe(true);
  expect(getCriteria(choice, { roles: [], regions: left }).countryTree.regions).toEqual([]);
});

test.each([
  ['are all there', ['KRV1', 'KRV2'], true, ['KRV1', 'KRV2'], false],
  ['are partly gone', ['KRV1', 'KRV3'], false, ['KRV1'], false],
  ['are gone, in the form', ['KRV3'], false, ['KRV3'], true],
  ['are gone, on the screen that selects them', ['KRV3'], true, null, false],
])('selected stores that %s', (_, store, mayReachAll, left, lost) => {
  const choice = choose(EVERYBODY, 'store', store);
  const kept = keepStores(choice, STORES, mayReachAll);
  expect(kept.chosen.store).toEqual(left);
  expect(isLost(kept, OFFER)).toBe(lost);
  expect(keepStores(choice, [], mayReachAll)).toBe(choice);
});

test('the server may send null for a missing address and for a region without circles', () => {
  const offer = JSON.parse(`{
    "roles": [],
    "regions": [{ "name": "North", "circles": null }],
    "stores": [{ "storeId": "KRV1", "address": null }]
  }`);
  expect(getEntries('circle', offer, EVERYBODY.chosen)).toEqual([]);
  const stores = getEntries('store', offer, EVERYBODY.chosen);
  expect(search(stores, 'krv')).toEqual(stores);
});
