import { objectForTimerStoppedItems } from './timers';

test('each stopped item is listed once under its request, in a new list', () => {
  const first = objectForTimerStoppedItems('r1', 'a', []);
  const second = objectForTimerStoppedItems('r1', 'b', first);
  const third = objectForTimerStoppedItems(
    'r2',
    'a',
    objectForTimerStoppedItems('r1', 'b', second),
  );

  expect(first).toEqual([{ requestID: 'r1', itemId: ['a'] }]);
  expect(third).toEqual([
    { requestID: 'r1', itemId: ['a', 'b'] },
    { requestID: 'r2', itemId: ['a'] },
  ]);
});
