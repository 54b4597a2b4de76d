import { findChanges, noteSaved, see } from './merge';

const field = (value: string) => ({ oil: value });

test.each([
  ['nothing was changed', ['12'], '12', '12', undefined],
  ['it was changed here', ['12'], '15', '12', 'here'],
  ['it was cleared here', ['12'], '', '12', 'here'],
  ['somebody else has changed it', ['12'], '12', '15', 'there'],
  ['somebody else has cleared it', ['12'], '12', '', 'there'],
  ['both have changed it', ['12'], '15', '17', 'both'],
  ['both have made the same change', ['12'], '15', '15', undefined],
  ['the copy is older than the last save of this phone', ['13', '12', ''], '13', '12', 'here'],
  ['it was typed after a save, and the copy lags', ['13', '12'], '14', '12', 'here'],
  ['it was changed back here, and by somebody else', ['13', '12'], '12', '15', 'both'],
  ['it was never seen', undefined, '12', '15', 'here'],
])('%s', (_, seen, here, there, change) => {
  expect(findChanges({ oil: seen }, field(here), field(there))).toEqual({ oil: change });
});

test('a phone knows what it saved before, until somebody else changes it', () => {
  const first = noteSaved(see({}, field(''), {}), field('12'));
  const second = noteSaved(first, field('13'));
  expect(second).toEqual({ oil: ['13', '12', ''] });
  const late = findChanges(second, field('13'), field('12'));
  expect(see(second, field('12'), late)).toEqual(second);
  const newer = findChanges(second, field('13'), field('17'));
  expect(see(second, field('17'), newer)).toEqual({ oil: ['17'] });
});
