import type { Sent } from '@/network/request';

/** The category of a ticket, which decides the system. */
export type HelpDeskCategory = Sent<{
  categoryId: number | string;
  categoryName: string;
  /** "ZEPH" or "MSDYNAMICS". */
  type: string;
  /** For "MSDYNAMICS": "MAINTENANCE" or "QUALITY". */
  subType: string;
}>;

export type CreatedTicket = Sent<{
  ticketId: string;
  ticketType: string;
  title: string;
  description: string;
}>;

/** The lists of the ticket forms, by the slice's field. */
export interface MasterLists {
  helpDeskCategoryList: HelpDeskCategory[];
  zephCategoryList: Sent<{ id: number; categoryName: string }>[];
  msdAssetCategoryList: Sent<{ assetId: string; assetName: string }>[];
  msdAssetList: Sent<{ assetId: string; assetName: string }>[];
  msdIssueTypeList: Sent<{ issueId: string; issueName: string }>[];
  msdComplaintTypeList: Sent<{
    value: Sent<{ complaintTypeId: string; complaintTypeName: string }>[];
  }>;
  msdComplaintCategoryList: Sent<{
    complaintCategoryList: Sent<{ complaintCategoryId: string; complaintCategoryName: string }>[];
  }>;
  msdMaterialList: Sent<{ material_id: string; material_name: string }>[];
  msdSupplierList: Sent<{ accountid: string; name: string }>[];
}
