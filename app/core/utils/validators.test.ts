/*
 * Runs the text validators over tables of accepted and rejected texts, checks the calendar bounds
 * at a fixed date, and checks how a list of item names is shortened. Each row of the first table
 * holds a name, a validator and its two lists, and one body serves all the rows.
 */
import { getItemName } from './lists';
import * as validators from './validators';

const long = (length: number) => 'a'.repeat(length);

test.each([
  [
    'isValidEmployeeID',
    validators.isValidEmployeeID,
    [' 12345 ', '12345678'],
    ['1234', '123456789', '1234a', '１２３４５'],
  ],
  [
    'isValidEmployeeEmailID',
    validators.isValidEmployeeEmailID,
    ['a.b+c@x-y.co.in', ' a@b.com '],
    ['a@b', 'a@b.c', 'a b@c.com', 'a@b.com, c@d.com'],
  ],
  [
    'isValidMobileNumber',
    validators.isValidMobileNumber,
    ['9876543210', '+919876543210'],
    ['919876543210', '+91 9876543210', '98765-43210', '987654321'],
  ],
  ['isValidOTP', validators.isValidOTP, ['123'], ['', '12 3', ' 123']],
  [
    'isValidPassword',
    validators.isValidPassword,
    ['Abcdef1!', `Ab1!${long(16)}`],
    ['Abcdef1?', 'abcdef1!', 'ABCDEF1!', 'Abcdefg!', 'Abcde1!', `Ab1!${long(17)}`, 'Abc\ndef1!'],
  ],
  ['isValidStoreId', validators.isValidStoreId, ['AB123'], ['AB12', 'AB-123', 'ABCDEF12345']],
  ['isValidDescription', validators.isValidDescription, ['a', long(500)], ['', long(501)]],
] as const)('%s', (_, isValid, valid, invalid) => {
  // The text is compared along with the result, so that a failure shows which text caused it.
  for (const text of valid) expect([text, isValid(text)]).toEqual([text, true]);
  for (const text of invalid) expect([text, isValid(text)]).toEqual([text, false]);
  // Falsy rather than false, because isValidOTP answers null if it gets no string.
  expect(isValid(undefined as unknown as string)).toBeFalsy();
});

test('the age is the difference of the calendar years', () => {
  // Months count from 0, so this is 15 July 2026. The bounds below follow from ages of 65 and 18:
  // 2026 - 65 = 1961 and 2026 - 18 = 2008.
  jest.useFakeTimers().setSystemTime(new Date(2026, 6, 15, 12));
  expect(validators.ageValidator()).toEqual({
    minDate: new Date(1961, 0, 1),
    maxDate: new Date(2008, 11, 31),
  });
});

test.each([
  [['PKG_Lid'], 'Lid'],
  [['PKG_Lid', 'Cup'], 'Lid , Cup'],
  [['PKG_Lid', 'Cup', 'Box'], 'Lid , Cup and 1 more'],
])('%j in short', (names, text) => {
  expect(getItemName(names.map((name) => ({ name })))).toBe(text);
});
