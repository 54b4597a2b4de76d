/*
 * Prepares the menus, card lists, limits and codes that screens share, fitted to the brand and the
 * platform. Brand, platform, window size and texts are read once, while the module loads, so the
 * lists built from them stay as they are until it is loaded again. Small helpers such as tiles,
 * sectionCards and settingRow turn short entries into the records that screens draw. They are
 * constants, so each must stand above the first list that calls it.
 */
import { Platform } from 'react-native';
import { getCurrentBrand } from '@/core/config';
import type { HomeTarget } from '@/core/home';
import { NAVIGATION } from '@/core/navigation/routes';
import { getText, type TextKey } from '@/core/texts';
import { Images } from '@/core/theme/images';
import { metrics } from '@/core/theme/metrics';
import { AppConstants, BRANDS } from '.';

/**
 * The comparison is exact, upper and lower case included. A brand that is neither of these two,
 * such as Brontal or ZORIK, falls through to the full lists.
 */
const isTirvane = getCurrentBrand(BRANDS.TIRVANE);
const isSriLanka = getCurrentBrand(BRANDS.SRI_LANKA);

/**
 * On a platform such as web this and isIOS are both false, so the one isn't simply the opposite of
 * the other.
 */
export const isAndroid = Platform.OS === 'android';
export const isIOS = Platform.OS === 'ios';
export const isiOS = isIOS;

/** The window as it was at start. */
export const SCREENWIDTH = metrics.window.width;
export const SCREENHEIGHT = metrics.window.height;

// Module tiles and the create-action menu

export interface ModuleTile {
  id: number;
  name: string;
  icon: number;
  /** What a tap opens. */
  redirection: HomeTarget;
}

type Tile = Omit<ModuleTile, 'id'>;

/**
 * Numbers the tiles from 0 in the order given, so an id is unique only within its list: Assign
 * Task is 0 in CreateTasksListCorp but 2 in Brontal's CreateTasksListCM. A tile put in front
 * shifts the ids after it.
 */
const tiles = (...list: Tile[]): ModuleTile[] => list.map((tile, id) => ({ id, ...tile }));

const { images } = Images;

/** Laid out five to a row from the bottom, so the first five repeat the home bottom bar. */
export const AppModulesList = tiles(
  { name: 'Home', icon: images.home.bottom_bar_home_unselected_icon, redirection: 'Home' },
  { name: 'Daily KPI', icon: images.home.dailyIcon, redirection: 'Daily' },
  { name: 'Current FY', icon: images.home.aggregatedIcon, redirection: 'Aggregated' },
  { name: 'Announcements', icon: images.announcementIcon, redirection: 'Announcement' },
  { name: 'More', icon: images.home.moreSelectedIcon, redirection: 'More' },
  { name: 'OLO', icon: images.oloHome, redirection: 'OLO' },
  { name: 'Inventory', icon: images.inventoryHome, redirection: 'Inventory' },
  { name: 'Checklists', icon: images.checklist_unselected, redirection: 'Checklists' },
  { name: 'Real Time Orders', icon: images.realTimeOrdersIcon, redirection: 'RealTimeOrders' },
  { name: 'C-SAT', icon: images.cSatIcon, redirection: 'C-SAT' },
  { name: 'Store Visits', icon: Images.storeBeat.storeVisitHome, redirection: 'StoreVists' },
  {
    name: 'Delivery Restrictions',
    icon: images.deliveryRestrictionsIcon,
    redirection: 'DeliveryRestrictions',
  },
  { name: 'Helpdesk (Beta)', icon: images.helpDeskIcon, redirection: 'Helpdesk' },
  { name: 'Task Management', icon: images.taskManagementIcon, redirection: 'TaskManagement' },
  { name: 'Truck Tracker', icon: images.truckTracker, redirection: 'TruckTracker' },
  { name: 'Incentives', icon: images.incentivesIcon, redirection: 'Incentives' },
  { name: 'Audits', icon: images.auditIcon, redirection: 'MysteryAudit' },
);

