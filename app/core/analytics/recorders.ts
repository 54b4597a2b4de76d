/*
 * Turns launches, page visits, clicks and API problems into named events and hands them to the
 * single AnalyticsManager. Names are joined with underscores from the words in vocabulary.ts and
 * from what the caller passes. Most recorders run inside safely, so an error while an event is put
 * together ends in recordPageErrors and the caller goes on. The recorders share one piece of
 * state, openTabs: recordTabVisit writes it and pageOf reads it, so later clicks on a tabbed
 * screen count for the tab opened last.
 */
import { getCurrentRouteName } from '@/core/navigation';
import type { EventParams } from '@/platform/analytics';
import { AnalyticsManager } from './AnalyticsManager';
import { clickIdentifiers, constants, exceptionPageViews, routePageMapping } from './vocabulary';

type Text = string | null | undefined;

/** The longest name that the analytics service takes for a click. */
const MAX_CLICK_NAME = 40;

/** Called with every caught error. Stores and sends nothing: errors may hold private data. */
export const recordPageErrors = (_error?: unknown, _context?: string): void => {};

/** Recording never disturbs the app: an event that can't be composed is lost. */
const safely = (failure: string, record: () => void) => {
  // Only what is thrown while record runs is caught here. A body that awaits needs its own try
  // with await, as recordAppLaunches has.
  try {
    record();
  } catch (error) {
    recordPageErrors(error, failure);
  }
};

const log = (name: string, params?: EventParams) =>
  AnalyticsManager.getInstance().logAnalyticsEvent(name, params);

/** The open tabs of screens whose tabs are pages of their own. */
const openTabs: Record<string, string | undefined> = {};

/**
 * Two lookups: the route's open tab, then the page name. After recordTabVisit('TabSection',
 * 'Pending') a click on TabSection counts for 'Pending Request List'; a route found in neither
 * table keeps its own name.
 */
const pageOf = (route: string) => {
  const page = openTabs[route] ?? route;
  return routePageMapping[page] ?? page;
};
const underscored = (text: string) => text.replace(/[ \r\n]/g, '_');

export const recordAppLaunches = async (params: EventParams = {}): Promise<void> => {
  try {
    await log(`${constants.app}_${constants.open}`, params);
  } catch (error) {
    recordPageErrors(error, constants.errors.appLaunch);
  }
};

export const recordPageVisits = (page: string, qualifier?: Text, employeeId?: Text): void =>
  safely(constants.errors.pageVisit, () => {
    // Tested on the name as passed, before any mapping. A tab visit passes the tab, so an excepted
    // route such as TabSection still has its tabs recorded.
    if (exceptionPageViews.includes(page)) return;
    const name = pageOf(page).replace(/ /g, '_').toLowerCase();
    log([constants.page, qualifier ?? '', name, employeeId ?? ''].join('_'));
  });

export const recordTabVisit = (route: string, tab: string, employeeId?: Text): void => {
  openTabs[route] = tab;
  recordPageVisits(tab, undefined, employeeId);
};

export const recordUserInteraction = (
  screen: string | undefined,
  component: string,
  action: string,
  feature?: Text,
  subsection = '',
  extra: EventParams = {},
): void =>
  safely(constants.errors.userInteraction, () => {
    // Without a screen the result is undefined, page.replace below throws, and safely drops the
    // click.
    const page = pageOf(screen as string);
    const name = [
      constants.event,
      feature ?? '',
      page.replace(/ /g, '_'),
      ...(subsection ? [underscored(subsection)] : []),
      component,
      underscored(action),
    ].join('_');
    // The cut can cost the name its action: recordOkay('Inventory') gives 45 characters and is
    // logged as clicked_inventory_confirm_request_button, while 'OLO' gives 39 and fits. The
    // parameters therefore carry the parts uncut, and they come after extra so that extra can't
    // replace them.
    log(name.slice(0, MAX_CLICK_NAME).toLowerCase(), {
      ...extra,
      screen: page,
      component,
      action,
      subsection,
    });
  });

const recordClickOn =
  (component: string) =>
  (screen: string | undefined, action: string, feature?: Text): void =>
    recordUserInteraction(screen, component, action, feature);

export const handleRecordUserInteractionForButtonClick = recordClickOn(clickIdentifiers.button);
/** A press of a button on the screen that is on top. */
export const recordClick = (action: string, feature?: Text): void =>
  handleRecordUserInteractionForButtonClick(getCurrentRouteName(), action, feature);

/** "Okay" on a sheet with the result of a request. */
export const recordOkay = (feature?: Text): void =>
  handleRecordUserInteractionForButtonClick('Confirm Request', 'Okay', feature);

export const handleRecordUserInteractionForImageClick = recordClickOn(clickIdentifiers.image);
export const handleRecordUserInteractionForListItem = recordClickOn(clickIdentifiers.listItem);
export const handleRecordUserInteractionForDropdownItem = recordClickOn(
  clickIdentifiers.dropdownItem,
);

/** The query may name people and their phone numbers. */
const withoutQuery = (address: Text) => address?.replace(/[?#].*/s, '');

export const recordApiFailures = (
  apiUrl: Text,
  statusCode: string | number | null | undefined,
  errorMessage = '',
): void =>
  safely(constants.errors.apiFailure, () => {
    log(`${constants.api}_${constants.failure}`, {
      errorType: constants.errors.apiFailure,
      apiUrl: withoutQuery(apiUrl),
      statusCode,
      errorMessage,
    });
  });

// A failed call's error carries the whole request; answers of sign-in carry tokens.
const PRIVATE_FIELD = /^(config|headers|request)$|authorization|otp|password|secret|token/i;
/**
 * JSON.stringify calls this for each field at every depth, and undefined leaves the field out. The
 * first group must match the whole name, the other words any part of it: request and accessToken
 * go, requestId stays.
 */
const withoutSecrets = (field: string, value: unknown) =>
  PRIVATE_FIELD.test(field) ? undefined : value;

export const recordApiResponseErrors = (endpoint: string, response?: unknown): void =>
  safely(constants.errors.apiError, () => {
    // A response that refers to itself makes this throw, and the event is lost, unless the loop
    // runs through a field that is left out.
    const answer = JSON.stringify(response, withoutSecrets);
    log(`${constants.api}_${constants.error}`, {
      errorType: constants.errors.apiError,
      errorMessage: `[Api: ${withoutQuery(endpoint)}] Failed parsing response - ${answer}`,
    });
  });

export const recordInteractionLogs = (
  name: string,
  outcome: string,
  employeeId?: Text,
  appRole?: Text,
  storeId?: Text,
): void =>
  safely(constants.errors.interactionLog, () => {
    log(`${name.replace(/ /g, '_')}_${outcome}`, { employeeId, appRole, storeId });
  });

export const logUserType = (userType: string, userId: string): void => {
  const manager = AnalyticsManager.getInstance();
  manager.setUserType(userType);
  manager.setUserId(userId);
};
