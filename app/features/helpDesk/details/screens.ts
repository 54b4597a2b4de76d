import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';

interface AttachmentParams {
  /** Such as "PDF". */
  type: string;
  /** A local file. Takes precedence. */
  uriPathLocal?: string;
  /** An attachment's name, and the address that contains it. */
  uriPath?: string;
  url?: string;
}

interface TicketParams {
  ticketId: string;
  /** The ticket's store, if it may differ from the help desk's. */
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
