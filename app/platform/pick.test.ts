import { ImageManipulator } from 'expo-image-manipulator';
import { launchImageLibraryAsync } from 'expo-image-picker';

jest.mock('expo-document-picker', () => ({}));
jest.mock('expo-image-manipulator', () => ({ ImageManipulator: { manipulate: jest.fn() } }));
jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }));

/** Browsers have an implementation of their own. */
const { pickSmallPhoto }: typeof import('./pick') = jest.requireActual('./pick.ts');

test.each([
  [4000, 3000, { width: 400 }],
  [3000, 4000, { height: 400 }],
  [300, 200, { width: 300 }],
])('a gallery photo of %d x %d is made smaller, never larger', async (width, height, size) => {
  // The picker may swap the sides of an upright photo.
  const assets = [{ uri: 'file://photo', width: height, height: width }];
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets });
  const small = { saveAsync: async () => ({ uri: 'file://small' }) };
  const resize = jest.fn(() => ({ renderAsync: async () => small }));
  const whole = { width, height, release: () => {} };
  jest
    .mocked(ImageManipulator.manipulate)
    .mockReturnValueOnce({ renderAsync: async () => whole } as never)
    .mockReturnValueOnce({ resize } as never);
  expect(await pickSmallPhoto()).toBe('file://small');
  expect(resize).toHaveBeenCalledWith(size);
});
