import type { Feature } from '@/core/feature';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { screens, views } from './screens';
import { announcementSlice, fetchAnnouncementCount, fetchQuickViewAnnouncements } from './state';

const openList = () => navigate(NAVIGATION.ANNOUNCEMENTLIST);
/** A new parameter makes an open list reload, because it may lack the new announcement. */
const openListAnew = () => navigate(NAVIGATION.ANNOUNCEMENTLIST, { openedAt: Date.now() });

export const announcements: Feature = {
  slices: [announcementSlice],
  screens,
  homeWidgets: {
    announcements: views.Announcements,
    latestAnnouncements: views.LatestAnnouncements,
  },
  homeDoors: {
    Announcement: openList,
    CreateAnnouncements: () => navigate(NAVIGATION.CREATEANNOUNCEMENTS),
  },
  homeInboxes: {
    announcements: {
      label: getText('announcements'),
      icon: Images.images.announcementIcon,
      count: ({ announementsState }) => announementsState.announcementCount.count,
      isLoading: ({ announementsState }) => announementsState.announcementCountLoader,
      open: openList,
    },
  },
  push: {
    byType: { ANNOUNCEMENT: openListAnew },
    silently: {
      ANNOUNCEMENT: {
        isBusy: ({ announementsState }) => announementsState.announcementCountLoader,
        refresh: () =>
          [fetchAnnouncementCount(), fetchQuickViewAnnouncements()].map((action) => ({
            ...action,
            isSilent: true,
          })),
      },
    },
  },
};
