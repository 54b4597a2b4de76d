import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';
import type { Announcement, Recipient } from './records';

interface About {
  /** The announcement as the list or another screen holds it. */
  requestedData: Announcement;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    /** The lists start anew when `openedAt` changes, and then show `listType`. */
    AnnouncementListing: { openedAt?: number; listType?: 'received' | 'created' };
    viewAnnouncementComponent: About;
    AnouncementRecipints: { recipientsData: Recipient[] };
    /** "Regions", "Circles" or "Clusters". */
    FILTERRECIPIENT: { from: string };
    /** The announcement that was created, or one that was changed. */
    AnnouncementSuccess: { created?: Announcement; requestedData?: Announcement };
    Editannouncements: About;
    DeleteConfirmation: About;
  }
}

export const views = lazyViews(() => import('./views'));

export const screens: Screens = {
  AnnouncementListing: { component: views.AnnouncementListing },
  AnnouncementCreatedHeader: { component: views.CreatedAnnouncementList },
  viewAnnouncementComponent: { component: views.ViewAnnouncementComponent, as: 'sheet' },
  AnouncementRecipints: { component: views.AnnouncementRecipients, as: 'sheet' },
  createdAnnouncements: { component: views.CreatedAnnouncements, as: 'sheet' },
  recipientsScreen: { component: views.RecipientsScreen, as: 'sheet' },
  Filterrecipients: { component: views.FilterRecipentsListRolePopup, as: 'sheet' },
  FILTERRECIPIENT: { component: views.FilterRecipentsListPopup, as: 'sheet' },
  Filterrecipientsbystore: { component: views.FilterRecipentsListStorePopup, as: 'sheet' },
  CustomiseByName: { component: views.CustomiseByName, as: 'sheet' },
  AnnouncementSuccess: { component: views.SuccessScreen, as: 'sheet' },
  Editannouncements: { component: views.EditAnnouncements, as: 'sheet' },
  DeleteConfirmation: { component: views.DeleteConfiramtion, as: 'sheet' },
  Deleteannouncements: { component: views.AnnouncementDeleteSheet, as: 'sheet' },
};
