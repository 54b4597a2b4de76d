import { addMissing } from './earlier';

test('an entry that is in several answers is listed once, at its first place', () => {
  const [running, closed, late] = [{ id: 1 }, { id: 2 }, { id: 3 }];
  const getId = ({ id }: { id?: number }) => id;
  expect(addMissing([], [running, closed, { ...running }], getId)).toEqual([running, closed]);
  expect(addMissing([closed], [late, closed, { ...late }], getId)).toEqual([closed, late]);
  expect(addMissing([], [{}, {}], getId)).toHaveLength(2);
});
