import { addMissing } from './earlier';

test('an entry that several answers hold is listed once, where it came first', () => {
  const [running, closed, late] = [{ id: 1 }, { id: 2 }, { id: 3 }];
  const getId = ({ id }: { id?: number }) => id;
  expect(addMissing([], [running, closed, { ...running }], getId)).toEqual([running, closed]);
  expect(addMissing([closed], [late, closed, { ...late }], getId)).toEqual([closed, late]);
  expect(addMissing([], [{}, {}], getId)).toHaveLength(2);
});
