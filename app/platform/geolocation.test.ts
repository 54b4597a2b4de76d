import { getPosition, watchPosition } from './geolocation.web';

const HERE = { latitude: 12.9, longitude: 77.6 };

test('if no new position comes, the last known one is used', async () => {
  let tell = (_: object) => {};
  const geolocation = {
    watchPosition: (listener: typeof tell) => {
      tell = listener;
      return 7;
    },
    clearWatch: jest.fn(),
    // A browser on a resting computer may never report a position.
    getCurrentPosition: (_: unknown, fail: (error: object) => void) => fail({ code: 3 }),
  };
  Object.defineProperty(navigator, 'geolocation', { value: geolocation, configurable: true });

  const stop = watchPosition(() => {});
  tell({ coords: HERE });
  await expect(getPosition()).resolves.toEqual(HERE);
  stop();
  await expect(getPosition()).rejects.toEqual({ code: 3 });
});
