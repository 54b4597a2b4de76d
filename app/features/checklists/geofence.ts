import { useEffect, useRef } from 'react';
import { Platform } from 'react-native';
import { askWhetherToAllow, watchLocation } from '@/core/location';
import { getText } from '@/core/texts';
import { showAlert } from '@/platform/alert';
import {
  enableServices,
  getPosition,
  openSettings,
  type Position,
  requestPermission,
} from '@/platform/geolocation';
import type { StoreLocation } from './records';

const EARTH_RADIUS = 6_371_000;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Great-circle distance in metres. */
export const getDistance = (from: Position, to: Position): number => {
  const north = radians(to.latitude - from.latitude) / 2;
  const east = radians(to.longitude - from.longitude) / 2;
  const root =
    Math.sin(north) ** 2 +
    Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude)) * Math.sin(east) ** 2;
  return 2 * EARTH_RADIUS * Math.asin(Math.sqrt(root));
};

/** The location of a store whose checklists can be submitted only there. */
interface Fence extends Position {
  radius: number;
}

export const getFence = ({ data }: StoreLocation, checklistName: string): Fence | undefined => {
  const { checklist, latitude, longitude, radius } = data?.[0] ?? {};
  const isFenced = checklist?.includes(checklistName) && latitude && longitude;
  return isFenced ? { latitude, longitude, radius: radius ?? 0 } : undefined;
};

const showLocationAlert = () =>
  showAlert(getText('enableLocationServices'), getText('enableLocationServicesDesc'), [
    { text: getText('gotIt') },
    { text: getText('goToSettings'), onPress: () => openSettings() },
  ]);

/** Whether the position can be requested now. If not, people are told why. */
const RequestLocationPermission = async (): Promise<boolean> => {
  try {
    const explain = () => askWhetherToAllow(getText('locationNeeded'));
    if ((await requestPermission(explain)) !== 'granted') {
      showLocationAlert();
      return false;
    }
    if (Platform.OS === 'android') await enableServices();
    return true;
  } catch {
    return false;
  }
};

/** Compares the phone's position with the store's; `unknown` if there is none. */
export const matchLocationRadius = async (
  fence: Fence | undefined,
  watched: Position | undefined,
): Promise<'inside' | 'outside' | 'unknown'> => {
  if (!fence) return 'inside';
  if (!(await RequestLocationPermission())) return 'unknown';
  const position = watched ?? (await getPosition());
  return getDistance(position, fence) <= fence.radius ? 'inside' : 'outside';
};

/** Keeps the latest position available while a form with a geofence is open. */
export const useWatchedPosition = (isFenced: boolean) => {
  const position = useRef<Position>(undefined);
  useEffect(() => {
    if (!isFenced) return;
    let stop: (() => void) | undefined;
    let isClosed = false;
    RequestLocationPermission().then((isAllowed) => {
      if (!isAllowed || isClosed) return;
      stop = watchLocation((next) => {
        position.current = next;
      });
    });
    return () => {
      isClosed = true;
      position.current = undefined;
      stop?.();
    };
  }, [isFenced]);
  return position;
};
