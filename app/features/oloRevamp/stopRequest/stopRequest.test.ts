import { type AppStore, provideStore } from '@/core/store';
import {
  type ChannelEntry,
  getChannelsToAdd,
  getChannelsToStop,
  tapChannel,
} from './channelChoice';
import {
  callNewOloCreateStopReqApi,
  callNewOloModifyStopReqApi,
  getSelectedReason,
  needsApproval,
  type StopChoice,
} from './stopRequest';

const LIVE_NAMES = ['ZOMATO', 'SWIGGY', 'Own App- Delivery', 'Own App- DITA'];
/** The channels for a new request. Those in `off` are off already. */
const entries = (...off: string[]) =>
  getChannelsToStop(
    LIVE_NAMES.map((channelName) => ({
      channelName,
      status: !off.includes(channelName),
      error: null,
      olorequest: null,
    })),
  );

const tapAll = (channels: ChannelEntry[], taps: string[]) => {
  const explained: string[] = [];
  const selection = taps.reduce<ChannelEntry[]>((held, type) => {
    const tapped = channels.find(({ channelType }) => channelType === type) as ChannelEntry;
    const result = tapChannel(held, tapped, channels);
    if (result.isExplained) explained.push(type);
    return result.selection;
  }, []);
  return { selection, types: selection.map(({ channelType }) => channelType).join(), explained };
};

const [Z, S, D, T] = ['ZOMATO', 'SWIGGY', 'OADELIVERY', 'OADITA'];

test.each([
  ['delivery brings the aggregators', [D], [], [D, Z, S], [D]],
  ['but not twice', [S, D], [], [S, D, Z], [D]],
  ['quietly if that changes nothing to see', [Z, D], ['SWIGGY'], [Z, D, S], []],
  ['they stay while it is chosen', [D, Z], [], [D, Z, S], [D, Z]],
  ['and go with it', [Z, T, D, D], [], [T], [D]],
  ['others come and go alone', [T, Z, Z], [], [T], []],
])('%s', (_, taps, off, types, explained) => {
  expect(tapAll(entries(...off), taps)).toMatchObject({ types: types.join(), explained });
});

test('channels that are off or unavailable cannot be selected', () => {
  expect(entries('ZOMATO').map(({ channelStatus }) => channelStatus)).toEqual([
    'NA',
    undefined,
    undefined,
    undefined,
  ]);
});

const rain: StopChoice = {
  oloStopReasonDetail: 'Rain',
  oloStopSubReason: null,
  oloStopOtherOption: false,
  oloStopOtherReason: null,
  oloStopDurationInMins: 45,
};
const oven = { ...rain, oloStopReasonDetail: 'Maintenance Issue', oloStopSubReason: 'Oven' };
const typed = {
  ...rain,
  oloStopReasonDetail: 'Others',
  oloStopOtherOption: true,
  oloStopOtherReason: 'Road closed',
};

beforeAll(() => {
  const accessLevel = {
    oloAccess: { stop_olo: 'ACCESS_FULL', extend_olo: 'ACCESS_FULL_CONDITIONAL' },
    oloConditions_NoApproval: { extend_olo: [{ duration: 45, reason: 'Rain' }] },
  };
  const state = { signUpState: { loggedInEmpId: '10010' }, homeState: { accessLevel } };
  provideStore(() => ({ getState: () => state }) as unknown as AppStore);
});

/** The body as it is sent, without undefined fields. */
const bodyOf = ({ requestParams }: { requestParams?: unknown }) =>
  JSON.parse(JSON.stringify((requestParams as { data: object }).data));

test.each([
  [rain, 'Rain', { reasonDetails: 'Rain' }],
  [oven, 'Maintenance Issue - Oven', { reasonDetails: 'Maintenance Issue', subReason: 'Oven' }],
  [
    typed,
    'Others - Road closed',
    { reasonDetails: 'Others', other: true, otherReason: 'Road closed' },
  ],
])('a new request, %#', (choice, shown, reason) => {
  expect(getSelectedReason(choice)).toBe(shown);
  const { selection } = tapAll(entries(), [D]);
  expect(bodyOf(callNewOloCreateStopReqApi('KRV66120', selection, choice))).toEqual({
    storeId: 'KRV66120',
    channels: [{ channelType: D }, { channelType: Z }, { channelType: S }],
    reason,
    duration: { durationInMins: 45 },
    requester: { userId: '10010' },
    extendRequest: false,
  });
});

test('what waits for approval follows from the rights', () => {
  const access = { isSure: () => true };
  expect(needsApproval('stop_olo', oven, access)).toBe(false);
  expect(needsApproval('extend_olo', rain, access)).toBe(false);
  expect(needsApproval('extend_olo', oven, access)).toBe(true);
});

test('a change carries what the request holds, and no channels if none is added', () => {
  const held = [
    { channelType: S, channelStatus: 'ACTIVE' },
    { channelType: Z, channelStatus: 'INACTIVE' },
  ];
  const channels = getChannelsToAdd({ channels: held });
  const change = (taps: string[]) => {
    const { selection } = tapAll(channels, taps);
    return bodyOf(callNewOloModifyStopReqApi('KRV66120', selection, rain, channels, '7'));
  };
  expect(change([D]).channels).toEqual([held[1], held[0], { channelType: D }]);
  expect(change([])).toEqual({
    storeId: 'KRV66120',
    reason: { reasonDetails: 'Rain' },
    duration: { durationInMins: 45 },
    requester: { userId: '10010' },
    extendRequest: true,
    oloRequestId: '7',
  });
});
