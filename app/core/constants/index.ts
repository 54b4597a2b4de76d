/*
 * Holds the fixed words, codes, limits and messages that the app compares, sends or shows. Tables
 * looked up with codes from outside pass through byCode, which returns the same object under a
 * wider type, so the compiler makes callers deal with a missing entry. AppConstants then gathers
 * the tables under one name and adds single values. It is put together while the module loads, so
 * each table has to stand above it. The readonly types bind only the compiler; at run time these
 * are plain objects shared by all importers.
 */
import { buildValues } from '@/platform/buildValues';

/**
 * A table that is also looked up by codes from the server. By its type, unknown codes give
 * undefined.
 */
const byCode = <const T extends Record<string, string>>(
  table: T,
): T & Readonly<Record<string, string | undefined>> => table;

/** The brand codes of the builds. */
export const BRANDS = {
  BRONTAL: 'Brontal',
  TIRVANE: 'TIRVANE',
  ZORIK: 'ZORIK',
  FELTRA: 'FELTRA',
  SRI_LANKA: 'BRONTAL_SL',
} as const;

/** Module types: they choose the server of a request. */
export const MODULES = {
  ANNOUNCEMENT: 'Announcement',
  NOTIFICATION: 'Notification',
  AUTH: 'Authentication',
} as const;

/** Routes that code compares with the current one. */
export const SCREENS = { TODO: 'To-do', HOME2: 'Home2' } as const;

/** Role names as the HR system gives them. */
export const HRISROLES = {
  SM: 'SM',
  GDM: 'GDM',
  DM: 'DM',
  DYDM: 'DYDM',
  AM: 'AM',
  CH: 'CH',
  ZM: 'ZM',
  RM: 'RM',
  TRAINER: 'Trainer',
  WFMTEAM: 'WFM Team',
  MAINTENANCETEAM: 'Maintenance Team',
} as const;

/**
 * SM and GDM have the same text here and in HRISROLES, so those two roles can't tell which table a
 * value came from. 'Corp User' is written again as AppConstants.CORPORATE, from which shared.ts
 * builds CORPORATE_ROLES; the two have to change together.
 */
export const NEWROLES = {
  SM: 'SM',
  GDM: 'GDM',
  CM: 'CM',
  CBH: 'CBH',
  RBH: 'RBH',
  CORPORATE: 'Corp User',
} as const;

/**
 * AppConstants repeats 'Completed' and 'Not Completed' as texts of its own, so a change here has
 * to be made there too. 'Partial' stands only in this table.
 */
export const CHECKLIST_STATUS = {
  COMPLETED: 'Completed',
  PARTIAL: 'Partial',
  NOT_COMPLETED: 'Not Completed',
} as const;

/** `currentStatus` of an OLO stop request. */
export const OLOSTATUS = {
  ACTIVATED: 'ACTIVATED',
  PENDING: 'PENDING',
  CLOSED: 'CLOSED',
  REJECTED: 'REJECTED',
  CLOSUREPROCESSING: 'CLOSURE_PROCESSING',
  PROCESSING: 'PROCESSING',
  PROCESSINGFAILED: 'PROCESSING_FAILED',
  CLOSUREPROCESSINGFAILED: 'CLOSURE_PROCESSING_FAILED',
  MODIFICATIONAPPROVALPENDING: 'MODIFICATION_APPROVAL_PENDING',
  MODIFICATIONAPPROVEDANDPROCESSING: 'MODIFICATION_APPROVED_AND_PROCESSING',
  MODIFICATIONFAILED: 'MODIFICATION_FAILED',
  PARTIALLY_ACTIVATED: 'PARTIALLY_ACTIVATED',
  STALE: 'STALE',
} as const;

/**
 * Not interchangeable with OLOSTATUS, although the words look alike: 'Pending' here and 'PENDING'
 * there are unequal in a comparison, and OLOSTATUS has ACTIVATED where this table has ACTIVE.
 */
export const OLO_VIEW_STATUS = {
  ACTIVE: 'Active',
  PENDING: 'Pending',
  CLOSED: 'Closed',
} as const;

