import { createReportNavigationPath, formatValue, isIncentivesFinalized } from './helpers';

test.each([
  [57.5, 58],
  [57.49, 57],
  ['57.5', 58],
  [null, 0],
  [undefined, 0],
  ['soon', 0],
])('a payout of %p is %p percent', (value, expected) => {
  expect(formatValue(value)).toBe(expected);
});

test('incentives are final only with the exact status "Finalized"', () => {
  expect(['Finalized', 'finalized', '', undefined].map(isIncentivesFinalized)).toEqual([
    true,
    false,
    false,
    false,
  ]);
});

test("an employee id cannot add parameters to the policy's address", () => {
  expect(createReportNavigationPath('Q3 26', '1&employeeId=2').uriPath).toBe(
    'quarterId=Q3%2026&employeeId=1%26employeeId%3D2',
  );
});
