import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';
import type { CreatedTicket } from './records';

interface FormParams {
  /** "storeBeat" if the ticket belongs to a running visit, otherwise "helpDesk". */
  from?: string;
  /** The category. */
  categoryLabel?: string;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    /** The list starts anew when `openedAt` changes, and then shows this tab. */
    HELP_DESK_LIST: { openedAt?: number; tab?: string };
    HelpDeskCategoryList: { from?: string };
    CreateTicketZeph: FormParams;
    CreateTicketMsdMaintenance: FormParams;
    CreateTicketMsdQfs: FormParams;
    /** Selects a day, passes it to `onChange` and goes back. */
    HELPDESK_DATE_PICKER: {
      value?: Date;
      onChange: (day: Date) => void;
      minDate?: Date;
      maxDate?: Date;
      title?: string;
    };
    TICKET_CREATION_SUCCESS: {
      /** The ticket's system. */
      from: string;
      data: CreatedTicket;
    };
  }
}

const views = lazyViews(() => import('./views'));

export const newTicketScreens: Screens = {
  HelpDeskCategoryList: { component: views.HelpDeskCategory, as: 'sheet' },
  CreateTicketZeph: { component: views.CreateTicket, as: 'sheet' },
  CreateTicketMsdMaintenance: { component: views.CreateTicketMaintenance, as: 'sheet' },
  CreateTicketMsdQfs: { component: views.CreateTicketQfs, as: 'sheet' },
  ZephTicketCategory: { component: views.ZephCategoryList, as: 'sheet' },
  MsdAssetCategoryList: { component: views.AssetCategoryList, as: 'sheet' },
  MsdAssetList: { component: views.AssetList, as: 'sheet' },
  MsdIssueTypeList: { component: views.IssueTypeList, as: 'sheet' },
  MsdComplaintTypeList: { component: views.ComplaintTypeList, as: 'sheet' },
  MsdComplaintCategoryList: { component: views.ComplaintCategoryList, as: 'sheet' },
  MsdMaterialList: { component: views.MaterialList, as: 'sheet' },
  MsdSupplierList: { component: views.SupplierList, as: 'sheet' },
  HELPDESK_DATE_PICKER: { component: views.HelpDeskDatePicker, as: 'sheet' },
  TICKET_CREATION_SUCCESS: { component: views.TicketCreationSuccess, as: 'sheet' },
};
