import { act, useImperativeHandle as mockUseHandle, type Ref } from 'react';
import { openScreen } from '@/components/openScreen';
import { getCurrentRouteName, navigateBack } from '@/core/navigation';
import { showAlert } from '@/platform/alert';
import { type CameraControl, openSettings, requestPermission } from '@/platform/camera';
import { pickFile, pickPhoto } from '@/platform/pick';
import { AttachmentPicker } from './AttachmentPicker';

const mockTakePhoto = jest.fn();
jest.mock('react-native-svg', () => ({ __esModule: true, default: () => null }));
jest.mock('@/platform/alert');
jest.mock('@/platform/pick');
jest.mock('@/platform/files', () => ({ getFileSize: async () => 1234 }));
jest.mock('@/platform/camera', () => ({
  requestPermission: jest.fn(async () => true),
  openSettings: jest.fn(),
  CameraPreview: ({ ref }: { ref: Ref<CameraControl> }) => {
    mockUseHandle(ref, () => ({ takePhoto: mockTakePhoto }));
    return null;
  },
}));

const file = { uri: 'blob:1', name: 'counter.png', size: 5, type: 'image/png' };
const onAttachmentSelected = jest.fn();
const open = () => openScreen(AttachmentPicker, { params: { onAttachmentSelected } });

const findInPage = (text: string) =>
  [...document.querySelectorAll<HTMLElement>('[role=button]')].find(
    (element) => element.getAttribute('aria-label') === text || element.textContent?.includes(text),
  );
const tap = (text: string, times = 1) =>
  act(async () => {
    for (let count = 0; count < times; count++) findInPage(text)?.click();
  });

beforeEach(() => {
  jest.clearAllMocks();
  document.body.innerHTML = '';
});

test.each([
  ['Photo Gallery', pickPhoto],
  ['Files', pickFile],
])('%s hands one file over and closes the sheet', async (option, pick) => {
  jest.mocked(pick).mockResolvedValue(file);
  await open();
  await tap(option);
  expect(onAttachmentSelected.mock.calls).toEqual([['blob:1', file]]);
  expect(getCurrentRouteName()).toBe('Below');
});

test('a cancelled pick is silent and a failed one is told; both leave the sheet open', async () => {
  await open();
  jest.mocked(pickFile).mockResolvedValueOnce(undefined);
  await tap('Files');
  expect(showAlert).not.toHaveBeenCalled();
  jest.mocked(pickFile).mockRejectedValueOnce(new Error('No room'));
  await tap('Files');
  jest.mocked(pickFile).mockRejectedValueOnce(new Error());
  await tap('Files');
  expect(jest.mocked(showAlert).mock.calls).toEqual([
    ['Error', 'No room'],
    ['Error', 'Failed to pick an attachment!'],
  ]);
  expect(onAttachmentSelected).not.toHaveBeenCalled();
  expect(getCurrentRouteName()).toBe('Screen');
});

test('a file that is picked after the sheet was closed is ignored', async () => {
  let choose = (_: typeof file) => {};
  jest.mocked(pickFile).mockReturnValue(
    new Promise((resolve) => {
      choose = resolve;
    }),
  );
  await open();
  await tap('Files');
  await act(async () => navigateBack());
  await act(async () => choose(file));
  expect(onAttachmentSelected).not.toHaveBeenCalled();
  expect(getCurrentRouteName()).toBe('Below');
});

test('two quick taps on the shutter give one photo', async () => {
  mockTakePhoto.mockResolvedValue({ uri: 'blob:2', width: 4, height: 3 });
  await open();
  await tap('Camera');
  await tap('Take a photo', 2);
  expect(mockTakePhoto.mock.calls).toEqual([[0.2]]);
  expect(onAttachmentSelected.mock.calls).toEqual([
    ['blob:2', { uri: 'blob:2', name: 'captured_image.jpg', size: 1234, type: 'image/jpeg' }],
  ]);
  expect(getCurrentRouteName()).toBe('Below');
});

test('after a failed capture the shutter works again; a camera that was closed gives no photo', async () => {
  await open();
  await tap('Camera');
  mockTakePhoto.mockRejectedValueOnce(new Error('Not ready'));
  await tap('Take a photo');
  let finish = (_: object) => {};
  mockTakePhoto.mockReturnValueOnce(
    new Promise((resolve) => {
      finish = resolve;
    }),
  );
  await tap('Take a photo');
  expect(mockTakePhoto).toHaveBeenCalledTimes(2);
  const [close] = document.querySelectorAll<HTMLElement>('[role=dialog] [aria-label=Close]');
  await act(async () => close.click());
  await act(async () => finish({ uri: 'blob:3' }));
  expect(findInPage('Take a photo')).toBeUndefined();
  expect(onAttachmentSelected).not.toHaveBeenCalled();
});

test('without permission the settings open, and the camera asks again', async () => {
  jest.mocked(requestPermission).mockResolvedValueOnce(false);
  await open();
  await tap('Camera');
  expect(openSettings).toHaveBeenCalledTimes(1);
  expect(findInPage('Take a photo')).toBeUndefined();
  await tap('Grant');
  expect(findInPage('Take a photo')).toBeDefined();
});
