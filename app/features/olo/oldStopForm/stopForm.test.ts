import {
  type ChosenChannel,
  getStopActions,
  isReasonComplete,
  joinShortly,
  tapChannel,
  toRequest,
} from './stopForm';

const chosen = (type: string, terms: Partial<ChosenChannel> = {}): ChosenChannel => ({
  type,
  channel: type,
  stopFor: 30,
  reason: 'Rain',
  ...terms,
});

test.each([
  [[], 'D', ['D']],
  [['D'], 'P', ['D', 'P']],
  [['D', 'P'], 'D', ['P']],
  [['D', 'P'], 'ALL', ['ALL']],
  [['ALL'], 'D', ['ALL']],
  [['ALL'], 'ALL', []],
])('of %j a tap on %s leaves %j', (before, tapped, after) => {
  const next = tapChannel(
    before.map((type) => chosen(type)),
    chosen(tapped),
  );
  expect(next.map(({ type }) => type)).toEqual(after);
});

test.each([
  [{ reason: ' Rain ' }, true, 'Rain'],
  [{ reason: 'Maintenance' }, false, 'Maintenance'],
  [{ reason: 'Maintenance', subReason: 'Oven' }, true, 'Maintenance/Oven'],
  [{ reason: 'Others', details: '  ' }, false, ''],
  [{ reason: 'Others', details: ' Smoke ' }, true, 'Smoke'],
])('%j', (terms, isComplete, sent) => {
  expect(isReasonComplete(terms)).toBe(isComplete);
  expect(toRequest(chosen('D', terms)).reason).toBe(sent);
});

test('"All channels" is sent as a list of all channels, and single channels with their own durations', () => {
  const ofStore = ['D', 'P'].map((type, id) => ({ id, type, channel: type }));
  const wanted = (...channels: ChosenChannel[]) =>
    getStopActions(channels, ofStore).map(({ type, stopFor }) => [type, stopFor]);
  expect(wanted(chosen('ALL', { stopFor: 90 }))).toEqual([
    ['D', 90],
    ['P', 90],
  ]);
  expect(wanted(chosen('P', { stopFor: 45 }))).toEqual([['P', 45]]);
});

test('long lists of values are cut', () => {
  expect(joinShortly(['30 min', '45 min'], 14)).toBe('30 min, 45 min');
  expect(joinShortly(['30 min', '45 min'], 13)).toBe('30 min, 45 mi...');
});
