/*
 * Checks how ticks, an "All" row and a search together result in a selection. Each case starts
 * from an earlier selection, plays its steps and compares whether "All" is ticked and which keys
 * are taken. The order of the steps matters, because a search decides which rows a later 'all'
 * affects and which ones count at the end.
 */
import { isAllTicked, NOBODY, search, startTicks, type Ticks, take, tick, tickAll } from './ticks';

const ENTRIES = ['Asha', 'Ravi', 'Meena', 'Sunil'].map((text) => ({ key: text, text }));

type Step = { press: string } | { search: string } | 'all';

const play = (chosen: string[] | null, steps: Step[]) => {
  let ticks: Ticks = startTicks(ENTRIES, chosen);
  // Each search starts from the full list again, so a second search does not narrow the first
  // one's result.
  let shown: readonly (typeof ENTRIES)[number][] = ENTRIES;
  for (const step of steps) {
    if (step === 'all') ticks = tickAll(ticks, ENTRIES, shown);
    else if ('search' in step) shown = search(ENTRIES, step.search) as typeof ENTRIES;
    else ticks = tick(ticks, step.press);
  }
  // `take` sees the rows shown after the last step. With all ticked at first and a search for
  // "ash", "All" stays ticked, but only Asha is taken: the ticks of the hidden rows came from
  // "All".
  return { all: isAllTicked(ticks, ENTRIES), taken: take(ticks, ENTRIES, shown) };
};

// In the selections before and after, null means everybody.
test.each<[string, string[] | null, Step[], { all: boolean; taken: string[] | null }]>([
  ['everybody at first', null, [], { all: true, taken: null }],
  ['all but one', null, [{ press: 'Ravi' }], { all: false, taken: ['Asha', 'Meena', 'Sunil'] }],
  ['nobody', null, ['all'], { all: false, taken: [] }],
  [
    'the last one, too',
    ['Asha', 'Ravi', 'Meena'],
    [{ press: 'Sunil' }],
    { all: true, taken: null },
  ],
  ['all again', ['Asha'], ['all'], { all: true, taken: null }],
  // A search for "a" finds three of them.
  [
    'those that a search finds are not all',
    [],
    [{ search: 'a' }, { press: 'Asha' }, { press: 'Ravi' }, { press: 'Meena' }],
    { all: false, taken: ['Asha', 'Ravi', 'Meena'] },
  ],
  [
    'all found ones',
    [],
    [{ search: 'a' }, 'all', { search: '' }],
    { all: false, taken: ['Asha', 'Ravi', 'Meena'] },
  ],
  [
    'what was ticked under one search counts under the next',
    [],
    [{ search: 'ASH' }, { press: 'Asha' }, { search: 'sun' }, { press: 'Sunil' }],
    { all: false, taken: ['Asha', 'Sunil'] },
  ],
  [
    'all found ones join them',
    ['Sunil'],
    [{ search: 'ash' }, 'all'],
    { all: false, taken: ['Asha', 'Sunil'] },
  ],
  [
    'what was ticked with all counts while it is shown',
    null,
    [{ search: 'ash' }],
    { all: true, taken: ['Asha'] },
  ],
  [
    'ticks outlast a search',
    ['Sunil'],
    [{ search: 'ash' }, { press: 'Asha' }, { search: '' }],
    { all: false, taken: ['Asha', 'Sunil'] },
  ],
])('%s', (_, chosen, steps, outcome) => {
  expect(play(chosen, steps)).toEqual(outcome);
});

test('selecting nobody differs from removing the last tick', () => {
  // Both maps are empty, so only `toBe`, which compares identity, can tell them apart.
  expect(startTicks(ENTRIES, [])).toBe(NOBODY);
  expect(tick(startTicks(ENTRIES, ['Asha']), 'Asha')).not.toBe(NOBODY);
});