const fab = images.createFABButton;
const assignTask: Tile = {
  name: 'Assign Task',
  icon: fab.createTaskFAB,
  redirection: 'CreateTasks',
};
const makeAnnouncement: Tile = {
  name: 'Make Announcement',
  icon: fab.announcementsFAB,
  redirection: 'CreateAnnouncements',
};
const startVisit: Tile = {
  name: 'Start StoreVisit',
  icon: fab.storeVisitsFAB,
  redirection: 'StartStoreVisit',
};
/**
 * Has no name because the menus differ: the CM menu says 'New Ticket', the GDM menu 'Create
 * Ticket'. Both open the same target.
 */
const ticket: Omit<Tile, 'name'> = { icon: fab.createTicketFAB, redirection: 'NewTicket' };

export const CreateTasksListCorp = isSriLanka
  ? tiles(startVisit)
  : tiles(assignTask, makeAnnouncement, startVisit);

/**
 * The first match decides. Sri Lanka gets the visit alone, TIRVANE everything but the ticket, any
 * other brand all four.
 */
const createTasksListCM = () => {
  if (isSriLanka) return tiles(startVisit);
  if (isTirvane) return tiles(startVisit, assignTask, makeAnnouncement);
  return tiles(startVisit, { name: 'New Ticket', ...ticket }, assignTask, makeAnnouncement);
};
export const CreateTasksListCM = createTasksListCM();

/**
 * Sri Lanka isn't singled out here as in the two menus above, so it gets all five actions.
 */
export const CreateTasksListGDM = isTirvane
  ? tiles(assignTask)
  : tiles(
      assignTask,
      { name: 'Create Ticket', ...ticket },
      { name: 'Turn Off OLO', icon: fab.oloFAB, redirection: 'TurnOffOLO' },
      { name: 'Turn Off Inventory', icon: fab.inventoryFAB, redirection: 'TurnOffInventory' },
      { name: 'Restrict Delivery', icon: fab.rainmodeFAB, redirection: 'RestrictDelivery' },
    );

// Roles and access

/** Server roles by the app role they stand for; every other role counts as DM. */
export const GDM_ROLES: readonly string[] = [AppConstants.ShiftManager, AppConstants.GDM];
export const DYDM_ROLES: readonly string[] = [AppConstants.DYDM];
export const CORPORATE_ROLES: readonly string[] = [AppConstants.CORPORATE];
export const USER_GDM = 'GDM';

export const ACCESS_LEVELS = {
  ACCESS_NONE: 'ACCESS_NONE',
  ACCESS_FULL: 'ACCESS_FULL',
  /** No approver while the counter of the request kind is above 0. */
  ACCESS_FULL_COUNT: 'ACCESS_FULL_COUNT',
  /** No approver when every choice matches a pair of duration and reason that needs none. */
  ACCESS_FULL_CONDITIONAL: 'ACCESS_FULL_CONDITIONAL',
  ACCESS_APPROVAL: 'ACCESS_APPROVAL',
  ACCESS_APPROVAL_CONDITIONAL: 'ACCESS_APPROVAL_CONDITIONAL',
} as const;

export const REQUEST_TYPES = {
  stop_olo: 'stop_olo',
  extend_olo: 'extend_olo',
  resume_olo: 'resume_olo',
  view_olo: 'view_olo',
  approve_olo: 'approve_olo',
} as const;

/**
 * Only stopping and extending have a counter, so ACCESS_FULL_COUNT has no counter to go by for the
 * other kinds in REQUEST_TYPES.
 */
export const REQUEST_COUNTER_TYPE = {
  stop_olo_counter: 'stop_olo_counter',
  extend_olo_counter: 'extend_olo_counter',
} as const;

export const INVENTORY_REQUEST_TYPES = {
  stop_inventory: 'stop_inventory',
  extend_inventory: 'extend_inventory',
  resume_inventory: 'resume_inventory',
  view_inventory: 'view_inventory',
  approve_inventory: 'approve_inventory',
} as const;

