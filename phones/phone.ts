import type { Database } from 'sql.js';

type Position = { latitude: number; longitude: number };
type Notification = { title?: string; body?: string; data?: Record<string, string> };

/** What the phone's modules hold, and what its owner allows: it outlives the app. */
const createPhone = () => ({
  keychain: new Map<string, string>(),
  databases: new Map<string, { key: string; content: Database }>(),
  /** Modules that keep what they hold: a killed app finds it again. */
  modules: new Map<string, unknown>(),
  isOnline: true,
  camera: { granted: true },
  location: {
    status: 'undetermined' as 'undetermined' | 'granted' | 'denied',
    canAskAgain: true,
    isRough: false,
    isOn: true,
    position: { latitude: 22.57, longitude: 88.43 } as Position,
  },
  /** What the next picker gives; nothing when people leave it. */
  picked: undefined as { uri: string; name: string; type: string; size: number } | undefined,
  /** What the app shows in the notification list. */
  notifications: [] as Notification[],
  /** The notification whose tap has started the app. */
  opening: undefined as Notification | undefined,
});

type Phone = ReturnType<typeof createPhone>;
const world = globalThis as unknown as { phone?: Phone };

world.phone ??= createPhone();
export const phone = world.phone;