/** `oloHistoryEventType` of an entry in a request's history. */
export const OLO_HISTORY_STATUS = {
  REQUEST_PLACED: 'REQUEST_PLACED',
  REQUEST_APPROVED: 'REQUEST_APPROVED',
  REQUEST_REJECTED: 'REQUEST_REJECTED',
  REQUEST_FAILED: 'REQUEST_FAILED',
  EXTENSION_REQUEST_FAILED: 'EXTENSION_REQUEST_FAILED',
  EXTENSION_REQUEST_APPROVED: 'EXTENSION_REQUEST_APPROVED',
  EXTENSION_REQUEST_PLACED: 'EXTENSION_REQUEST_PLACED',
  EXTENSION_REQUEST_REJECTED: 'EXTENSION_REQUEST_REJECTED',
  REQUEST_CLOSED: 'REQUEST_CLOSED',
  REQUEST_CLOSURE_PLACED: 'REQUEST_CLOSURE_PLACED',
  REQUEST_SUCCESS: 'REQUEST_SUCCESS',
  PROCESSING_FAILED: 'PROCESSING_FAILED',
  REQUEST_PREMATURE_CLOSURE_PLACED: 'REQUEST_PREMATURE_CLOSURE_PLACED',
  REQUEST_CLOSURE_SUCCESS: 'REQUEST_CLOSURE_SUCCESS',
  REQUEST_CLOSURE_FAILED: 'REQUEST_CLOSURE_FAILED',
} as const;

/**
 * These values are also the keys of the three byCode channel tables below, so a channel type leads
 * straight to its name: OADITA gives 'Dine In, Takeaway', 'OA-DITA' or 'OA DITA', depending on the
 * table. OLO_LIVE_STATUS_CHANNEL_NAMES works the other way round: its values come from the server,
 * and 'Own App- DITA' is no key in the other tables. A new channel needs an entry in each of them,
 * and in oloRevamp in shared.ts, which repeats the four codes.
 */
export const OLO_CHANNEL_TYPE = {
  ZOMATO: 'ZOMATO',
  SWIGGY: 'SWIGGY',
  OADELIVERY: 'OADELIVERY',
  OADITA: 'OADITA',
} as const;

/** How a request names its channels. */
export const OLO_CHANNEL_NAMES = byCode({
  ZOMATO: 'Zomato',
  SWIGGY: 'Swiggy',
  OADELIVERY: 'Delivery',
  OADITA: 'Dine In, Takeaway',
});

/** How the channels are named where they are chosen. */
export const OLO_CHANNEL_LABELS = byCode({
  ZOMATO: 'Zomato',
  SWIGGY: 'Swiggy',
  OADELIVERY: 'OA-Delivery',
  OADITA: 'OA-DITA',
});

/**
 * Differs from OLO_CHANNEL_LABELS in one entry, 'OA DITA' with a space instead of a hyphen. A name
 * taken from one table therefore can't be searched for in the other.
 */
export const OLO_RESUME_CHANNEL_NAMES = byCode({
  ZOMATO: 'Zomato',
  SWIGGY: 'Swiggy',
  OADELIVERY: 'OA-Delivery',
  OADITA: 'OA DITA',
});

/** `channelName` in the server's live channel status. */
export const OLO_LIVE_STATUS_CHANNEL_NAMES = {
  ZOMATO: 'ZOMATO',
  SWIGGY: 'SWIGGY',
  OADITA: 'Own App- DITA',
  OADELIVERY: 'Own App- Delivery',
} as const;

export const OLO_STATUS_MESSAGE = {
  ONLINE: 'Online!',
  APPROVED_TURN_OFF: 'Approved & Processing to turn off',
  PENDING_APPROVAL: 'OFF request pending for approval',
  PROCESSING_TURN_ON: 'Processing to turn on',
  UNAVAILABLE: 'Unavailable',
  EMPTY: '',
} as const;

