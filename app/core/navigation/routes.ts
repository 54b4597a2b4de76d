/** Every screen route: its key and the name it is registered under, which analytics also sees. */
export const NAVIGATION = {
  // Shared widgets
  FAILURE_REQUEST: 'FailureRequest',
  STORE_SELECTION: 'StoreSelection',
  DATE_RANGE_FILTER_CALENDAR: 'DateRangeFilterCalendar',
  TASK_DATE_PICKER: 'TaskDatePicker',
  SHOWDOCSWRAPPER: 'showDocsWrapper',
  ATTACHMENT_PICKER: 'ATTACHMENT_PICKER',

  // Sign-in, account and settings
  LOGIN: 'Login',
  SIGNUP: 'Signup',
  CALENDER: 'Calender',
  OTP_VERIFICATION: 'OTPVerification',
  CREATE_PASSWORD: 'CreatePassword',
  FORCE_UPGRADE: 'ForceUpgradeScreen',
  CHANGE_PASSWORD: 'ChangePassword',
  SUCCESS_CHANGE_PASSWORD: 'SuccessChangePassword',
  SIGN_OUT: 'SignOut',
  SETTING: 'Setting',
  APPRATING: 'AppRating',
  DELETEACCOUNT: 'DeleteAccount',

  // Home dashboard
  HOME: 'Home',
  HOME2: 'Home2',
  CREATEACTIONSBUTTON: 'CREATEACTIONSBUTTON',
  STORE_DETAILS: 'StoreDetails',
  OFFLINE_STORES: 'OfflineStores',
  PENDING_REQUEST_STORE_SELECTION: 'PendingRequestStoreSelection',
  SELECTAPPMODULES: 'SelectAppModules',

  // OLO channel-off requests
  SUCCESS: 'Success',
  SUCCESS_SHEET: 'SuccessSheet',
  NEW_REQUEST: 'NewRequest',
  REQUEST_DIRECT_STORE: 'RequestDirectStore',
  DURATION_SELECTION_SCREEN: 'DurationSelectionScreen',
  REASON_SELECTION_SCREEN: 'ReasonSelectionScreen',
  PREVIOUS_REQUEST: 'PreviousRequest',
  REVIEW_REQUEST: 'ReviewRequest',
  CONFIRM_REQUEST: 'ConfirmRequest',
  REQUEST_DETAILS: 'RequestDetails',
  REJECT_REQUEST: 'RejectRequest',
  RESUME: 'Resume',
  EXTEND_OLO: 'ExtendOlo',
  EXTEND_OLO_SUCCESS: 'ExtendOloSuccess',
  VIEW_REPORTS: 'ViewReports',
  FILTER: 'Filter',
  FILTER_CALENDAR: 'FilterCalendar',
  OLO_HOME_WIDGET: 'OLOHomewidget',
  OLO_INSIGHTS: 'OLOInsights',
  BACKEND_OLO_TURN_OFF: 'BackendOloTurnOff',
  OLOREQUESTDETAILS: 'OloRequestDetails',

  // Inventory-off requests, reports and approvals
  INVENTORY_LANDING: 'InventoryLanding',
  INVENTORY_NEW_REQUEST: 'NewRequestInventory',
  NEWREQUEST_SELECTION_DM: 'NewRequestForDM',
  Inventory_DurationSelection: 'InventoryDurationSelection',
  INVENTORY_REASON_SELECTION: 'InventoryReasonSelection',
  INVENTORY_REVIEW_REQUEST: 'InventoryReviewRequest',
  EXTEND_INVENTORY: 'ExtendTurnedoffInventory',
  RESUME_INVENTORY: 'ResumeTurnedoffInventory',
  SELECT_TURNEDOFF_PRODUCTS: 'SelectTurnedOffProducts',
  INVENTORY_INSIGHTS: 'InventoryInsights',
  INVENTORY_INSIGHTS_NEW: 'InventoryInsightsNew',
  INVENTORY_VIEW_REPORT: 'InventoryViewReport',
  INVENTROY_FILTER: 'InventoryFilter',
  INVENTORY_CALENDAR: 'InventoryCalendar',
  INVENTORY_VIEW_MORE: 'InventoryViewMore',
  RETRY_REQUEST: 'RetryRequest',
  RE_SUBMIT_REQUEST: 'ReSubmitRequest',
  INVENTORYDETAILS: 'InventoryRequestDetails',

  // OLO revamp
  OLO_NEW_CONSOLIDATED_DETAILS: 'oloNewConsolidatedDetails',
  OLO_CHANNELS_STATUS_LIST: 'OLO_CHANNELS_STATUS_LIST',
  OLO_NEW_CREATE_STOP_REQUEST: 'OloNewCreateStopRequest',
  OLO_MODIFY_STOP_REQUEST: 'oloModifyStopRequest',
  OLO_NEW_REASON_LIST: 'oloSelectReasonList',
  OLO_NEW_STOP_REQ_SUCCESS: 'oloNewStopReqSuccess',
  OLO_NEW_REQUEST_ERROR: 'OLO_NEW_REQUEST_ERROR',
  OLO_NEW_VIEW_REQUEST_DETAILS: 'oloNewViewRequestDetails',
  OLO_STORE_DETAILS: 'OLO_STORE_DETAILS',
  OLO_STATUS_REFRESH: 'oloStatusRefresh',
  OLO_REJECT_SCREEN: 'OLO_REJECT_SCREEN',
  OLO_REQUEST_APPROVED_SCREEN: 'OLO_REQUEST_APPROVED_SCREEN',
  OLO_ALL_RESUME_CONFIRMATION: 'OLO_ALL_RESUME_CONFIRMATION',
  OLO_RESUME_CHANNEL_CONFIRMATION: 'OLO_RESUME_CHANNEL_CONFIRMATION',

  // Checklists
  CHECKLIST: 'CheckListScreen',
  SELECTSTORE: 'SelectStore',
  CHECKLIST_ENABLE_LOCATION_PERMISSIONS: 'ChecklistEnableLocationPermissions',
  DIRECTQUESTIONFORM: 'DirectQuestionForm',
  SECTIONBASEDFORM: 'SectionBasedForm',
  CHECKLISTSUCCESSMESSAGE: 'ChecklistSuccessMessage',
  CHECKLISTREPORTS: 'CHECKLISTREPORTS',
  VIEWDETAILREPORT: 'TabSection',
  AUDITSECTIONRESPONSE: 'AuditTabSection',
  TRENDCHART: 'TrendChart',
  DMTRENDCHART: 'DMTrendChart',

  // Store visits
  STORE_BEAT_LOCATION_PERMISSION: 'StoreBeatLocationPermission',
  LOCATION_CONFIRMATION_AND_START: 'LocationConfirmationAndStart',
  UNABLE_TO_DETECT_STORE: 'UnableToDetect',
  SELECT_STORE_BEAT_STORE: 'SelectStoreBeatStore',
  VISIT_ONGOING: 'VisitOngoing',
  ABANDON_END_VISIT: 'AbandonEndVisit',
  VISIT_SUCCESS: 'VISIT_SUCCESS',
  VISIT_DASH_BOARD: 'VisitDashBoard',
  STORE_VISIT_LIST: 'StoreVisitList',
  VISIT_LIST_DATA: 'VisitListData',
  VISIT_REPORT_VIEW: 'VisitReportView',
  VISIT_DURATION: 'VisitDuration',
  VISIT_TASK_VIEW: 'VisitTaskView',
  VISIT_OLO_INSIGHT: 'VisitOloInsight',
  VISIT_KEBAB_MENU: 'VisitKebabMenu',

  // Tasks
  TASK_VIEW: 'TaskView',
  TASK_SORT: 'TaskSort',
  TASK_CREATE: 'TaskCreate',
  TASK_CATEGORY: 'TaskCategory',
  TASK_RECIPIENTS: 'TaskRecipients',
  TASK_BY_NAME: 'TaskByName',
  FILTER_TASK_ROLE: 'FilterTaskRole',
  FILTER_TASK_REGION: 'FilterTaskRegion',
  FILTER_TASK_STORE: 'FilterTaskStore',
  TASK_TIME_PICKER: 'TaskTimePicker',
  TASK_SUCCESS: 'TaskSuccess',
  VIEW_TASK: 'ViewTask',
  EDIT_TASK: 'EditTask',
  TASK_RECIPIENTS_LIST: 'TaskRecipientsList',
  TASK_COMPLETION: 'TaskCompletion',
  TASK_COMPLETION_SUCCESS: 'TaskCompletionSuccess',
  TASK_DELETE_CONFIRMATION: 'TaskDeleteConfirmation',
  TASK_DELETE_SUCCESS: 'TaskDeleteSuccess',

  // Announcements and notifications
  ANNOUNCEMENTLIST: 'AnnouncementListing',
  ANNOUNCEMENTCREATEDLIST: 'AnnouncementCreatedHeader',
  CREATEANNOUNCEMENTS: 'createdAnnouncements',
  EDITANNOUNCEMENTS: 'Editannouncements',
  DELETEANNOUNCEMENTS: 'Deleteannouncements',
  DELETECONFIRMATION: 'DeleteConfirmation',
  ANNOUNCEMENTSUCCESS: 'AnnouncementSuccess',
  VIEWANNOUNCEMENT: 'viewAnnouncementComponent',
  ANNOUNCEMENTRECIPIENTS: 'AnouncementRecipints',
  RECIPIENTS: 'recipientsScreen',
  CUSTOMIZEBYNAME: 'CustomiseByName',
  FILTERRECIPIENT: 'FILTERRECIPIENT',
  FILTERRECIPIENTSBYROLE: 'Filterrecipients',
  FILTERRECIPIENTSBYSTORE: 'Filterrecipientsbystore',
  NOTIFICATIONSCREEN: 'NotificationComponent',

  // Help desk and help center
  HELPCENTER: 'HelpCenter',
  SELECTFUNCTIONALITY: 'SelectFunctionality',
  IMAGEGALLERY: 'ImageGallery',
  HELP_DESK_LIST: 'HELP_DESK_LIST',
  HELPDESK_CATEGORY_LIST: 'HelpDeskCategoryList',
  CREATE_TICKET_ZEPH: 'CreateTicketZeph',
  ZEPH_TICKET_CATEGORY: 'ZephTicketCategory',
  VIEW_ZEPH_DETAILS: 'VIEW_ZEPH_DETAILS',
  CREATE_TICKET_MSD_MAINTENANCE: 'CreateTicketMsdMaintenance',
  CREATE_TICKET_MSD_QFS: 'CreateTicketMsdQfs',
  MS_DYNAMICS_CATEGORY_LIST: 'MS_DYNAMICS_CATEGORY_LIST',
  MSD_COMPLAINT_TYPE_LIST: 'MsdComplaintTypeList',
  MSD_COMPLAINT_CATEGORY_LIST: 'MsdComplaintCategoryList',
  MSD_MATERIAL_LIST: 'MsdMaterialList',
  MSD_SUPPLIER_LIST: 'MsdSupplierList',
  MSD_ASSET_CATEGORY_LIST: 'MsdAssetCategoryList',
  MSD_ASSET_LIST: 'MsdAssetList',
  MSD_ISSUE_TYPE_LIST: 'MsdIssueTypeList',
  HELPDESK_DATE_PICKER: 'HELPDESK_DATE_PICKER',
  TICKET_CREATION_SUCCESS: 'TICKET_CREATION_SUCCESS',
  VIEW_MSD_DETAILS: 'VIEW_MSD_DETAILS',
  HELPDESK_SHOW_DOC_WRAPPER: 'helpdeskShowDocWrapper',

  // Rain mode and mystery audit
  RAINMODEREPORTLISTING: 'RAINMODEREPORTLISTING',
  CREATENEWREQUEST: 'CREATENEWREQUEST',
  REASONSELECTION: 'REASONSELECTION',
  RAINMODEREQUESTCONFIRMATION: 'RAINMODEREQUESTCONFIRMATION',
  VIEWREQUEST: 'VIEWREQUEST',
  EXTENDRAINMODEREQUEST: 'EXTENDRAINMODEREQUEST',
  REQUESTINFO: 'REQUESTINFO',
  EXTENSIONINFO: 'ExtensionInfo',
  MYSTERYAUDIT: 'MYSTERYAUDIT',
  AUDITREPORT: 'AUDITREPORT',

  // Daily sales dashboards
  SALESDETAILS: 'SalesDetails',
  HOURLYTRENDPOPUP: 'HourlyTrendPopup',
  DISCOUNTTRENDPOPUP: 'DISCOUNTTRENDPOPUP',
  BPOPOPUP: 'BpoPopup',
  SELECTKPI: 'SelectKpi',
  FILTERPOPUP: 'FilterPopup',
  FILTERLISTITEM: 'FilterListItemPopup',
  FILTERCANCELLATION: 'FiterCancellation',
  CANCELSTORES: 'CancelStores',

  // Aggregated dashboards
  AGGREGATEDSALESDETAILS: 'AGGREGATEDSALESDETAILS',
  SELECTAGGKPI: 'SelectAggKpi',
  AGGREGATEBPOCHANNEL: 'AGGREGATEBPOCHANNEL',
  WEEKLYTREND: 'WEEKLYTREND',
  TOPREASONSDETAILS: 'TOPREASONSDETAILS',

  // Store performance dashboard
  PERFORMANCEDASHBOARD: 'PerformanceDashboard',
  RELATEDMETRICSCREEN: 'RelatedMetricsScreen',
  STOREDASHBOARDMODAL: 'StoreDashboardModal',
  STOREMANAGERMODAL: 'StoreManagerModal',
  MANAGERDETAILS: 'ManagerDetails',

  // C-SAT and real-time orders
  CSAT_DETAILS: 'CSAT_DETAILS',
  SELECT_DATE_INTERVAL: 'SELECT_DATE_INTERVAL',
  SELECT_TIME_INTERVAL: 'SELECT_TIME_INTERVAL',
  PRODUCT_FILTER: 'PRODUCT_FILTER',
  DATE_FILTER: 'DATE_FILTER',
  ORDERS_LISTING: 'ORDERS_LISTING',

  // Store incentives and policy disclaimer
  POLICY_DISCLAIMER: 'POLICY_DISCLAIMER',
  RESOURCE_QUARETER_VIEW: 'RESOURCE_QUARETER_VIEW',
  INCENTIVES_REPORT_VIEWER: 'INCENTIVES_REPORT_VIEWER',
  INCENTIVES_FILTER_SCREEN: 'INCENTIVES_FILTER_SCREEN',
  INCENTIVES_FILTER_LIST_SCREEN: 'INCENTIVES_FILTER_LIST_SCREEN',
  REPORTEE_DETAILS: 'REPORTEE_DETAILS',
  SEARCH_REPORTEE: 'SEARCH_REPORTEE',

  // Not shown by any navigator
  SPLASH_SCREEN: 'Splashscreen',
  ONBOARDING_SCREEN: 'OnboardingScreen',
  FILLCHECKLIST: 'FillCheckListScreen',
  MYCUSTOMTABS: 'MyCustomTabs',
  REQUESTDETAILS: 'Requestdetails',
  REQUESTDETAILSNEW: 'Requestdetailsnew',
  OLO_NEW_REQUEST: 'OloNewRequest',
  ALL_REQUEST_SUCCESS: 'ALL_REQUEST_SUCCESS',
  FILTERRECIPIENTSBYREGION: 'Filterrecipientsbyregion',
  FILTERRECIPIENTSBYCIRCLE: 'Filterrecipientsbycircle',
  FILTERRECIPIENTSBYCLUSTER: 'Filterrecipientsbycluster',
  FILTERRECIPIENTSBYSTATE: 'Filterrecipientsbystate',
  FILTERRECIPIENTSBYCITY: 'Filterrecipientsbycity',
} as const;

