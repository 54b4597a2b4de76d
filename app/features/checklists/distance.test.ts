import { getDistance } from './distance';

const store = { latitude: 28.6315, longitude: 77.2167 };

test.each([
  ['the same place', store, 0],
  ['a street to the north', { ...store, latitude: 28.6325 }, 111],
  ['a street to the east', { ...store, longitude: 77.2177 }, 98],
])('the distance to %s', (_, place, metres) => {
  expect(Math.round(getDistance(store, place))).toBe(metres);
});
