import { Platform } from 'react-native';
import type { Database } from 'sql.js';

export type Notification = { title?: string; body?: string; data?: Record<string, string> };

interface Dialog {
  title: string;
  message: string;
  /** What happens at each button, by its text. */
  buttons: Record<string, () => void>;
  /** At the back key, if that closes it. */
  back?: () => void;
}

/** What the phone's modules hold, and what its owner allows: it outlives the app. */
const createPhone = () => ({
  /** How often the app was started or killed. */
  life: 0,
  system: Platform.OS,
  isRooted: false,
  isAppInFront: true,
  keychain: new Map<string, string>(),
  databases: new Map<string, { key: string; content: Database; openIn: number }>(),
  /** Of the next access to a database. */
  diskFailure: '',
  /** Modules that keep what they hold: a killed app finds it again. */
  modules: new Map<string, unknown>(),
  isOnline: true,
  /** Those that wait for their answer. */
  requests: new Set<object>(),
  camera: {
    allows: true,
    photos: 0,
    /** What it sees, in base64. */
    picture: '/9j/4AAQSkZJRg==',
  },
  location: {
    /** What people answer when they are asked for it, or to switch it on. */
    allows: true,
    isPrecise: true,
    isOn: true,
    status: 'undetermined' as 'undetermined' | 'granted' | 'denied',
    refusals: 0,
    position: { latitude: 22.57, longitude: 88.43 },
  },
  /** The size of the photo that is picked. */
  gallery: { width: 4000, height: 3000 },
  /** What the next picker gives; nothing when people leave it. */
  picked: undefined as { name: string; type: string; bytes: Uint8Array } | undefined,
  /** The one that the system shows over the app. */
  dialog: undefined as Dialog | undefined,
  channels: new Set<string>(),
  /** What the app shows in the notification list. */
  notifications: [] as Notification[],
  /** One of these whose tap starts the app. */
  tapped: undefined as Notification | undefined,
  /** The push service's notification whose tap starts the app. */
  opening: undefined as object | undefined,
});

type Phone = ReturnType<typeof createPhone>;
const world = globalThis as unknown as { phone?: Phone };

world.phone ??= createPhone();
export const phone = world.phone;

export const newPhone = () => Object.assign(phone, createPhone(), { life: phone.life });