export const INVENTORY_REQUEST_COUNTER_TYPE = {
  stop_inventory_counter: 'stop_inventory_counter',
  extend_inventory_counter: 'extend_inventory_counter',
} as const;

export const FEATURE_FLAGS_ENABLED = { INVENTORY: true };
export const APP_FLOW = { OLO: 'Olo flow', INVENTORY: 'Inventoryflow' } as const;

// Limits

export const Announcements = { PageSize: 10 };
/** Megabytes of 1,048,576 bytes: one attachment, and all attachments of a help-desk ticket. */
export const DOCUMENT_UPLOAD_SIZE = 10;
/**
 * In bytes this is 20 * 1,048,576 = 20,971,520, so two attachments of the full 10 use up a ticket.
 */
export const HELPDESK_MAX_UPLOAD_SIZE = 20;
/**
 * A text, while the limit in the next line is a number. Convert it before adding: '150' + 1 gives
 * '1501'.
 */
export const NOTES_LENGTH = '150';
export const TASK_COMPLETION_TEXT = 150;
export const STORE_BEAT_LENGTH = '500';
export const MINIMUM_AGE_VALUE = 18;
export const MAXIMUM_AGE_VALUE = 65;

// Server answers

export const HTTP_401_RES = 401;
export const INVALID_TOKEN = 'invalid_token';
export const EXPIRED_TOKEN = 'Access token is either expired or incorrect';
/**
 * Numbers, so a strict comparison with a code that arrives as text fails; a lookup in
 * ACCESS_PROBLEMS takes either form.
 */
export const STOREID_NOT_TAGGED_ERROR_CODE = 1044;
export const ROLE_NOT_ENABLED_ERROR_CODE = 1028;

/**
 * Both fields hold the same text, so a reader of either one finds the message. It is fetched when
 * the module loads, not when the error occurs.
 */
const errorRecord = (key: TextKey) => ({
  error: getText(key),
  error_description: getText(key),
  error_code: '0000',
});
export const DEFAULT_ERROR_MESSAGE = errorRecord('SomethingWentWrong');
export const ERROR_MESSAGE_CURRENT_PASSWORD_INVALID = errorRecord('CurrentPasswordInvalid');

/** Type of the action that stands in for a request that could not be built. */
export const SHOW_ERROR_MESSAGE = 'SHOW_ERROR_MESSAGE';

/**
 * A return to the app refreshes nothing on these screens and below them, because people fill in a
 * form there.
 */
export const whiteListedCheckListRoutesForBackgroundUpdate: readonly string[] = [
  NAVIGATION.DIRECTQUESTIONFORM,
  NAVIGATION.SECTIONBASEDFORM,
  NAVIGATION.SELECTSTORE,
  NAVIGATION.CHECKLIST,
];

// Dates and periods

export const OLO_CALENDER_DATE_FORMAT = 'DD-MMM-YY';
export const SALES_DATE_FORMAT = 'YYYY-MM-DD HH:mm:ss';
export const formatDateTime = { hours: 'hh:mm A', dateTime: 'MM/DD/YYYY HH:mm:ss' } as const;

export const TIME_PERIOD = ['This Week', 'This Month', 'Last Month'] as const;
export const TIME_PERIOD_INV = TIME_PERIOD;
/** The periods of the insights: the field in the state and the server's code. */
export const tabStateKeys = ['thisWeek', 'thisMonth', 'lastMonth'] as const;
/**
 * Runs in the same order as TIME_PERIOD and tabStateKeys, so one index fits all three: 2 is 'Last
 * Month', lastMonth and LAST_MONTH. Reorder them together.
 */
export const tabOLOInsightKeys = ['THIS_WEEK', 'THIS_MONTH', 'LAST_MONTH'] as const;

/**
 * Begins with Sunday, so the result of Date.getDay() can serve as the index: 0 is SUN.
 */
