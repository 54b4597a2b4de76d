import type { PermissionAnswer, Position } from './geolocation';

const locate = () =>
  new Promise<GeolocationPosition>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(resolve, reject, {
      enableHighAccuracy: true,
      timeout: 15000,
      maximumAge: 10000,
    });
  });

const getPermission = async (): Promise<PermissionState> => {
  // Not all browsers support this. Then requesting a position shows it.
  const permission = await navigator.permissions?.query({ name: 'geolocation' }).catch(() => null);
  return permission?.state ?? 'prompt';
};

export const hasPermission = async (): Promise<boolean> => (await getPermission()) === 'granted';

/** Browsers ask when a position is requested, and can't show a reason. */
export const requestPermission = async (): Promise<PermissionAnswer> => {
  const state = await getPermission();
  if (state !== 'prompt') return state === 'granted' ? 'granted' : 'blocked';
  return locate().then(
    () => 'granted',
    (error: GeolocationPositionError) =>
      error.code === error.PERMISSION_DENIED ? 'denied' : 'granted',
  );
};

/** The last known positions. Browsers report nothing while the device doesn't move. */
const watched = new Map<number, Position>();

export const getPosition = async (): Promise<Position> => {
  const [known] = watched.values();
  if (known) return { ...known };
  try {
    const { coords } = await locate();
    return { latitude: coords.latitude, longitude: coords.longitude };
  } catch (error) {
    const { code, message, POSITION_UNAVAILABLE } = error as GeolocationPositionError;
    throw code === POSITION_UNAVAILABLE ? { code: 'UNAVAILABLE', message } : error;
  }
};

export const watchPosition = (tell: (position: Position) => void): (() => void) => {
  const id = navigator.geolocation.watchPosition(
    ({ coords }) => {
      const position = { latitude: coords.latitude, longitude: coords.longitude };
      watched.set(id, position);
      tell(position);
    },
    () => {},
    { enableHighAccuracy: true, maximumAge: 0 },
  );
  return () => {
    watched.delete(id);
    navigator.geolocation.clearWatch(id);
  };
};

/** Web pages can't switch on location services, so the position is simply requested again. */
export const enableServices = async (): Promise<void> => {};

/** Web pages can't open the browser's settings. The dialog before has explained what to do. */
export const openSettings = async (): Promise<void> => {};
