import type { CameraControl } from '@/platform/camera';
import { newPhone, phone } from './phone';

beforeEach(newPhone);

type Store = typeof import('@/platform/secureStore');
const startApp = (): Store => {
  phone.life += 1;
  jest.resetModules();
  return require('@/platform/secureStore');
};

test('after a disk failure the saved items are still there', async () => {
  await startApp().setItems({ any: 'ours' });
  const { getItem } = startApp();
  phone.diskFailure = 'disk I/O error';
  await expect(getItem('any')).rejects.toThrow('disk I/O error');
  expect(await getItem('any')).toBe('ours');
});

test('on a full disk items can be deleted, such as the login at a sign-out', async () => {
  const { getItem, setItems } = startApp();
  await setItems({ any: 'ours' });
  phone.diskFailure = 'database or disk is full';
  await expect(setItems({ any: 'new' })).rejects.toThrow('disk is full');
  phone.diskFailure = 'database or disk is full';
  await setItems({ any: null });
  expect(await getItem('any')).toBe(null);
});

test.each([
  [4000, 3000, '400x300'],
  [3000, 4000, '300x400'],
  [300, 200, '300x200'],
])('a gallery photo of %d x %d is made smaller, never larger', async (width, height, size) => {
  const { pickSmallPhoto } = require('@/platform/pick') as typeof import('@/platform/pick');
  phone.picked = { name: 'photo.jpg', type: 'image/jpeg', bytes: new Uint8Array(1) };
  phone.gallery = { width, height };
  expect(await pickSmallPhoto()).toContain(size);
});

test('only a new message or a notification of the app opens a screen at the start', async () => {
  phone.oldMessage = { title: 'OLO request' };
  jest.resetModules();
  const { getOpeningNotification } = require('@/platform/push') as typeof import('@/platform/push');
  expect(await getOpeningNotification()).toBeUndefined();
  phone.opening = { data: { title: 'New request' } };
  expect(await getOpeningNotification()).toBe(phone.opening);
});

test('photos and files can be opened by everybody, whatever the phone stores', async () => {
  const { pickAnyFile, pickFile, pickPhoto } =
    require('@/platform/pick') as typeof import('@/platform/pick');
  phone.picked = { name: 'IMG_0042.heic', type: 'image/heic', bytes: new Uint8Array(3) };
  const jpeg = { name: 'IMG_0042.jpg', type: 'image/jpeg' };
  expect(await pickPhoto()).toMatchObject(jpeg);
  expect(await pickFile()).toMatchObject(jpeg);
  expect(await pickAnyFile()).toMatchObject({ type: 'image/heic', size: 3 });

  phone.picked = undefined;
  expect(await pickPhoto()).toBeUndefined();
  // A sheet that closes earlier would freeze an iPhone.
  expect(Date.now()).toBeGreaterThanOrEqual(phone.pickerGoneAt);
});

test('the shutter waits for the camera, but not long while another app holds it', async () => {
  jest.useFakeTimers();
  const { createElement, createRef } = require('react') as typeof import('react');
  const { render } = require('@testing-library/react-native/pure');
  const { CameraPreview } = require('@/platform/camera') as typeof import('@/platform/camera');
  const ref = createRef<CameraControl>();
  phone.camera.isHeld = true;
  await render(createElement(CameraPreview, { side: 'back', ref }));
  const takePhoto = async () => {
    const photo = ref.current?.takePhoto(0.2).catch(() => 'none');
    await jest.advanceTimersByTimeAsync(5000);
    return photo;
  };
  expect(await takePhoto()).toBe('none');
  phone.camera.isHeld = false;
  expect(await takePhoto()).toMatchObject({ name: '1.jpg' });
  jest.useRealTimers();
});

test('only the documents of the employee stay in the cache', async () => {
  jest.resetModules();
  const { Directory, File, Paths } =
    require('expo-file-system') as typeof import('expo-file-system');
  const { removeDownloads } = require('@/platform/files') as typeof import('@/platform/files');
  const hash = 'a'.repeat(64);
  new Directory(Paths.cache, 'ImagePicker').create();
  for (const name of [`1-${hash}.pdf`, `2-${hash}.pdf`, 'ImagePicker/bill.jpg', 'other.db']) {
    new File(Paths.cache, name).write('any');
  }
  await removeDownloads('2');
  const names = Paths.cache.list().map(({ name }) => name);
  expect(names.sort()).toEqual([`2-${hash}.pdf`, 'other.db']);
});

const { getPosition, hasPermission, requestPermission, watchPosition } =
  require('@/platform/geolocation') as typeof import('@/platform/geolocation');

test('the approximate position is none', async () => {
  phone.location.isPrecise = false;
  expect(await requestPermission(async () => true)).toBe('denied');
  expect(await hasPermission()).toBe(false);
  phone.location.isPrecise = true;
  expect(await hasPermission()).toBe(true);
});

test('people are asked once to be located by networks, and located if they decline', async () => {
  phone.location = { ...phone.location, status: 'granted', hasNetwork: false, allows: false };
  const { position } = phone.location;
  expect([await getPosition(), await getPosition()]).toEqual([position, position]);
  const tell = jest.fn();
  watchPosition(tell)();
  await Promise.resolve();
  expect(tell).toHaveBeenCalledWith(position);
  expect(phone.location.suggestions).toBe(phone.system === 'android' ? 1 : 0);
});

const onIphone = phone.system === 'ios' ? test : test.skip;

onIphone('a read whose connection was closed is sent again, a write is not', async () => {
  const { apiClient } = require('@/network/apiClient') as typeof import('@/network/apiClient');
  const answer = { ok: true, status: 200, statusText: '', text: async () => '"sales"' };
  const server = jest.spyOn(globalThis, 'fetch').mockResolvedValue(answer as Response);
  const closed = new TypeError('The network connection was lost.');
  const ask = (isRead: boolean) => apiClient({ method: 'POST', url: '/v1/sales', isRead });
  server.mockRejectedValueOnce(closed);
  expect(await ask(true)).toBe('sales');
  server.mockRejectedValueOnce(closed);
  await expect(ask(false)).rejects.toMatchObject({ code: 'ERR_NETWORK' });
  expect(server).toHaveBeenCalledTimes(3);
  server.mockRestore();
});

const onAndroid = phone.system === 'android' ? test : test.skip;

onAndroid('people are asked to switch on the location only while it is off', async () => {
  const { Platform } = require('react-native') as typeof import('react-native');
  Object.defineProperty(Platform, 'constants', { value: { Release: '9' } });
  const { enableServices } =
    require('@/platform/geolocation') as typeof import('@/platform/geolocation');
  await enableServices();
  expect(phone.dialog).toBeUndefined();

  phone.location.isOn = false;
  const asked = enableServices();
  await new Promise((resolve) => setTimeout(resolve));
  phone.dialog?.buttons.NO();
  await expect(asked).rejects.toThrow('stay off');
});
