/** The words that event names and parameters are built from. */
export const constants = {
  app: 'app',
  page: 'page',
  api: 'api',
  event: 'clicked',
  error: 'error',
  failure: 'failure',
  launch: 'launch',
  open: 'open',
  on: 'on',
  off: 'off',
  errors: {
    apiFailure: 'api-failure',
    apiError: 'api-error',
    logicError: 'logic-error',
    appLaunch: 'Failed to log app launch event.',
    pageVisit: 'Failed to log page visit event.',
    userInteraction: 'Failed to log user click event.',
    interactionLog: 'Failed to log interaction.',
  },
} as const;

/**
 * The component part of a click's name, also sent as the component parameter.
 * recordUserInteraction puts underscores into the page, the subsection and the action but takes
 * the component as it is, so these words must stay free of spaces. Changing one starts a new event
 * name, and clicks from then on are no longer counted with the earlier ones. recorders.ts has
 * ready-made recorders for button, image, listItem and dropdownItem; for the others,
 * recordUserInteraction takes the word as an argument.
 */
export const clickIdentifiers = {
  button: 'button',
  toggle: 'toggle',
  listItem: 'listitem',
  dropdownItem: 'dropdownitem',
  image: 'image',
  tab: 'tab',
  checkbox: 'checkbox',
} as const;

/**
 * Passed as the feature of a click, the word comes second in the name and is lowered with the
 * rest: OLO gives clicked_olo_, and no feature gives clicked__ with an empty place. It uses up
 * part of the 40 characters, 9 for Inventory against 3 for OLO, so a longer word here leaves less
 * room for the action at the end.
 */
export const feature = { olo: 'OLO', inventory: 'Inventory' } as const;

/** Names for clicks and pages that have no route of their own. */
export const screens = {
  home: {
    identifier: 'home',
    subsections: { olo: 'olo', inventory: 'inventory' },
    clickEvents: { storeSelection: 'Select Store' },
  },
  forgotpassword: { identifier: 'forgot password' },
  signout: { identifier: 'signout' },
  requestConfirmation: { identifier: 'request Confirmation' },
  oloOffStore: {
    identifier: 'olo Off Store',
    requestDirectStore: 'request Direct Store',
    store: 'store',
  },
  inventory: { viewMore: 'ViewMore' },
} as const;

/** These screens record their visits themselves. */
export const exceptionPageViews: readonly string[] = [
  'Signup',
  'ChangePassword',
  'ViewReports',
  'CheckListScreen',
  'TabSection',
  'AuditTabSection',
];

/** Page names of routes; any other route is recorded under its own name. */
export const routePageMapping: Readonly<Record<string, string | undefined>> = {
  SignOut: 'Confirm Sign Out',
  Setting: 'Settings',
  OTPVerification: 'OTP Verification',
  CreatePassword: 'Create Password',
  Filter: 'Filter By',
  Resume: 'Resume OLO',
  ExtendOlo: 'Extend OLO',
  ConfirmRequest: 'Confirm Request',
  FailureRequest: 'Something Went Wrong',
  NewRequest: 'New Request',
  SuccessSheet: 'Success Sheet',
  StoreDetails: 'Store Details',
  ReviewRequest: 'Review Request',
  OfflineStores: 'Offline Stores',
  RejectRequest: 'Reject Request',
  StoreSelection: 'Select Store',
  RequestDetails: 'Request Details',
  FilterCalendar: 'Select Date',
  PreviousRequest: 'Previous Requests',
  ExtendOloSuccess: 'Extend Olo Success',
  RequestDirectStore: 'Request Direct Store',
  DurationSelectionScreen: 'Select Duration',
  ReasonSelectionScreen: 'Select Reason',
  PendingRequestStoreSelection: 'OLO Off Requests',
  SuccessChangePassword: 'Change Password Confirmation',
  Pending: 'Pending Request List',
  Approved: 'Approved Request List',
  Rejected: 'Rejected Request List',
};
