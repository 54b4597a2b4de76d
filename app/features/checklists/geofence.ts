import { useEffect, useRef } from 'react';
import { Platform } from 'react-native';
import { askWhetherToAllow, watchLocation } from '@/core/location';
import { getDistance } from '@/core/utils/distance';
import { showAlert } from '@/platform/alert';
import {
  enableServices,
  getPosition,
  openSettings,
  type Position,
  requestPermission,
} from '@/platform/geolocation';
import type { Geofence, StoreLocation } from './records';

/** A store's place, for a checklist that can only be submitted there. */
type Fence = Required<Pick<Geofence, 'latitude' | 'longitude' | 'radius'>>;

export const getFence = ({ data }: StoreLocation, checklistName: string): Fence | undefined => {
  const { checklist, latitude, longitude, radius = 0 } = data?.[0] ?? {};
  const isFenced = checklist?.includes(checklistName) && latitude && longitude;
  return isFenced ? { latitude, longitude, radius } : undefined;
};

const explain = () => askWhetherToAllow('App needs access to your location');

const showLocationAlert = () =>
  showAlert(
    'Enable Location Services',
    'Enable location services on your device inside Setting -> Privacy -> Location Services',
    [{ text: 'OK, GOT IT!' }, { text: 'GO TO SETTINGS', onPress: () => openSettings() }],
  );

/** Whether the phone's place may be asked for now; people are told what is missing. */
const RequestLocationPermission = async (): Promise<boolean> => {
  try {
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

/** Where the phone is: `unknown` if it may not or can not tell. */
export const matchLocationRadius = async (
  fence: Fence | undefined,
  watched: Position | undefined,
): Promise<'inside' | 'outside' | 'unknown'> => {
  if (!fence) return 'inside';
  if (!(await RequestLocationPermission())) return 'unknown';
  const position = watched ?? (await getPosition());
  return getDistance(position, fence) <= fence.radius ? 'inside' : 'outside';
};

/** Keeps the latest position at hand while a form is open whose checklist has a fence. */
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
