import {
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onTokenRefresh,
  registerDeviceForRemoteMessages,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import * as Notifications from 'expo-notifications';

type PushData = Partial<Record<string, string>>;

/** As the push service delivers it. */
export interface PushMessage {
  notification?: { title?: string; body?: string };
  data?: PushData;
}

/** As the app itself shows it. */
export interface LocalNotification {
  title?: string;
  body?: string;
  data?: PushData;
}

export interface PushListeners {
  /** Where the phone gets its messages: at the start, and whenever that changes. */
  token: (token: string) => void;
  /** A message that arrives while the app is in front. */
  foreground: (message: PushMessage) => void;
  /** A tap on a notification that the app has shown. */
  tapped: (notification: LocalNotification) => void;
}

/** The service's own notifications pass through the same channels as the app's. */
const isOwn = ({ trigger }: Notifications.NotificationRequest) =>
  !(trigger && 'type' in trigger && trigger.type === 'push');

/** Fails when the phone can't be registered; the listeners stay, for a later token. */
export const listenForPush = async ({ token, foreground, tapped }: PushListeners) => {
  Notifications.setNotificationHandler({
    handleNotification: async ({ request }) => ({
      shouldShowBanner: isOwn(request),
      shouldShowList: isOwn(request),
      shouldPlaySound: isOwn(request),
      shouldSetBadge: false,
    }),
  });
  Notifications.addNotificationResponseReceivedListener(({ notification: { request } }) => {
    if (!isOwn(request)) return;
    // Or a tap soon after the start would count once more, as the one that opened the app.
    Notifications.clearLastNotificationResponse();
    tapped(request.content as LocalNotification);
  });

  const messaging = getMessaging();
  onMessage(messaging, (message) => foreground(message as PushMessage));
  // The system shows these by itself, but the service wants a handler.
  setBackgroundMessageHandler(messaging, async () => {});
  onTokenRefresh(messaging, token);
  await registerDeviceForRemoteMessages(messaging);
  token(await getToken(messaging));
};

/** The notification whose tap started the app, if one did. Android knows it once a screen is up. */
export const getOpeningNotification = async (): Promise<
  PushMessage | LocalNotification | undefined
> => {
  const message = await getInitialNotification(getMessaging()).catch(() => null);
  const shown = Notifications.getLastNotificationResponse()?.notification.request.content;
  return (message ?? shown ?? undefined) as PushMessage | LocalNotification | undefined;
};

export const askPermission = () => Notifications.requestPermissionsAsync();

interface Channel {
  id: string;
  name: string;
  description?: string;
  /** As Android numbers it. */
  importance?: number;
}

/** Only Android has channels. */
export const createChannel = ({ id, importance = 3, ...channel }: Channel) =>
  Notifications.setNotificationChannelAsync(id, {
    ...channel,
    // The library's own scale starts two steps lower.
    importance: importance + 2,
  });

export const showNotification = async (content: LocalNotification) => {
  await createChannel({ id: 'default', name: 'Default Channel' });
  await Notifications.scheduleNotificationAsync({ content, trigger: { channelId: 'default' } });
};
