import { roundToOnePosition, roundToZeroPosition } from './figures';

test.each([
  ['+120%', '+120.0%'],
  ['-3.84%', '-3.8%'],
  ['0.15%', '0.1%'],
  ['23.64K', '23.6K'],
  ['1.25K', '1.3K'],
  ['-1.25K', '1.3K'],
  ['₹16.24L', '16.2L'],
  ['2.04Cr', '2.0Cr'],
  ['12.56', '12.6'],
  ['454', '454'],
  ['1,234', '1,234'],
  ['₹1,23,456.78', '123456.8'],
  [12, 12],
  [-3.46, '-3.5'],
  ['', ''],
  [null, null],
  ['N/A', 'N/A'],
])('%p with one decimal is %p', (figure, expected) => {
  expect(roundToOnePosition(figure)).toBe(expected);
});

test.each([
  ['2.5%', '3%'],
  ['23%', '23%'],
  ['99.6K', '100K'],
])('%p without decimals is %p', (figure, expected) => {
  expect(roundToZeroPosition(figure)).toBe(expected);
});
