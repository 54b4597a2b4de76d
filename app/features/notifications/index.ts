import type { Feature } from '@/core/feature';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getLoggedInEmpId } from '@/core/session';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { lazyViews } from '@/core/views';
import { fetchNotificationCount, notificationSlice } from './state';
import { UnreadCount } from './UnreadCount';

const views = lazyViews(() => import('./views'));

export const notifications: Feature = {
  slices: [notificationSlice],
  screens: { NotificationComponent: { component: views.NotificationComponent, as: 'sheet' } },
  homeWork: UnreadCount,
  whenOnline: () => (getLoggedInEmpId() ? [fetchNotificationCount()] : []),
  homeInboxes: {
    notifications: {
      label: getText('notificationsTitle'),
      icon: Images.notifications.notificationIcon,
      count: ({ notificationState }) => notificationState.notificationCount.count,
      isLoading: ({ notificationState }) => notificationState.notificationCountLoader,
      open: () => navigate(NAVIGATION.NOTIFICATIONSCREEN),
    },
  },
  push: {
    silently: {
      SYSTEM_NOTIFICATION: {
        isBusy: ({ notificationState }) => notificationState.notificationCountLoader,
        refresh: () => [fetchNotificationCount()],
      },
    },
  },
};
