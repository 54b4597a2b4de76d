import { Platform } from 'react-native';
import type { Database } from 'sql.js';

export type Notification = { title?: string; body?: string; data?: Record<string, string> };

interface Dialog {
  title: string;
  message: string;
  /** The actions of the buttons, by text. */
  buttons: Record<string, () => void>;
  /** The action of the back button, if it closes the dialog. */
  back?: () => void;
}

/** The height of the status bar, which covers what lies beneath. */
export const STATUS_BAR = 59;

/** The phone's data and its owner's settings. They outlive the app. */
const createPhone = () => ({
  /** Increases with each start and kill of the app. */
  life: 0,
  system: Platform.OS,
  isRooted: false,
  isAppInFront: true,
  keychain: new Map<string, string>(),
  databases: new Map<string, { key: string; content: Database; openIn: number }>(),
  /** The error of the next database access. */
  diskFailure: '',
  /** Modules whose data survives a restart. */
  modules: new Map<string, unknown>(),
  isOnline: true,
  /** What servers have stored. */
  cookies: new Set<string>(),
  /** Requests without an answer so far. */
  requests: new Set<object>(),
  camera: {
    allows: true,
    /** Whether another app uses it. */
    isHeld: false,
    photos: 0,
    /** The picture in front of the camera, in Base64. */
    picture: '/9j/4AAQSkZJRg==',
  },
  location: {
    /** The owner's answer to permission dialogs. */
    allows: true,
    isPrecise: true,
    isOn: true,
    /** Whether Android also locates by networks. */
    hasNetwork: true,
    /** How often Android has suggested to switch something on. */
    suggestions: 0,
    status: 'undetermined' as 'undetermined' | 'granted' | 'denied',
    refusals: 0,
    position: { latitude: 22.57, longitude: 88.43 },
  },
  /** The size of the photo in the gallery. */
  gallery: { width: 4000, height: 3000 },
  /** The next picked file; undefined if the picker is closed. */
  picked: undefined as { name: string; type: string; bytes: Uint8Array } | undefined,
  /** When the last picker was gone from the screen. */
  pickerGoneAt: 0,
  /** The open dialog of the system. */
  dialog: undefined as Dialog | undefined,
  channels: new Set<string>(),
  /** The app's notifications in the notification list. */
  notifications: [] as Notification[],
  /** The notification that has started the app, if it is one of these. */
  tapped: undefined as Notification | undefined,
  /** An earlier push message, which Android reports again when the closed app is reopened. */
  oldMessage: undefined as Notification | undefined,
  /** The push message that has started the app. */
  opening: undefined as object | undefined,
});

type Phone = ReturnType<typeof createPhone>;
const world = globalThis as unknown as { phone?: Phone };

world.phone ??= createPhone();
export const phone = world.phone;

export const newPhone = () => Object.assign(phone, createPhone(), { life: phone.life });
