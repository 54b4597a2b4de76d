import { isEmpty, isEmptyObject, isEmptyString } from './empty';

test.each([undefined, null, '', [], {}])('%p is empty', (value) => {
  expect(isEmpty(value)).toBe(true);
});

test.each([0, false, ' ', [0], { a: undefined }, new Error('x'), new Date()])(
  '%p is not empty',
  (value) => {
    expect(isEmpty(value)).toBe(false);
  },
);

test('a text of blanks is an empty text', () => {
  expect([undefined, '', ' \n', ' a '].map(isEmptyString)).toEqual([true, true, true, false]);
});

test('an empty object is one that JSON writes as {}', () => {
  expect([{}, { a: undefined }, { a: 1 }, null, undefined, []].map(isEmptyObject)).toEqual([
    true,
    true,
    false,
    false,
    false,
    false,
  ]);
});
