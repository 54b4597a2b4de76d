/*
 * Runs the location flow against mocked geolocation and alert modules, so that each test picks the
 * phone's answers itself. `beforeEach` sets up an Android phone on which everything succeeds, and
 * the tests override what should differ. Most go through `locate`, which also checks the spinner.
 * The last two call the service check and the shared subscription directly.
 */
import { Platform } from 'react-native';
import { showAlert } from '@/platform/alert';
import * as geolocation from '@/platform/geolocation';
import { handleLocationDetails, isLocationServiceEnabled, watchLocation } from './location';

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/platform/geolocation');

const phone = jest.mocked(geolocation);
const here = { latitude: 12.9, longitude: 77.6 };
const found = { locationDetails: here, navigate: true };
const nothing = { locationDetails: null, navigate: false };
const servicesOff = { code: 'UNAVAILABLE', message: 'No location provider available.' };

/**
 * Answers the next alerts by pressing the button with this label. A label that isn't among the
 * buttons presses nothing, which leaves the alert's promise pending and makes the test time out.
 */
const tap = (button: string) =>
  jest.mocked(showAlert).mockImplementation((_title, _message, buttons) => {
    buttons?.find(({ text }) => text === button)?.onPress?.();
  });

const locate = async () => {
  const setBusy = jest.fn();
  const result = await handleLocationDetails(setBusy);
  // Compares the whole list of calls, so the spinner must go on once and off once on failing paths
  // too.
  expect(setBusy.mock.calls).toEqual([[true], [false]]);
  return result;
};

beforeEach(() => {
  // This clears recorded calls but keeps the answers set by earlier tests, so the defaults are set
  // again below.
  jest.clearAllMocks();
  // Only on Android does `checkLocationPermission` ask `hasPermission`; elsewhere it gives false
  // at once.
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.spyOn(console, 'error').mockImplementation(() => {});
  phone.hasPermission.mockResolvedValue(true);
  phone.getPosition.mockResolvedValue(here);
  phone.enableServices.mockResolvedValue();
});

test('with the permission the position is taken without asking', async () => {
  expect(await locate()).toEqual(found);
  expect(phone.requestPermission).not.toHaveBeenCalled();
});

test('the position is found once the permission is granted', async () => {
  phone.hasPermission.mockResolvedValue(false);
  phone.requestPermission.mockResolvedValue('granted');
  expect(await locate()).toEqual(found);
});

// The columns are the phone's answer, the button pressed in the alert, and how often the settings
// open. Even after the settings open, the result is empty, because the position isn't sought
// again.
test.each([
  ['never_ask_again', 'Open Settings', 1],
  ['denied', 'Ignore', 0],
] as const)('refused with %s, then "%s"', async (answer, button, opened) => {
  phone.hasPermission.mockResolvedValue(false);
  phone.requestPermission.mockResolvedValue(answer);
  tap(button);
  expect(await locate()).toEqual(nothing);
  expect(phone.openSettings).toHaveBeenCalledTimes(opened);
});

test('a failed request ends without an alert', async () => {
  phone.hasPermission.mockResolvedValue(false);
  // `requestLocationPermission` turns the rejection into false, which `findPosition` tells apart
  // from a refusal.
  phone.requestPermission.mockRejectedValue(new Error('no activity'));
  expect(await locate()).toEqual(nothing);
  expect(showAlert).not.toHaveBeenCalled();
});

test('the location services are switched on once', async () => {
  // Only the first attempt fails; the one after `enableServices` gets the default position.
  phone.getPosition.mockRejectedValueOnce(servicesOff);
  expect(await locate()).toEqual(found);

  // Now both attempts fail, and there is no third. The two calls of `enableServices` below are one
  // for each `locate` so far.
  phone.getPosition.mockRejectedValue(servicesOff);
  expect(await locate()).toEqual(nothing);
  expect(phone.enableServices).toHaveBeenCalledTimes(2);

  // A second attempt would succeed here, so the empty result shows that none is made once
  // `enableServices` has failed.
  phone.getPosition.mockReset().mockRejectedValueOnce(servicesOff).mockResolvedValue(here);
  phone.enableServices.mockRejectedValue(new Error('declined'));
  expect(await locate()).toEqual(nothing);
});

test('after a timeout the location services are not switched on', async () => {
  // Only the code `UNAVAILABLE` leads to `enableServices`.
  phone.getPosition.mockRejectedValue({ code: 'TIMEOUT' });
  expect(await locate()).toEqual(nothing);
  expect(phone.enableServices).not.toHaveBeenCalled();
});

test('the service check asks on iOS only', async () => {
  phone.hasPermission.mockResolvedValue(false);
  phone.requestPermission.mockResolvedValue('granted');
  // The request would be granted, so the false status shows that Android was never asked for it.
  expect(await isLocationServiceEnabled()).toEqual({ status: false, locationDetails: null });
  jest.replaceProperty(Platform, 'OS', 'ios');
  expect(await isLocationServiceEnabled()).toEqual({ status: true, locationDetails: here });
});

test('all users of the position share one subscription, which ends with the last of them', () => {
  const stop = jest.fn();
  phone.watchPosition.mockReturnValue(stop);
  const [first, second] = [jest.fn(), jest.fn()];
  const leaveFirst = watchLocation(first);
  // Plays the phone: calls the callback that was handed to `watchPosition`. The position is
  // remembered, so the second listener below gets it on joining, without a new report.
  phone.watchPosition.mock.calls[0][0](here);
  const leaveSecond = watchLocation(second);
  expect(second).toHaveBeenCalledWith(here);
  leaveFirst();
  expect(stop).not.toHaveBeenCalled();
  leaveSecond();
  expect(stop).toHaveBeenCalledTimes(1);
  expect(phone.watchPosition).toHaveBeenCalledTimes(1);
});
