import type { Sent } from '@/network/request';

/** What a ticket is about; it decides which system gets it. */
export type HelpDeskCategory = Sent<{
  categoryId: number | string;
  categoryName: string;
  /** "ZEPH" or "MSDYNAMICS". */
  type: string;
  /** Of the latter: "MAINTENANCE" or "QUALITY". */
  subType: string;
}>;

export type CreatedTicket = Sent<{
  ticketId: string;
  ticketType: string;
  title: string;
  description: string;
}>;

/** What can be chosen on the forms of new tickets, by the field of the slice that keeps the answer. */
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
