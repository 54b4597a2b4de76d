/*
 * Pins how a channel's live status becomes a text and a sign, and how request ids and channel
 * types are looked up. Small builders make channels from a few fields, a table runs them through
 * getStatusValue, and a second test covers the lookups. Only the text and the image are compared,
 * so a changed colour would not fail here.
 */
import { OLO_STATUS_MESSAGE as TEXT } from '@/core/constants';
import { Images } from '@/core/theme';
import { channelMapper, findFirstOloRequestId, getStatusValue } from './channels';
import type { LiveChannel, RequestLink } from './records';

const SWITCH = Images.olo_revamp.oloOnSwitch;
/**
 * Built from local time parts, so that the expected 3.05PM does not depend on the time zone of the
 * machine, provided that the formatter prints local time.
 */
const AT_THREE = new Date(2026, 2, 7, 15, 5).toISOString();

const link = (currentStatus: string): RequestLink => ({ currentStatus, resumingAt: AT_THREE });
/**
 * The defaults describe a channel that is on, without an error or a request. The error has to be
 * null, because undefined already counts as unknown.
 */
const channel = (fields: Partial<LiveChannel>): LiveChannel => ({
  channelName: 'ZOMATO',
  status: true,
  error: null,
  olorequest: null,
  ...fields,
});
/** Dine-in and takeaway have two parts with states of their own. */
const dineIn = (status: boolean, ...parts: (string | null)[]) =>
  channel({
    channelName: 'Own App- DITA',
    status,
    subChannels: parts.map((word) => channel({ status, olorequest: word ? link(word) : null })),
  });
const zomato = (status: boolean, word: string) => channel({ status, olorequest: link(word) });

// The last two columns are the expected text and image. Two undefined values stand for a missing
// result, as for PROCESSING_FAILED, which has no display while a channel is on.
test.each([
  ['on', channel({}), TEXT.ONLINE, 'green'],
  ['unknown', channel({ error: undefined }), TEXT.UNAVAILABLE, undefined],
  ['off without a request', channel({ status: false }), '', 'red'],
  ['waiting', zomato(true, 'PENDING'), TEXT.PENDING_APPROVAL, 'green'],
  ['about to go off', zomato(true, 'PROCESSING'), TEXT.APPROVED_TURN_OFF, 'red'],
  ['going off', zomato(false, 'PROCESSING'), TEXT.APPROVED_TURN_OFF, 'green'],
  ['coming back', zomato(false, 'CLOSURE_PROCESSING'), TEXT.PROCESSING_TURN_ON, 'red'],
  ['on in spite of its request', zomato(true, 'ACTIVATED'), TEXT.ONLINE, SWITCH],
  ['held off', zomato(false, 'MODIFICATION_FAILED'), 'Resuming at 3.05PM', SWITCH],
  ['in no state that we know', zomato(true, 'PROCESSING_FAILED'), undefined, undefined],
  ['dine-in on', dineIn(true, null, null), TEXT.ONLINE, 'green'],
  ['dine-in partly waiting', dineIn(true, null, 'PENDING'), TEXT.PENDING_APPROVAL, 'green'],
  ['dine-in coming back', dineIn(true, 'CLOSURE_PROCESSING'), TEXT.PROCESSING_TURN_ON, 'red'],
  ['dine-in off without a request', dineIn(false, null, null), '', 'red'],
  ['dine-in going off', dineIn(false, 'PROCESSING'), TEXT.APPROVED_TURN_OFF, 'green'],
  [
    'dine-in with nothing known of its parts',
    { ...dineIn(true), subChannels: null },
    TEXT.ONLINE,
    'green',
  ],
  ['without a name', channel({ channelName: null }), TEXT.ONLINE, 'green'],
  ['dine-in held off', dineIn(false, 'ACTIVATED'), 'Resuming at 3.05PM', SWITCH],
])('a channel that is %s', (_, live, status, imagePath) => {
  // The optional chaining turns a missing result into two undefined fields, so such cases fit into
  // the same table.
  const value = getStatusValue(live);
  expect([value?.status, value?.imagePath]).toEqual([status, imagePath]);
});

// The id is put on the second part only, so the search has to pass a channel without a request and
// a part without one before it finds 7.
test('the request of a store is the first that a channel or a part of one names', () => {
  const held = dineIn(true, null, 'ACTIVATED');
  Object.assign(held.subChannels?.[1].olorequest ?? {}, { reqId: '7' });
  expect(findFirstOloRequestId({ channelStatus: [channel({}), held] })).toBe('7');
  expect(findFirstOloRequestId({ channelStatus: null })).toBeNull();
  expect(
    [channel({}), held, channel({ channelName: 'Own App- Delivery' })].map(channelMapper),
  ).toEqual(['ZOMATO', 'OADITA', 'OADELIVERY']);
});
