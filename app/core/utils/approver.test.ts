/*
 * Checks who is asked to approve OLO and inventory requests under different access levels,
 * counters and conditions. The expected values are '' for no approval, or the very manager or
 * next-level object put into the access record. Because toBe compares identity, returning a copy
 * of the approver would fail.
 */
import { getApproverDetails, getInventoryApproverDetails } from './approver';

const manager = { name: 'Asha', mobile: '9800000001' };
const nextLevel = { name: 'Ravi', mobile: '9800000002' };

describe('OLO requests', () => {
  // Both request kinds get the same level but different allowed durations, 30 to stop and 15 to
  // extend, so mixing them up would show.
  const access = (level: string, counter = 0) => ({
    oloAccess: { stop_olo: level, extend_olo: level, stop_olo_counter: counter },
    oloApproval: { approver: manager, nextLevelApprover: nextLevel },
    oloConditions_NoApproval: {
      stop_olo: [{ duration: 30, reason: 'Rain' }],
      extend_olo: [{ duration: 15, reason: 'Rain' }],
    },
  });
  // The reason differs in case from the allowed 'Rain', so the covered rows also prove that case
  // is ignored.
  const rain = { duration: 30, reason: 'rain' };

  test.each([
    ['full access', access('ACCESS_FULL'), [], ''],
    ['a counter above 0', access('ACCESS_FULL_COUNT', 1), [], ''],
    ['a used-up counter', access('ACCESS_FULL_COUNT'), [], manager],
    ['covered channels', access('ACCESS_FULL_CONDITIONAL'), [rain, rain], ''],
    [
      'one channel not covered',
      access('ACCESS_FULL_CONDITIONAL'),
      [rain, { ...rain, reason: 'Staff' }],
      manager,
    ],
    [
      'a duration given as text',
      access('ACCESS_FULL_CONDITIONAL'),
      [{ ...rain, duration: '30' }],
      manager,
    ],
    ['no channels', access('ACCESS_FULL_CONDITIONAL'), [], manager],
    ['approval by conditions', access('ACCESS_APPROVAL_CONDITIONAL'), [rain], manager],
    ['no access levels', { oloApproval: { approver: manager } }, [rain], manager],
    [
      'an empty approver',
      { oloApproval: { approver: {}, nextLevelApprover: nextLevel } },
      [],
      nextLevel,
    ],
  ])('%s', (_, record, channels, expected) => {
    expect(getApproverDetails('stop_olo', record, channels, 'stop_olo_counter')).toBe(expected);
  });

  test('whether an extension needs approval depends on the added time', () => {
    // The duration stays at 30 while an extension may last 15, so the first call returns '' only
    // if stopFor is what counts.
    const extend = (stopFor: number) =>
      getApproverDetails(
        'extend_olo',
        access('ACCESS_FULL_CONDITIONAL'),
        [{ duration: 30, stopFor, reason: 'Rain' }],
        'extend_olo_counter',
      );
    expect([extend(15), extend(30)]).toEqual(['', manager]);
  });
});

test('whether items need approval depends on their extension, or else on their duration', () => {
  const access = {
    inventoryAccess: { extend_inventory: 'ACCESS_FULL_CONDITIONAL' },
    inventoryApproval: { approver: manager },
    inventoryConditions_NoApproval: { extend_inventory: [{ duration: 60, reason: 'Stock' }] },
  };
  const approver = (item: object) =>
    getInventoryApproverDetails('extend_inventory', access, [item], 'extend_inventory_counter');

  // The extension of 60 counts here, not the duration of 180, which no term allows.
  expect(approver({ duration: 180, durationForExtend: 60, reasons: 'stock' })).toBe('');
  expect(approver({ duration: 60, durationForExtend: 0, reason: 'Stock' })).toBe('');
  expect(approver({ duration: 60, durationForExtend: 180, reasons: 'stock' })).toBe(manager);
});
