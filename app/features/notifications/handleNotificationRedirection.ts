import { recordPageErrors } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { getFeatures } from '@/core/feature';
import { interrupt, isBarred } from '@/core/navigation';
import { KEY_VALUE, StorageUtils } from '@/core/storage';
import type { LocalNotification, PushMessage } from '@/platform/push';
import { LEADING_TYPES, labels } from './labels';
import { findPush, openSignedIn, tellMissing } from './push';

const TYPES: (string | undefined)[] = [...LEADING_TYPES];
const TITLES: (string | undefined)[] = Object.values(labels.NOTIFICATION_IDENTIFIERS);

/** Opens the screen for a tapped notification. */
export const handleNotificationRedirection = async ({
  notification,
  title: shownTitle,
  data,
}: PushMessage & LocalNotification): Promise<void> => {
  if (isBarred()) return;
  try {
    const title = data?.title || shownTitle || notification?.title;
    const type = data?.notification_type;
    if (title && TYPES.includes(type)) {
      return interrupt(() => openSignedIn(findPush('byType', type) ?? tellMissing));
    }

    const open = findPush('byTitle', title);
    if (!open && TITLES.includes(title)) return tellMissing();

    // Needed first: otherwise the report would open for the old store and load twice.
    const userType = await StorageUtils.getDataWithKey(KEY_VALUE.LOGIN_USER_TYPE);
    if (userType === AppConstants.DM) {
      for (const { push } of getFeatures()) push?.showAllStores?.();
    }
    if (open) interrupt(open);
  } catch (error) {
    recordPageErrors(error, labels.errors.handleNotificationRedirectionFailure);
  }
};
