import { formatDuration, getChannelNameList } from './AllReqSuccessDetails';

test.each([
  [90, '1 hr 30 mins'],
  [120, '2 hr'],
  [45, '45 mins'],
  [0, ''],
  [undefined, ''],
])('%p minutes are %p', (minutes, expected) => {
  expect(formatDuration(minutes)).toBe(expected);
});

test('channels are listed by name', () => {
  const channels = [{ channelType: 'ZOMATO' }, { channelType: 'OADITA' }];
  expect(getChannelNameList(channels)).toBe('Zomato, Dine In, Takeaway');
  expect(getChannelNameList()).toBe('NA');
});
