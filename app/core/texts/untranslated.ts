/** Values that are the same in every language, also where people see them. */
export const untranslated = {
  // Sent to the servers, or meant for them
  notificationType: 'ANNOUNCEMENT',
  messageTypeAnnouncement: 'ANNOUNCEMENT_MESSAGE',
  manualTask: 'MANUAL_TASK',
  messageType: 'TASK_MESSAGE',
  deliveryType: 'PUSH',
  senderType: 'APP_USER',
  submitStatus: 'SUBMITTED',
  india: 'India',
  country: 'COUNTRY',
  dailySales: 'bookedSales',
  aggregateSales: 'aggregatedSales',
  EOD: 'EOD',
  Inventory: 'inventory',

  // Compared with what the servers answer
  notComplete: 'Not Complete',
  tillCurrent: 'Till Current',
  overall: 'Overall',
  delivery: 'Delivery',
  nonDelivery: 'Non-Delivery',
  bpoNonDelivery: 'Non-delivery',
  dataNotAvailable: 'Data not available',
  ownAppDita: 'Own App- DITA',

  // Compared with the chosen store
  allStore: 'All Stores',

  // Where people come from, and names that only analytics gets
  storeBeat: 'Store Beat',
  visitScreen: 'VisitScreen',
  CloseIcon: 'close',
  verify: 'Verify and Proceed',
  inventoryReports: 'Inventory',
  selectOTRDuration: 'Select OTR Duration',

  // The phone keeps the chosen tab or period by its text and looks for it after a restart. To
  // translate one, let the state keep its key instead.
  oloLiveStatus: 'Store Status',
  oloSummary: 'Summary',
  oloYourStores: 'Your Stores',
  oloRequests: 'Requests',
  fullyOffline: 'Fully Offline',
  partiallyOffline: 'Partially Offline',
  pendingTab: 'Pending',
  approvedTab: 'Approved',
  rejectedTab: 'Rejected',
  thisWeek: 'This Week',
  lastWeek: 'Last Week',
  thisMonth: 'This Month',
};
