import { findChanges, noteSaved, noteSeen, noteSent, noteTouched } from './merge';

const field = (value: string) => ({ oil: value });

/** The server had the first value, and this phone has saved the others. */
const saved = (first: string, ...others: string[]) =>
  others.reduce((seen, one) => noteSaved(seen, field(one)), noteSeen({}, field(first)));

test.each([
  ['nothing was changed', saved('12'), '12', '12', undefined],
  ['it was changed here', saved('12'), '15', '12', 'here'],
  ['it was cleared here', saved('12'), '', '12', 'here'],
  ['somebody else has changed it', saved('12'), '12', '15', 'there'],
  ['somebody else has cleared it', saved('12'), '12', '', 'there'],
  ['both have changed it', saved('12'), '15', '17', 'both'],
  ['both have made the same change', saved('12'), '15', '15', undefined],
  ['it was confirmed here', noteTouched(saved('12'), 'oil'), '12', '15', 'both'],
  ['it was never seen', {}, '12', '15', 'here'],
  ['the copy is older than the last save', saved('', '12', '13'), '13', '12', 'here'],
  ['it was typed after a save, and the copy lags', saved('12', '13'), '14', '12', 'here'],
  ['it was changed back here, and by somebody else', saved('12', '13'), '12', '15', 'both'],
  ['what was sent has arrived after all', noteSent(saved(''), field('12')), '13', '12', 'here'],
  ['what was sent has not arrived', noteSent(saved(''), field('12')), '12', '', 'here'],
])('%s', (_, seen, here, there, change) => {
  expect(findChanges(seen, field(here), field(there))).toEqual({ oil: change });
});

test('somebody else may change a value back, if the copy can not lag', () => {
  const seen = saved('', '12', '13');
  expect(findChanges(seen, field('13'), field('12'), false)).toEqual({ oil: 'there' });
});

test('a phone knows what it saved before, until somebody else changes it', () => {
  const seen = saved('', '12', '13');
  const late = findChanges(seen, field('13'), field('12'));
  expect(noteSeen(seen, field('12'), late)).toEqual(seen);
  const newer = findChanges(seen, field('13'), field('17'));
  expect(noteSeen(seen, field('17'), newer)).toEqual(saved('17'));
  const sent = noteSent(seen, field('14'));
  const arrived = findChanges(sent, field('15'), field('14'));
  expect(noteSeen(sent, field('14'), arrived)).toEqual(saved('', '12', '13', '14'));
});