export const WEEK_DAYS = ['SUN', 'MON', 'TUE', 'WED', 'THU', 'FRI', 'SAT'];
/**
 * S and T occur twice, so a letter can't identify a day or serve as a unique key; use the
 * position.
 */
export const REVAMP_WEEK_DAYS = ['S', 'M', 'T', 'W', 'T', 'F', 'S'];
export const REVAMP_MONTH_LIST = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];
/**
 * The first three letters, in the same order: 'September' becomes 'Sep', and 'May' stays whole.
 * The index fits Date.getMonth(), where 0 is January.
 */
export const MONTH_LIST = REVAMP_MONTH_LIST.map((month) => month.slice(0, 3));

/** The calendar's name for the first date of a range. Any other name is the end date. */
export const START_DATE = 'START_DATE';

export const visitDuration = {
  durationData: [
    { id: 0, name: 'This Week', value: 'THIS_WEEK' },
    { id: 1, name: 'Last Week', value: 'LAST_WEEK' },
    { id: 2, name: 'This Month', value: 'THIS_MONTH' },
    { id: 3, name: 'Last Month', value: 'LAST_MONTH' },
    { id: 4, name: 'This Year', value: 'THIS_YEAR' },
  ],
};

/** A span of minutes to filter by; without `upper` it is open. */
export interface DurationRange {
  label: string;
  lower: number;
  upper: number | null;
}

/**
 * Whole minutes, with both ends included: 45 falls in the second span, 46 in the third, and
 * exactly 60 isn't yet 'More than 1hr'. The spans neither overlap nor leave a gap. A null upper
 * needs a test of its own, because JavaScript compares null as 0 and 90 <= null is false.
 */
export const STOPOLO_DURATIONS_LIST: DurationRange[] = [
  { label: 'Less than 30 mins', lower: 0, upper: 29 },
  { label: '30-45 mins', lower: 30, upper: 45 },
  { label: '46-60 mins', lower: 46, upper: 60 },
  { label: 'More than 1hr', lower: 61, upper: null },
];

/**
 * The hours as minutes: 3 * 60 = 180 opens the second span and 6 * 60 = 360 still belongs to it.
 */
export const INVENTOR_DURATIONS_LIST: DurationRange[] = [
  { label: 'Less than 3hr', lower: 0, upper: 179 },
  { label: '3 hr - 6 hr', lower: 180, upper: 360 },
  { label: 'More than 6 hr', lower: 361, upper: null },
];

// Single features. A `navName` or `NAV_NAME` tells shared screens who opened them.

export const helpDesk = {
  quality: 'QUALITY',
  maintenance: 'MAINTENANCE',
  msDynamics: 'MS Dynamics',
  zephCaps: 'ZEPH',
  msDynamicsTabName: 'Maintenance & Quality',
  zephTabName: 'IT',
  navName: 'helpDesk',
  selectModuleNavName: 'selectModuleHelpDesk',
} as const;

export const oloRevamp = {
  navName: 'oloRevamp',
  pushNotifNavName: 'pushNotifOloRevamp',
  channelStatus: { active: 'ACTIVE', inactive: 'INACTIVE', notApplicable: 'NA' },
  channel: {
    id: { zomato: 'ZOMATO', swiggy: 'SWIGGY', oaDelivery: 'OADELIVERY', oaDita: 'OADITA' },
  },
  bulkStatus: {
    store: 'Store',
    channelHeader: { zomato: 'Zom', swiggy: 'Swi', oaDelivery: 'OA-Del', oaDita: 'DITA' },
  },
} as const;

export const OloStoreStatuses = {
  ONLINE: 'ONLINE',
  FULLY_OFFLINE: 'FULLY_OFFLINE',
  PARTIALLY_OFFLINE: 'PARTIALLY_OFFLINE',
} as const;

export const STOPOLO_CHANNEL_TYPE = { ALL: 'ALL' } as const;

/**
 * Shares its name with the table of statuses in constants/index.ts, but has only NAV_NAME. The
 * import path decides which one a screen gets.
 */
