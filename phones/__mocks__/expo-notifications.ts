import { DeviceEventEmitter } from 'react-native';
import { type Notification, phone } from '../phone';

type Request = { content: Notification; trigger: null | { channelId?: string; type?: 'push' } };
type Handler = {
  handleNotification: (shown: { request: Request }) => Promise<{ shouldShowBanner: boolean }>;
};
type Response = { notification: { request: Request } };

let handler: Handler | undefined;
const respond = (content: Notification, trigger: Request['trigger'] = null): Response => ({
  notification: { request: { content, trigger } },
});
let last = phone.tapped ? respond(phone.tapped) : null;
if (phone.oldMessage) last = respond(phone.oldMessage, { type: 'push' });

/** In the foreground the app decides whether to show a notification. */
export const setNotificationHandler = (given: Handler) => {
  handler = given;
};

export const setNotificationChannelAsync = async (id: string) => {
  phone.channels.add(id);
};

export const requestPermissionsAsync = async () => ({ granted: true });

export const scheduleNotificationAsync = async (request: Request) => {
  const { channelId = '' } = request.trigger ?? {};
  if (phone.system === 'android' && !phone.channels.has(channelId)) return;
  const { shouldShowBanner } = (await handler?.handleNotification({ request })) ?? {};
  if (shouldShowBanner) phone.notifications.push(request.content);
};

export const dismissAllNotificationsAsync = async () => {
  phone.notifications = [];
};

export const addNotificationResponseReceivedListener = (listener: (response: Response) => void) =>
  DeviceEventEmitter.addListener('notification tapped', (content: Notification) => {
    last = respond(content);
    listener(last);
  });

export const getLastNotificationResponse = () => last;
export const clearLastNotificationResponse = () => {
  last = null;
};
