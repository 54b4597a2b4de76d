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

/** In the format of the push service. */
export interface PushMessage {
  notification?: { title?: string; body?: string };
  data?: PushData;
}

/** In the format of the app's own notifications. */
export interface LocalNotification {
  title?: string;
  body?: string;
  data?: PushData;
}

export interface PushListeners {
  /** The phone's address for messages. Called at the start and after each change. */
  token: (token: string) => void;
  /** Called for messages while the app is in the foreground. */
  foreground: (message: PushMessage) => void;
  /** Called for taps on notifications. */
  tapped: (notification: LocalNotification) => void;
}

/** Notifications of the push service arrive through the same callbacks. */
const isOwn = ({ trigger }: Notifications.NotificationRequest) =>
  !(trigger && 'type' in trigger && trigger.type === 'push');

/** Rejects if the phone can't be registered. The listeners stay for a later token. */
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
    // Otherwise an early tap would also count as the one that has opened the app.
    Notifications.clearLastNotificationResponse();
    tapped(request.content as LocalNotification);
  });

  const messaging = getMessaging();
  onMessage(messaging, (message) => foreground(message as PushMessage));
  // The system displays these, but the service requires a handler.
  setBackgroundMessageHandler(messaging, async () => {});
  onTokenRefresh(messaging, token);
  await registerDeviceForRemoteMessages(messaging);
  token(await getToken(messaging));
};

/**
 * The notification that has started the app. On Android it is known only after a screen has opened.
 */
export const getOpeningNotification = async (): Promise<
  PushMessage | LocalNotification | undefined
> => {
  const message = await getInitialNotification(getMessaging()).catch(() => null);
  const shown = Notifications.getLastNotificationResponse()?.notification.request;
  // Android reports an old message again when people return to an app that it has closed.
  const own = shown && isOwn(shown) ? shown.content : undefined;
  return (message ?? own) as PushMessage | LocalNotification | undefined;
};

export const askPermission = () => Notifications.requestPermissionsAsync();

interface Channel {
  id: string;
  name: string;
  description?: string;
  /** Android's scale. */
  importance?: number;
}

/** Only Android has channels. */
export const createChannel = ({ id, importance = 3, ...channel }: Channel) =>
  Notifications.setNotificationChannelAsync(id, {
    ...channel,
    // The library's scale is shifted by two.
    importance: importance + 2,
  });

export const showNotification = async (content: LocalNotification) => {
  await createChannel({ id: 'default', name: 'Default Channel' });
  await Notifications.scheduleNotificationAsync({ content, trigger: { channelId: 'default' } });
};

/** Clears the phone's list of notifications, also of those that the push service has put there. */
export const removeNotifications = () => Notifications.dismissAllNotificationsAsync();
