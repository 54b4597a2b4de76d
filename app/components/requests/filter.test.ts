import { allChannel, getSelectedChannelList } from './filter';

test('channels of the filter: all of them, or some', () => {
  const tap = (chosen: string[], channel: string) => allChannel(channel, chosen);
  expect(['Zomato', 'Swiggy'].reduce(tap, ['All'])).toEqual(['Zomato', 'Swiggy']);
  expect(['Zomato', 'Swiggy', 'All'].reduce(tap, [])).toEqual(['All']);
  expect(['Zomato', 'Swiggy', 'Zomato'].reduce(tap, [])).toEqual(['Swiggy']);
  expect(getSelectedChannelList(['All'])).toEqual([]);
});