/**
 * The union of the registered names, not of the keys: `'Home2'` belongs to it, `'HOME2'` doesn't.
 * It rests on the `as const` above, without which it would widen to `string` and any text would
 * pass as a route. The tables of screens and `navigate` are typed with it, so a new screen needs
 * its entry above first. Names are compared exactly: `'RequestDetails'` and `'Requestdetails'` are
 * two routes that differ only in case. The check exists at compile time only, so a name that
 * arrives as text at run time isn't covered by it.
 */
export type RouteName = (typeof NAVIGATION)[keyof typeof NAVIGATION];

/**
 * What each screen may be opened with. It is empty here: each feature declares its own screens'
 * parameters, beside the list of its screens.
 *
 *   declare module '@/core/navigation/routes' {
 *     interface RouteParams { OLO_STORE_DETAILS: { storeData: Store } }
 *   }
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the features
export interface RouteParams {}

/**
 * Looks the parameters up by registered name. With the declaration in the example above,
 * `ParamsOf<'OLO_STORE_DETAILS'>` is `{ storeData: Store }`; a route that no feature has declared
 * gives `undefined`, so `navigate` accepts no parameters for it. A declaration must therefore use
 * the value, such as `'Login'`, and not the key `LOGIN`: the interface takes any property name,
 * and a wrong one leaves the route without parameters. `navigate` makes the argument optional even
 * for declared routes, which is why `useParams` hands them out as `Partial`.
 */
export type ParamsOf<Name extends RouteName> = Name extends keyof RouteParams
  ? RouteParams[Name]
  : undefined;
