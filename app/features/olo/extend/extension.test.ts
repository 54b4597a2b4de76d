/*
 * Checks when an extension may be sent and which channels it then contains.
 */
import type { ChannelAction } from '../records';
import { enabledSubmitButton, getExtendActions } from './extension';

const actions = ['D', 'P'].map((type) => ({ type, stopFor: 30, reason: 'Rain' }) as ChannelAction);

// Rows hold the form's entries and the expected answer. A tick without a time blocks sending, even
// if another channel is complete.
test.each([
  [{}, false],
  [{ D: { newStopFor: 45 } }, false],
  [{ D: { isSelected: true } }, false],
  [{ D: { isSelected: true, newStopFor: 45 }, P: { isSelected: true } }, false],
  [{ D: { isSelected: true, newStopFor: 45 }, P: { isSelected: false } }, true],
  // The channel has been resumed meanwhile.
  [{ X: { isSelected: true, newStopFor: 45 } }, false],
])('%j can be sent: %s', (extended, isReady) => {
  expect(enabledSubmitButton(extended, actions)).toBe(isReady);
});

test('only ticked channels are extended', () => {
  const extended = { P: { isSelected: true, newStopFor: 45 }, D: { newStopFor: 60 } };
  // Matches part of the action, because its actionTimeStamp is taken from the clock.
  expect(getExtendActions(extended, actions)).toEqual([
    expect.objectContaining({ type: 'P', action: 'EXTEND', stopFor: 45, reason: 'Rain' }),
  ]);
});
