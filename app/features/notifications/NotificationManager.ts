import { recordPageErrors } from '@/core/analytics';
import { tellFeatures } from '@/core/feature';
import { navigationReady } from '@/core/navigation';
import { getLoggedInEmpId } from '@/core/session';
import { getStore } from '@/core/store';
import { setDeviceTokenAction } from '@/features/signIn/state';
import {
  askPermission,
  createChannel,
  getOpeningNotification,
  listenForPush,
  type PushMessage,
  showNotification,
} from '@/platform/push';
import { renewScreens } from '@/state/refreshes';
import { handleNotificationRedirection } from './handleNotificationRedirection';
import { labels } from './labels';
import { findPush } from './push';

/** Time for the first screens to open before a notification that started the app navigates on. */
const OPENING_DELAY = 2000;

const createLocalChannel = () => {
  const { channel_id, channel_name, channel_desc, channel_importance } = labels.CHANNEL;
  return createChannel({
    id: channel_id,
    name: channel_name,
    description: channel_desc,
    importance: channel_importance,
  });
};

const sendLocalPushNotification = ({ notification, data }: PushMessage) =>
  showNotification({
    title: notification?.title || data?.title,
    body: notification?.body,
    data,
  });

/**
 * What a message is about has changed: the open screen must not go on saying the opposite. People may
 * be using it, so it keeps its data until the new ones have come.
 */
const renewSubject = ({ notification, data }: PushMessage) => {
  const title = data?.title || notification?.title;
  if (!findPush('byType', data?.notification_type) && !findPush('byTitle', title)) return;
  tellFeatures('whenTold');
  getStore().dispatch(renewScreens());
};

const sendSilentPushNotification = ({ data }: PushMessage) => {
  if (data?.delivery_type !== labels.NOTIFICATION_IDENTIFIERS.DELIVERY_TYPE) return;
  const figures = findPush('silently', data.notification_type);
  if (!figures || figures.isBusy(getStore().getState())) return;
  for (const action of figures.refresh()) getStore().dispatch(action);
};

/** Handles push messages. There is one instance. */
export class NotificationManager {
  private static instance?: NotificationManager;

  static getInstance(): NotificationManager {
    NotificationManager.instance ??= new NotificationManager();
    return NotificationManager.instance;
  }

  /**
   * Returns at once and never fails. Messages wait until the saved state is restored, because
   * restoring would overwrite their changes.
   */
  initializePushNotification(restored: Promise<void>): void {
    const ready = restored.then(navigationReady);

    // Android asks for the permission only if there is a channel.
    createLocalChannel().then(askPermission).catch(recordPageErrors);

    listenForPush({
      token: async (token) => {
        await restored;
        if (token) getStore().dispatch(setDeviceTokenAction(token));
      },
      foreground: async (message) => {
        await restored;
        // Signed-out phones still receive the last employee's messages: ignore them.
        if (!getLoggedInEmpId()) return;
        if (message.notification) {
          renewSubject(message);
          await sendLocalPushNotification(message).catch(recordPageErrors);
        } else {
          sendSilentPushNotification(message);
        }
      },
      tapped: async (notification) => {
        await ready;
        await handleNotificationRedirection(notification);
      },
    }).catch((error) => recordPageErrors(error, labels.errors.registrationFailure));

    setTimeout(async () => {
      await ready;
      const notification = await getOpeningNotification().catch(recordPageErrors);
      if (notification) await handleNotificationRedirection(notification);
    }, OPENING_DELAY);
  }
}