/** Delivery restrictions. */
export const RAINMODE = {
  STATUS: { ACTIVE: 'ACTIVE', PENDING: 'PENDING', CLOSED: 'CLOSED', INAVLID: 'INAVLID' },
  STATUSDETAILS: {
    AWAITING: 'Awaiting Approval',
    APPROVEPROCESSING: 'Approved & Processing',
    RESTRICTIONACTIVE: 'Restrictions Active',
    PARTIAL: 'Partially Processed',
    DEACTIVATION: 'Deactivation in Progress',
    DENIED: 'Denied',
    FAILED: 'Failed',
    RESTRICTIONENDED: 'Restrictions Ended',
    ENDPARTIAL: 'Ended Partially',
    ACTIVEEXTEND: 'Restrictions Active and Extension Under Processing',
    EXPIRED: 'Expired',
    CLOSED: 'Closed',
  },
  PROCESSINGSTATUS: {
    OLOFAILED: 'OLO_FAILED',
    POSFAILED: 'POS_FAILED',
    DMSFAILED: 'DMS_FAILED',
    SDSFAILED: 'SDS_FAILED',
  },
  RESTRICTIONS: byCode({
    PRE_ORDER_RESTRICTION: 'Pre-Order Discounts',
    POST_ORDER_RESTRICTION: 'Post-Order Discounts',
    DELIVERY_BOUNDARY_RESTRICTION: 'Rain Polygon',
  }),
  REASON: { OTHERS: 'Others' },
} as const;

/**
 * Lower-case words, unlike most codes here, and comparisons are exact: 'OVERDUE' would not match.
 */
export const TASK_MANAGEMENT = { REQ_TYPE: { OVERDUE: 'overdue', NEW: 'new' } } as const;

export const MYSTERYAUDIT = { AUDIT_MYSTERY: 'AUDIT_MYSTERY' } as const;

/**
 * Codes, not names to show. helpDesk in shared.ts has 'MS Dynamics' with a space, which is not
 * equal to MSDYNAMICS, while 'ZEPH' is the same text in both places.
 */
export const HELP_DESK_CAT_TYPE = { ZEPH: 'ZEPH', MSDYNAMICS: 'MSDYNAMICS' } as const;

/**
 * helpDesk in shared.ts repeats both texts, so they have to change together.
 * MAINTENANCE_REASON_TYPE below is 'Maintenance' and doesn't equal the code here.
 */
export const HELP_DESK_MSDYNAMICS_SUBTYPE = {
  QUALITY: 'QUALITY',
  MAINTENANCE: 'MAINTENANCE',
} as const;

/**
 * Kept as a table of its own because it is used twice: wrapped by byCode as ACCESS_PROBLEMS, and
 * spread into AppConstants, where AppConstants[1028] gives the same text. shared.ts names the same
 * two numbers as ROLE_NOT_ENABLED_ERROR_CODE and STOREID_NOT_TAGGED_ERROR_CODE. A code that is
 * added only there finds no message here.
 */
const accessProblems = {
  1028: 'No role mapped against your employee id. Please raise ZEPH Ticket with your Employee Code and expected Role ',
  1044: 'No store mapped against your employee id. If Sign-up today then try again tomorrow after 10 am else raise ZEPH Ticket with your Employee code and expected stores',
} as const;

/** What to tell people whom the server refuses, by its error code. */
export const ACCESS_PROBLEMS = byCode(accessProblems);

/**
 * Several keys share one text: REQ_PENDING, PENDING and OLO_PENDING are all 'PENDING', so a value
 * doesn't show which key it came from, and a table keyed by them has one entry. Others look alike
 * but differ: REQ_REJECT is 'REJECT' and REQ_REJECTED 'REJECTED'; INVENTORY is 'inventory' and
 * INVENTORY_OFF_SERVICE 'INVENTORY'. The longest duration, 1440 minutes, is a full day. The
 * business day ends at 3, a smaller hour than its start at 10, so a test for hours from 10 up to 3
 * has to allow for midnight.
 */