export const RAINMODE = {
  NAV_NAME: { DEFAULT: 'RainMode', WITH_ALL_STORE: 'rainModeWithAll' },
} as const;

export const CSAT = {
  Delivery: 'Delivery',
  DineIn: 'Dine In',
  NAV_NAME: { DEFAULT: 'CSatModule' },
} as const;

/**
 * DEFAULT_TAB and TAB_MY_REPORTS repeat the texts in TABS and have to stay equal to them.
 * ALL_PREFIX ends with a space, so a name can follow directly.
 */
export const STOREINCENTIVES = {
  TABS: ['My Incentives', 'My Reportees'],
  DEFAULT_TAB: 'My Incentives',
  TAB_MY_REPORTS: 'My Reportees',
  TOAST: {
    MESSAGE: 'Please clear filter to use this functionality',
    TYPE: 'warning',
    DURATION: 4000,
    PLACEMENT: 'top',
    OFFSET: 50,
  },
  STATUS_BAR_COLOR: '#F9FAFB',
  ALL_REGIONS: { regionName: 'All Regions' },
  ALL_CIRCLES: { circleName: 'All Circles' },
  ALL_CLUSTERS: { clusterName: 'All Clusters' },
  ALL_PREFIX: 'All ',
} as const;

export const taskSortBy = {
  sortByData: [
    { id: 0, name: 'Due Date' },
    { id: 1, name: 'Creation Date' },
  ],
};
export const unread = 'UNREAD';
export const done = 'DONE';

/**
 * The id is the position within one screen, so the same card can have different ids: for Brontal,
 * Cancellations is 1 under sales and 5 under aggregated. Recognise a card across screens by
 * cardName.
 */
const sectionCards = (...names: string[]) => ({
  salesCardsData: names.map((cardName, id) => ({ id, cardName })),
});
export const SalesDetailsScreen = sectionCards(
  'Sales',
  'Cancellations',
  'Delivery',
  ...(isTirvane ? [] : ['Pre-Order Discounts']),
);
/**
 * The cards that TIRVANE lacks come last, so the first three keep the ids 0 to 2 for every brand.
 */
export const AggregatedDetailsScreen = sectionCards(
  'Sales',
  'Key Figures',
  'Delivery',
  ...(isTirvane ? [] : ['SG & TSG', 'Concerns', 'Cancellations']),
);

/**
 * Unlike in tiles, the id is given by hand and starts at 1, so a row keeps it when the list is
 * reordered.
 */
const settingRow = (id: number, key: TextKey, imgUrl: number) => ({
  id,
  title: getText(key),
  imgUrl,
  isIcon: false,
});
export const SETTING_LIST = [
  settingRow(1, 'changePassword', images.setting.lock),
  settingRow(2, 'deleteAccount', images.setting.deleteAccount),
  settingRow(3, 'signOut', images.setting.signOut),
  settingRow(4, 'shareFeedback', images.setting.shareFeedback),
];

export const HELP_CENTER_LIST = [
  { id: 1, icon: Images.attachementPicker.gallary, text: getText('fromGallery') },
  { id: 2, icon: Images.attachementPicker.camera, text: getText('openCamera') },
] as const;

// Small values

export const RESIZE_MODE_CONTAIN = 'contain';
export const NOT_AV = 'N/A';
export const PNG = 'PNG';
export const JPG = 'JPG';
export const JPEG = 'JPEG';
export const PDF = 'PDF';
export const MP4 = 'MP4';
/**
 * Matches a whole run of white space at once, so a replace turns two spaces into one substitute.
 * With the g flag, test and exec remember their position in this shared object between calls;
 * replace starts afresh.
 */
export const SPACES_REGEX = /\s+/g;
export const LABEL_OF_INPUT = {
  PASSWORD: 'Password',
  CONFIRM_PASSWORD: 'ConfirmPassword',
  NEW_PASSWORD: 'NewPassword',
} as const;
