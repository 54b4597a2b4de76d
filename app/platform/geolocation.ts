import * as Location from 'expo-location';
import { AppState, Linking, Platform } from 'react-native';
import { showAlert } from './alert';
import { withinTimeLimit } from './withinTimeLimit';

export interface Position {
  latitude: number;
  longitude: number;
}

/** "never_ask_again" (Android) and "blocked" (iOS, browsers) are final. */
export type PermissionAnswer = 'granted' | 'denied' | 'blocked' | 'never_ask_again';

/** `UNAVAILABLE`: location services are off. */
class PositionError extends Error {
  constructor(
    readonly code: 'UNAVAILABLE' | 'TIMEOUT',
    message: string,
  ) {
    super(message);
  }
}

const TIME_LIMIT = 15000;
const MAX_AGE = 10000;

const isAndroid = Platform.OS === 'android';

/** People can grant only the approximate position, which isn't enough for geofences. */
const isPrecise = ({ granted, android, ios }: Location.LocationPermissionResponse) =>
  granted && (isAndroid ? android?.accuracy === 'fine' : ios?.accuracy !== 'reduced');

/** Never opens a dialog. */
export const hasPermission = async (): Promise<boolean> =>
  isPrecise(await Location.getForegroundPermissionsAsync());

/**
 * `explain` is called before Android asks again after a refusal. It returns whether to continue.
 */
export const requestPermission = async (
  explain: () => Promise<boolean>,
): Promise<PermissionAnswer> => {
  if (isAndroid) {
    const before = await Location.getForegroundPermissionsAsync();
    const wasRefused = before.status === 'denied' && before.canAskAgain;
    if (wasRefused && !(await explain())) return 'denied';
  }
  const answer = await Location.requestForegroundPermissionsAsync();
  if (isPrecise(answer)) return 'granted';
  if (answer.canAskAgain || answer.granted) return 'denied';
  return isAndroid ? 'never_ask_again' : 'blocked';
};

let isAskedForNetwork = false;

/** The position also works by satellite alone, so people are asked only once. */
const suggestNetwork = async () => {
  if (isAskedForNetwork) return;
  isAskedForNetwork = true;
  await Location.enableNetworkProviderAsync().catch(() => {});
};

export const getPosition = async (): Promise<Position> => {
  if (!(await Location.hasServicesEnabledAsync())) {
    throw new PositionError('UNAVAILABLE', 'No location provider available.');
  }
  await suggestNetwork();
  const { coords } =
    (await Location.getLastKnownPositionAsync({ maxAge: MAX_AGE })) ??
    (await withinTimeLimit(
      Location.getCurrentPositionAsync({
        accuracy: isAndroid ? Location.Accuracy.High : Location.Accuracy.Highest,
        distanceInterval: 0,
        mayShowUserSettingsDialog: false,
      }),
      TIME_LIMIT,
      new PositionError('TIMEOUT', 'Location request timed out.'),
    ));
  return { latitude: coords.latitude, longitude: coords.longitude };
};

/** Reports each new position until stopped. Errors are ignored. */
export const watchPosition = (tell: (position: Position) => void): (() => void) => {
  const watch = Location.watchPositionAsync(
    {
      accuracy: Location.Accuracy.High,
      distanceInterval: 0,
      // Who declines would never be located.
      mayShowUserSettingsDialog: false,
    },
    ({ coords }) => tell({ latitude: coords.latitude, longitude: coords.longitude }),
  );
  watch.catch(() => {});
  return () => {
    watch.then((subscription) => subscription.remove()).catch(() => {});
  };
};

const askToOpenSettings = () =>
  new Promise<void>((resolve, reject) => {
    const decline = () => reject(new Error('Location services stay off.'));
    showAlert(
      'Use Location ?',
      'This app wants to change your device settings:\n\nUse GPS, Wi-Fi, and cell network for location & try again',
      [
        { text: 'NO', style: 'cancel', onPress: decline },
        { text: 'YES', onPress: () => resolve() },
      ],
      { cancelable: true, onDismiss: decline },
    );
  });

const openLocationSettings = async () => {
  const back = new Promise<void>((resolve) => {
    const listener = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      listener.remove();
      resolve();
    });
  });
  await Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS');
  await back;
};

/** Asks people to switch on the location services. Rejects if they decline. */
export const enableServices = async (): Promise<void> => {
  // Otherwise old phones, and those that locate only by satellite, would ask at each submission.
  if (await Location.hasServicesEnabledAsync()) return;
  // Newer versions ask by themselves. Versions like "8.1.0" aren't numbers and count as new.
  const isOldAndroid = Platform.OS === 'android' && Number(Platform.constants.Release) <= 10;
  if (!isOldAndroid) return Location.enableNetworkProviderAsync();
  await askToOpenSettings();
  await openLocationSettings();
};

export const openSettings = (): Promise<void> => Linking.openSettings();