export const AppConstants = {
  BRANDS,
  MODULES,
  SCREENS,
  HRISROLES,
  NEWROLES,
  CHECKLIST_STATUS,
  OLOSTATUS,
  OLO_VIEW_STATUS,
  OLO_HISTORY_STATUS,
  OLO_CHANNEL_TYPE,
  OLO_CHANNEL_NAMES,
  OLO_CHANNEL_LABELS,
  OLO_RESUME_CHANNEL_NAMES,
  OLO_LIVE_STATUS_CHANNEL_NAMES,
  OLO_STATUS_MESSAGE,
  RAINMODE,
  TASK_MANAGEMENT,
  MYSTERYAUDIT,
  HELP_DESK_CAT_TYPE,
  HELP_DESK_MSDYNAMICS_SUBTYPE,

  // Request statuses and the keys of the request lists
  REQ_PENDING: 'PENDING',
  REQ_APPROVED: 'APPROVED',
  REQ_REJECT: 'REJECT',
  REQ_FAILED: 'FAILED',
  REQ_REJECTED: 'REJECTED',
  REQ_COMPLETED: 'COMPLETED',
  REQ_RESUME: 'RESUME',
  REQ_RESUME_INITIATED: 'RESUME_INITIATED',
  REQ_RESUMED: 'RESUMED',
  REQ_RESUME_FAILURE: 'RESUME_FAILURE',
  REQ_APPROVED_INITIATED: 'APPROVAL_INITIATED',
  REQ_EXTEND_APPROVAL_PENDING: 'EXTEND_APPROVAL_PENDING',
  REQ_EXTEND_REJECTED: 'EXTEND_REJECTED',
  REQ_FALIUER: 'FAILURE',
  APPROVED: 'APPROVED',
  PENDING: 'PENDING',
  OLO_PENDING: 'PENDING',
  FAILED: 'FAILED',
  SUCCESS: 'SUCCESS',
  FAILURE: 'FAILURE',
  // The server says IN_PROGRESS, people read INPROGRESS.
  IN_PROGRESS: 'IN_PROGRESS',
  INPROGRESS: 'INPROGRESS',
  API_REQ_APPROVED: 'APPROVED',
  API_REQ_APPROVED_REMARK: 'APPROVED',
  API_REQ_REJECTED: 'REJECTED',
  totalTurnOffItem: 'totalTurnOffItem',
  totalTurnOffProduct: 'totalTurnOffProduct',

  // Store switches on the home cards
  ON: 'ON',
  OFF: 'OFF',
  OFF_BY_ADMIN: 'OFF_BY_ADMIN',

  // Request actions and the paths of the result screens
  OLO_ACTION_STOP: 'STOP',
  STOP: 'STOP',
  EXTEND: 'EXTEND',
  STOPINVENTORY: 'STOPINVENTORY',
  EXTENDINVENTORY: 'EXTENDINVENTORY',
  RESUME_OLO: 'RESUME_OLO',
  APPROVE_OLO: 'APPROVE_OLO',
  REJECT_OLO: 'REJECT_OLO',
  RIGHT_BTN: 'RIGHT_BTN',
  LEFT_BTN: 'LEFT_BTN',

  // Request kinds, screen markers and store selection
  OLO_OFF_REQUEST: 'OLO_OFF_REQUEST',
  OLO_OFFLINE_STORES: 'OLO_OFFLINE_STORES',
  INVENTORY_REPORT: 'INVENTORY_REPORT',
  INVENTORY_OFF_SERVICE: 'INVENTORY',
  INVENTORY: 'inventory',
  VIEW_STATUS: 'VIEW STATUS',
  DMALLSTORE: 'DMALLSTORE',
  FILTER: 'Filter',
  ALLSTORES: 'All Stores',
  ALL: 'ALL',
  REPORTS: 'REPORTS',
  TODO: 'TODO',

  // Channels and durations
  INV_CHANNEL_OLO: 'OLO',
  INV_CHANNEL_POS: 'POS',
  INV_CHANNEL_ALL: 'ALL',
  OLO: 'OLO',
  EOD: 'EOD',
  OTR: 'OTR',
  START_TIME: 'To Start',
  REMAINING_TIME: 'Remaining\nTime',
  CUSTOM_REASON_TYPE: 'Others',
  MAINTENANCE_REASON_TYPE: 'Maintenance',
  // Minutes
  OLO_CREATE_REQ_MIN_DURATION: 15,
  OLO_CREATE_REQ_MIN_MINS_TO_ADD: 15,
  OLO_CREATE_REQ_MAX_DURATION: 1440,

  // User roles
  GDM: 'GDM',
  ShiftManager: 'Shift Manager',
  DYDM: 'DYDM',
  DM: 'DM',
  AM: 'AM',
  CH: 'CH',
  ZM: 'ZM',
  RM: 'RM',
  CORPORATE: 'Corp User',
  TrainingUser: 'Training user',

  COUNTRY: 'India',

  // Checklist question types
  STAR_RATING: 'star-rating',
  SINGLE_VALUE_SELECTION: 'single-value-selection',
  SINGLE_VALUE_SELECTION_WITH_DETAILS: 'single-value-selection-with-details',
  IMAGE_CAPTURE: 'image-capture',
  MULTIPLE_CHOICE: 'multiple-choices',
  TEXT_BOX: 'textbox',
  TEXT_BOX_WITHOUT_LABEL: 'textbox-without-label',
  DESCRIPTION_BOX: 'description-box',
  MULTIPLE_SELECTION_TAGS: 'multiple-selection-tags',
  UPLOAD_PDF: 'upload-pdf',
  SIGNATURE: 'signature',
  DATE_SELECTION: 'date-selection',
  DATE_SELECTION_WITHOUT_LABEL: 'date-selection-without-label',
  LABEL_WITH_DETAILS: 'label-with-details',
  TIME_SELECTION: 'time-selection',
  SECTION_HEADER: 'section-header',
  INCREMENTAL_TEXTBOX: 'incremental-textbox',
  NUMBER_ONLY_INPUT: 'number-only-input',
  IMAGE_UPLOAD_COMMENT: 'single-value-image-comments',

  // Checklists
  SECTION_BASED_QUESTION: 'section-based',
  DIRECT_QUESTION: 'direct-questions',
  COMPLETED: 'Completed',
  NOT_COMPLETED: 'Not Completed',
  COMPLIANT: 'Compliant',
  AUDIT: 'audit',
  ARROW: 'arrow',
  CIRCLE: 'circle',
  // Degrees Celsius
  CHECKLIST_FILL_MIN_TEMPERATURE: 0,
  CHECKLIST_FILL_MIN_TEMPERATURE_TO_ADD: 0.1,
  CHECKLIST_FILL_MAX_TEMPERATURE: 4,

  // Announcements, notifications, tasks and visits
  READ: 'READ',
  DISPATCHED: 'DISPATCHED',
  APP_USER: 'APP_USER',
  SOURCESYSTEM: 'SOURCE_SYSTEM',
  SUBMITTED: 'SUBMITTED',
  PUSH: 'PUSH',
  RAINMODEMODULE: 'RAINMODE',
  STOREBEATMODULE: 'STOREBEAT',

  // Sign-in and the names of the interaction log
  OTP_LENGTH: 6,
  LOGIN: 'LOGIN',
  // Two recorders write sign-ups, each under its own name.
  SIGN_UP: 'SIGN UP',
  SIGNUP: 'SIGNUP',
  OLO_REQ: 'OLO_REQUEST',
  INVENTORY_REQ: 'INV_REQUEST',
  SUBMIT: 'SUBMIT',
  APPROVAL: 'APPROVAL',
  REJECT: 'REJECT',
  RETRY: 'RETRY',

  // Hours of the business day in UTC+05:30
  BUSINESS_START_TIME: 10,
  BUSINESS_END_TIME: 3,
  BUSINESS_START_TIME_FOR_SALES: '00',

  // Access problems
  ...accessProblems,
  HOD_EMAIL_ID: buildValues.HOD_EMAIL_ID,
  STORE_NOT_ENABLED: 'Store not yet rolled out',
  STORE_NOT_ENABLED_DESCRIPTION:
    'TAVIR app for your store is not enabled yet. Please try after few days.',
  STORE_ID_NOT_TAGGED_DESCRIPTION:
    'There is no Store ID tagged under you as per HRIS yet. Please share your role and Store ID against which the info needs to be displayed with approval of the HOD on email id: ',
  SOMETHINGWENTWRONG: 'We are facing some issues while processing your request.',
} as const;
