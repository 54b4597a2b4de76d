/*
 * Finds the phone's position, either once or continuously. `handleLocationDetails` runs the full
 * path through `findPosition`: check the permission, request it if needed, read the position and,
 * if no provider is available, switch the services on and try once more. Failures on that path are
 * logged and end as null, whereas `getCurrentLocation` throws to its caller. Continuous listeners
 * share one subscription, whose state lives in module variables and is cleared when the last of
 * them leaves.
 */
import { Platform } from 'react-native';
import { getText } from '@/core/texts';
import { showAlert } from '@/platform/alert';
import {
  enableServices,
  getPosition,
  hasPermission,
  openSettings,
  type PermissionAnswer,
  type Position,
  requestPermission,
  watchPosition,
} from '@/platform/geolocation';

export type { Position } from '@/platform/geolocation';

interface LocationResult {
  /**
   * Null exactly when `navigate` is false.
   */
  locationDetails: Position | null;
  /** Whether a position was found. */
  navigate: boolean;
}

/**
 * Links two functions: `getCurrentLocation` puts it on the error, and `findPosition` looks for it
 * to decide whether switching the services on is worth a try.
 */
const NO_PROVIDER = 'NoLocationProviderError';

/** Tells why the position is wanted, where the phone asks for a reason. */
export const askWhetherToAllow = (reason = getText('enableLocationToProceedDesc')) =>
  new Promise<boolean>((resolve) => {
    // Each button settles the promise, and `cancelable: false` keeps the dialog from closing
    // without one; the caller would otherwise wait forever.
    showAlert(
      getText('locationPermission'),
      reason,
      [
        { text: getText('askLater'), onPress: () => resolve(false) },
        { text: getText('Cancel'), style: 'cancel', onPress: () => resolve(false) },
        { text: getText('ok'), onPress: () => resolve(true) },
      ],
      { cancelable: false },
    );
  });

/** Without asking. Only Android can tell; elsewhere the request itself answers at once. */
export const checkLocationPermission = async (): Promise<boolean> => {
  try {
    return Platform.OS === 'android' && (await hasPermission());
  } catch (error) {
    // A failed check counts as "not granted", so `findPosition` goes on to request the permission.
    console.error('Error checking location permission:', error);
    return false;
  }
};

/**
 * False means that the request itself failed, as opposed to an answer such as 'denied'.
 * `findPosition` shows the denied alert only for real answers.
 */
export const requestLocationPermission = async (): Promise<PermissionAnswer | false> => {
  try {
    return await requestPermission(() => askWhetherToAllow());
  } catch (error) {
    console.error('Error requesting location permission:', error);
    return false;
  }
};

/** Fails with `customError` "NoLocationProviderError" when location services are off. */
export const getCurrentLocation = async (): Promise<Position> => {
  try {
    return await getPosition();
  } catch (error) {
    console.error('Error getting current location:', error);
    const { code, message } = error as { code?: unknown; message?: string };
    // The marked error is a new plain object, not an `Error`. Others pass through unchanged: `{
    // code: 'TIMEOUT' }` gets no `customError`, so `findPosition` gives up without touching the
    // services.
    throw code === 'UNAVAILABLE' ? { code, message, customError: NO_PROVIDER } : error;
  }
};

type Listener = (position: Position) => void;

const listeners = new Set<Listener>();
/**
 * Set while the phone is being watched; its absence is what makes `watchLocation` start a watch.
 */
let stopWatch: (() => void) | undefined;
/**
 * The last position of the running watch, for listeners that join later. It is dropped with the
 * watch, so that a later one doesn't begin with an outdated place.
 */
let latest: Position | undefined;

/** Tells each new position until it is stopped. The phone is watched once, however many listen. */
export const watchLocation = (tell: Listener): (() => void) => {
  // A new function for each call gives each subscription its own entry in the set. If the same
  // `tell` is passed twice, stopping one subscription leaves the other running.
  const listener: Listener = (position) => tell(position);
  listeners.add(listener);
  // This call happens before the stop function is returned, so `tell` can't count on having it
  // yet.
  if (latest) listener(latest);
  stopWatch ??= watchPosition((position) => {
    latest = position;
    // A listener that is removed during this round, before its turn, isn't called any more.
    for (const one of listeners) one(position);
  });
  return () => {
    listeners.delete(listener);
    // With two listeners, the first to leave brings the size to 1 and the watch goes on; the
    // second brings it to 0 and ends it. Calling the same stop function again changes nothing.
    if (listeners.size) return;
    stopWatch?.();
    // Without clearing `stopWatch`, the next `watchLocation` would take the ended watch for a
    // running one and never hear of a position.
    stopWatch = latest = undefined;
  };
};

/**
 * A true status always comes with a position: if reading it fails, the status is false even though
 * the permission was granted. Unlike `handleLocationDetails`, this neither explains a refusal nor
 * switches the services on.
 */
export const isLocationServiceEnabled = async (): Promise<{
  status: boolean;
  locationDetails: Position | null;
}> => {
  try {
    const status =
      Platform.OS === 'android'
        ? await hasPermission()
        : (await requestLocationPermission()) === 'granted';
    return { status, locationDetails: status ? await getCurrentLocation() : null };
  } catch (error) {
    console.error('Error checking location service:', error);
    return { status: false, locationDetails: null };
  }
};

export const showLocationDeniedAlert = (): Promise<'settings' | 'ignore'> =>
  new Promise((resolve) => {
    showAlert(
      getText('locationPermissionDenied'),
      getText('enableLocationToProceedDesc'),
      [
        { text: getText('openSettings'), onPress: () => resolve('settings') },
        { text: getText('ignore'), style: 'cancel', onPress: () => resolve('ignore') },
      ],
      { cancelable: false },
    );
  });

export const openAppSettings = (): Promise<void> => openSettings();

const findPosition = async (): Promise<Position | null> => {
  try {
    // Outside Android the check gives false, so the request is always made there.
    const answer = (await checkLocationPermission())
      ? 'granted'
      : await requestLocationPermission();
    // The `await` matters: a promise returned without it would reject outside this `try`, and the
    // services would never be switched on.
    if (answer === 'granted') return await getCurrentLocation();
    // False, from a failed request, skips the alert. After the settings have opened, the result is
    // still null, so people have to start the action again.
    if (answer && (await showLocationDeniedAlert()) === 'settings') await openAppSettings();
    return null;
  } catch (error) {
    console.error('Error handling location details:', error);
    // Only a missing provider gets past this line to the second attempt. The `?.` copes with a
    // thrown null or undefined.
    if ((error as { customError?: string })?.customError !== NO_PROVIDER) return null;
  }
  try {
    // Must finish before the position is read again. If it fails or is declined, the catch below
    // ends the search.
    await enableServices();
    return await getCurrentLocation();
  } catch (error) {
    console.error('Error getting current location after enabling services:', error);
    return null;
  }
};

/** Finds the position, with all the asking it takes; `setBusy` drives the caller's spinner. */
export const handleLocationDetails = async (
  setBusy: (isBusy: boolean) => void,
): Promise<LocationResult> => {
  setBusy(true);
  const locationDetails = await findPosition();
  // Reached after failures too, because `findPosition` turns them into null; otherwise the spinner
  // would stay on.
  setBusy(false);
  return { locationDetails, navigate: locationDetails !== null };
};
