export const STORE = 'KRV91003';
const REPLY = {
  storeId: STORE,
  channels: [{ channelType: 'ZOMATO' }],
  duration: { durationInMins: 45 },
};

/** The request that has items of the store off. */
const ITEMS_OFF = { id: 70127, requestID: 70127, selectedTab: 'APPROVED' };

const RECIPIENTS = [
  { recipientId: '10010', name: 'Meera Rawal', assignmentId: 'ASG40172', acknowledgement: 'DONE' },
];
const TASK = {
  notificationId: 'TSK4017',
  message: { title: 'Sweep', attachments: [{ url: 'samples/counter.png', fileType: 'PNG' }] },
  sender: { senderId: '10020', name: 'Arvind Kaushal', role: 'DM' },
  recipients: RECIPIENTS,
};

const ANNOUNCEMENT = { ...TASK, notificationId: 6023 };

const AUDIT = { checklistName: 'Store Audit', checklistType: 'Audit' };

const BARS = [
  { time: '7PM', currentScore: 1, currentValue: '₹2.4K', lwScore: 0.5, lwValue: '₹1.2K' },
];
const TREND = {
  title: 'App',
  hoursTrendData: [{ timeRange: '7PM-8PM', salesData: [{ header: 'Sales', chartData: BARS }] }],
};
const RESTRICTION = { rdmRequestId: '80213', store: 'KRV67022', duration: { durationInMins: 60 } };

/** The parameters of screens that can't be opened without any. */
export const PARAMS: Record<string, object | string> = {
  StoreSelection: { from: 'home' },
  DateRangeFilterCalendar: { from: 'rainMode' },
  showDocsWrapper: { type: 'PDF', uriPath: 'samples/hygiene guide.pdf' },
  SuccessChangePassword: { screenName: 'ChangePassword' },
  Success: { ribbonText: STORE, upperText: 'Done', lowerText: 'The store was told.' },
  ExtendOlo: '40136',
  Resume: '40136',
  ExtendOloSuccess: { requestID: '40126', storeID: STORE, duration: 45 },
  ForceUpgradeScreen: { isForceUpgrade: false, url: 'http://localhost' },
  SelectStore: { item: { id: 1, checklistName: 'Closing Checks' } },
  TrendChart: { item: AUDIT },
  DMTrendChart: { item: { storeId: STORE }, ...AUDIT },
  TabSection: AUDIT,
  AuditTabSection: { storeId: STORE, headerName: 'Store Audit', checklistType: 'Audit' },
  SectionBasedForm: { isFromReport: true, storeId: STORE, headerName: 'Closing Checks' },
  DirectQuestionForm: { isFromReport: true, storeId: STORE, headerName: 'Kitchen Opening' },
  OLO_STORE_DETAILS: { storeData: { storeId: STORE, storeAddress: 'Salt Lake' } },
  oloModifyStopRequest: { requestId: '40126' },
  oloNewViewRequestDetails: { viewRequestId: '40126' },
  oloNewStopReqSuccess: { data: REPLY },
  OLO_REQUEST_APPROVED_SCREEN: { data: REPLY },
  InventoryViewMore: ITEMS_OFF,
  InventoryRequestDetails: ITEMS_OFF,
  ResumeTurnedoffInventory: ITEMS_OFF,
  ExtendTurnedoffInventory: ITEMS_OFF,
  RetryRequest: ITEMS_OFF,
  ReSubmitRequest: ITEMS_OFF,
  ViewTask: { requestData: TASK, selectedTab: 2, recipient: RECIPIENTS[0] },
  TaskRecipientsList: { recipientsData: RECIPIENTS },
  TaskCompletion: { requestData: TASK },
  TaskCompletionSuccess: { requestedData: TASK },
  TaskDeleteConfirmation: { requestedData: TASK },
  viewAnnouncementComponent: { requestedData: ANNOUNCEMENT },
  AnouncementRecipints: { recipientsData: RECIPIENTS },
  AnnouncementSuccess: { created: ANNOUNCEMENT },
  Editannouncements: { requestedData: ANNOUNCEMENT },
  DeleteConfirmation: { requestedData: ANNOUNCEMENT },
  VIEWREQUEST: { requestedData: RESTRICTION },
  EXTENDRAINMODEREQUEST: { request: RESTRICTION },
  ExtensionInfo: { requestDetails: RESTRICTION },
  REQUESTINFO: { isActivate: true, requestDetails: RESTRICTION },
  VIEW_MSD_DETAILS: { ticketId: 'MSD-9100314' },
  VIEW_ZEPH_DETAILS: { ticketId: 'ZEPH-9100300' },
  AUDITREPORT: { uriPath: 'samples/hygiene guide.pdf', fileName: 'Hygiene guide' },
  VisitListData: {
    isFromStore: false,
    data: { name: 'Arvind Kaushal', role: 'CM', employeeId: '10020' },
  },
  VisitReportView: { params: { visitId: '90101' }, myReport: true },
  VisitKebabMenu: { storeId: STORE, address: 'Salt Lake' },
  VisitTaskView: { taskId: 'TSK4001' },
  VisitOngoing: { storeData: { storeId: STORE } },
  VisitOloInsight: { storeData: { storeId: STORE } },
  LocationConfirmationAndStart: { details: { storeId: STORE, address: 'Salt Lake Sector 5' } },
  AbandonEndVisit: { description: 'Are you sure you want to end this visit?', isEndVisit: true },
  VISIT_SUCCESS: { data: { storeId: STORE, visitId: '90101', endTime: '2026-12-30T16:00:00Z' } },
  FilterListItemPopup: { params: { isFrom: 'selectDate', title: 'Select Date' } },
  HourlyTrendPopup: { rightDropDown: false, isOthers: true, relatedData: TREND },
  DISCOUNTTRENDPOPUP: { relatedData: [{ timeRange: '7PM-8PM', hourlyData: [] }] },
  BpoPopup: { title: 'BPO', relatedData: [{ title: 'Overall', score: 433 }] },
  CancelStores: { reasonData: { reasonName: 'Late Delivery', relatedData: [] }, totalStores: 1 },
  INCENTIVES_REPORT_VIEWER: { uriPath: 'quarterId=2026-Q4&employeeId=10022' },
  RESOURCE_QUARETER_VIEW: { type: 'My Reportees' },
  REPORTEE_DETAILS: { employeeDetails: { EmployeeId: 1002200, EmployeeName: 'Feroz Iyer' } },
  SEARCH_REPORTEE: { selectedQuarter: '2026-Q4' },
  INCENTIVES_FILTER_SCREEN: { selectedQuarter: '2026-Q4' },
  INCENTIVES_FILTER_LIST_SCREEN: {
    title: 'Region',
    key: 'regionName',
    data: [{ regionName: 'All Region' }, { regionName: 'North' }],
  },
  ManagerDetails: {
    item: { name: 'Bidisha Lahiri', role: 'DYDM', employeeCode: '10016', storeIds: [STORE] },
  },
  StoreManagerModal: { storeIds: [STORE] },
  RelatedMetricsScreen: {
    title: 'Sales',
    metricsData: [{ title: 'By source', data: [{ label: 'App', value: '₹2.4K', variance: -3.2 }] }],
  },
  OLO_ALL_RESUME_CONFIRMATION: { resumeResp: { resumedChannels: [{ channelType: 'ZOMATO' }] } },
};
