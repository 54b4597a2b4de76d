import { toServerDate, typeDate } from './dateOfBirth';

const type = (keys: string, held = '') =>
  [...keys].reduce(
    (date, key) => typeDate(key === '<' ? date.slice(0, -1) : date + key, date),
    held,
  );

test.each([
  ['12051990', '12-05-1990'],
  ['1205<', '12-05'],
  ['1205<1990', '12-05-1990'],
  ['12 .,05', '12-05-'],
  ['1-5-1990', '1-5-1990'],
])('the keys %s give %s', (keys, date) => {
  expect(type(keys)).toBe(date);
});

test('a pasted date gets its dashes', () => {
  expect(typeDate('31121990', '')).toBe('31-12-1990');
});

test.each([
  ['31-12-1990', '1990-12-31'],
  ['1-5-1990', '1990-05-01'],
  ['31-02-1990', '1990-02-31'],
])('%s is sent as %s', (typed, sent) => {
  expect(toServerDate(typed)).toBe(sent);
});
