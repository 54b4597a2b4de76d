import { recordPageErrors } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { getFeatures } from '@/core/feature';
import { KEY_VALUE, StorageUtils } from '@/core/storage';
import type { LocalNotification, PushMessage } from '@/platform/push';
import { labels } from './labels';
import { findPush } from './push';

/** Opens what a tapped notification is about. */
export const handleNotificationRedirection = async ({
  notification,
  title: shownTitle,
  data,
}: PushMessage & LocalNotification): Promise<void> => {
  try {
    const title = data?.title || shownTitle || notification?.title;
    const open = title ? findPush('byType', data?.notification_type) : undefined;
    if (open) return open();

    // First, or the report would open on the store picked before and load twice.
    const userType = await StorageUtils.getDataWithKey(KEY_VALUE.LOGIN_USER_TYPE);
    if (userType === AppConstants.DM) {
      for (const { push } of getFeatures()) push?.showAllStores?.();
    }
    findPush('byTitle', title)?.();
  } catch (error) {
    recordPageErrors(error, labels.errors.handleNotificationRedirectionFailure);
  }
};
