import { showAlert } from '@/platform/alert';
import * as phone from '@/platform/geolocation';
import { getDistance, getFence, matchLocationRadius } from './geofence';

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/platform/geolocation', () => ({
  requestPermission: jest.fn(async () => 'granted'),
  getPosition: jest.fn(),
  openSettings: jest.fn(),
}));
const { requestPermission, getPosition } = jest.mocked(phone);

const store = { latitude: 28.6315, longitude: 77.2167 };
const north = (metres: number) => ({ ...store, latitude: store.latitude + metres / 111_195 });
const location = { data: [{ ...store, radius: 150, checklist: ['Food & Hygiene'] }] };
const fence = getFence(location, 'Food & Hygiene');

test.each([
  ['another checklist', location, 'Opening'],
  ['a store without a place', { data: [{ ...location.data[0], latitude: 0 }] }, 'Food & Hygiene'],
  ['no record', {}, 'Food & Hygiene'],
])('%s has no fence, and asks nobody', async (_, given, name) => {
  expect(await matchLocationRadius(getFence(given, name), undefined)).toBe('inside');
  expect(requestPermission).not.toHaveBeenCalled();
});

test('the phone must be within the radius; a watched position needs no look-up', async () => {
  expect(await matchLocationRadius(fence, north(149))).toBe('inside');
  expect(getPosition).not.toHaveBeenCalled();
  getPosition.mockResolvedValueOnce(north(200));
  expect(await matchLocationRadius(fence, undefined)).toBe('outside');
});

test('without the permission for the position, people are told how to allow it', async () => {
  requestPermission.mockResolvedValueOnce('blocked');
  expect(await matchLocationRadius(fence, north(0))).toBe('unknown');
  expect(showAlert).toHaveBeenCalledWith(
    'Enable Location Services',
    expect.any(String),
    expect.any(Array),
  );
});

test.each([
  ['the same place', store, 0],
  ['a street to the north', { ...store, latitude: 28.6325 }, 111],
  ['a street to the east', { ...store, longitude: 77.2177 }, 98],
])('the distance to %s', (_, place, metres) => {
  expect(Math.round(getDistance(store, place))).toBe(metres);
});
