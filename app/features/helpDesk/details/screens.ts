import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';

interface AttachmentParams {
  /** Such as "PDF". */
  type: string;
  /** Of a file on the phone, which goes first. */
  uriPathLocal?: string;
  /** Or else a ticket's attachment: its name, and the address that the name is a part of. */
  uriPath?: string;
  url?: string;
}

interface TicketParams {
  ticketId: string;
  /** The ticket's, where that may be another one than the help desk works for. */
  storeId?: string;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    VIEW_MSD_DETAILS: TicketParams;
    VIEW_ZEPH_DETAILS: TicketParams;
    helpdeskShowDocWrapper: AttachmentParams;
  }
}

const views = lazyViews(() => import('./views'));

export const detailScreens: Screens = {
  VIEW_MSD_DETAILS: { component: views.ViewMSDDetails, as: 'sheet' },
  VIEW_ZEPH_DETAILS: { component: views.ViewZEPHDetails, as: 'sheet' },
  helpdeskShowDocWrapper: { component: views.HelpdeskShowDocsWrapper, as: 'sheet' },
};
