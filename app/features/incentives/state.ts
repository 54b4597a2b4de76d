/*
 * Holds the data of the incentive screens: the policy disclaimer, the quarters, the targets, the
 * manager's team and its filters. Each request kind ties an action type to the fields for its
 * answer, loading flag and error. Functions further down build the request actions, and small
 * handlers store the choices, clear them or mark an answer as stale. Screens ask through the
 * request functions and read the results from the slice, while the chosen filters flow back into
 * later team requests.
 */
import { AppConstants } from '@/core/constants';
import { getLoggedInEmpId, getNewUserRole } from '@/core/session';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import type { AppAction, AppState } from '@/core/store';
import { isEmpty } from '@/core/utils';
import type { ServerError } from '@/network/apiClient';
import { toRefusal } from '@/network/refusals';
import { askGateway } from '@/network/request';
import { callServer } from '@/network/restService';
import { initially } from '@/state/initially';
import { NO_REQUESTS, type RequestKind, type RequestLog } from '@/state/requests';
import { defineSlice } from '@/state/slice';
import type {
  Circle,
  Cluster,
  Designation,
  Incentive,
  Quarter,
  QuarterId,
  Region,
  Reportee,
  ReporteePage,
  Slab,
} from './records';

/**
 * Apart from the choices at the end, the fields come in groups of an answer, a loading flag and an
 * error. A new request needs all of them here and in the initial state.
 */
interface StoreIncentivesState {
  policyDisclaimerStatusDetails: { visited?: boolean };
  isPolicyDisclaimerStatusLoading: boolean;
  policyDisclaimerStatusError: ServerError;
  markPolicyDisclaimerStatusDetails: { visited?: boolean };
  isMarkPolicyDisclaimerStatusLoading: boolean;
  markPolicyDisclaimerStatusError: ServerError;

  availableQuartersDetails: Quarter[];
  isQuartersDetailsLoading: boolean;
  availableQuartersError: ServerError;
  availableKpisDetails: Incentive;
  isAvailableKpisDetailsLoading: boolean;
  availableKpisDetailsError: ServerError;

  userRoleHierarchyDetails: { designationResponses?: Designation[] };
  isUserRoleHierarchyLoading: boolean;
  userRoleHierarchyDetailsError: ServerError;
  incentiveSlabsRangeDetails: Slab[];
  isFilterSlabsRangeLoading: boolean;
  incentiveSlabsRangeDetailsError: ServerError;
  /** The last page; its people are those of all pages. */
  myReporteesDetails: ReporteePage;
  /**
   * Collects the people of the pages loaded so far, identified by their employee id.
   */
  myReporteesList: Reportee[];
  isMyReporteesDetailsLoading: boolean;
  isMyReporteesDetailsLoadMore: boolean;
  myReporteesDetailsError: ServerError;
  /**
   * Separate from the team's page, so that a search doesn't replace the list that the manager
   * returns to.
   */
  myReporteesDetailsForSearch: ReporteePage;
  isMyReporteesDetailsLoadingForSearch: boolean;
  myReporteesDetailsErrorForSearch: ServerError;

  regionsListDetails: Region[];
  isRegionListLoading: boolean;
  regionsListDetailsError: ServerError;
  circlesListDetails: Circle[];
  isCircleListLoading: boolean;
  circlesListDetailsError: ServerError;
  clustersListDetails: Cluster[];
  isClusterListLoading: boolean;
  clustersListDetailsError: ServerError;

  /**
   * The filters of the team list. Empty values mean the first designation and range, and all
   * places.
   */
  selectedReporteesRole: Designation;
  selectedIncentiveSlab: Slab;
  selectedRegion: Region;
  selectedCircle: Circle;
  selectedCluster: Cluster;
}

/**
 * Makes the slice known to the type of the whole app state. The request log adds `askedFor`, which
 * the handlers below use to mark answers as stale.
 */
declare module '@/core/store' {
  interface AppState {
    storeIncentivesState: StoreIncentivesState & RequestLog;
  }
}

/**
 * Also the target of the resets and the logout. The disclaimer is the only part that starts as
 * loading, so its status counts as unknown, not as unvisited, before the first request.
 */
const initial: StoreIncentivesState = {
  policyDisclaimerStatusDetails: {},
  isPolicyDisclaimerStatusLoading: true,
  policyDisclaimerStatusError: {},
  markPolicyDisclaimerStatusDetails: {},
  isMarkPolicyDisclaimerStatusLoading: false,
  markPolicyDisclaimerStatusError: {},
  availableQuartersDetails: [],
  isQuartersDetailsLoading: false,
  availableQuartersError: {},
  availableKpisDetails: {},
  isAvailableKpisDetailsLoading: false,
  availableKpisDetailsError: {},
  userRoleHierarchyDetails: {},
  isUserRoleHierarchyLoading: false,
  userRoleHierarchyDetailsError: {},
  incentiveSlabsRangeDetails: [],
  isFilterSlabsRangeLoading: false,
  incentiveSlabsRangeDetailsError: {},
  myReporteesDetails: {},
  myReporteesList: [],
  isMyReporteesDetailsLoading: false,
  isMyReporteesDetailsLoadMore: false,
  myReporteesDetailsError: {},
  myReporteesDetailsForSearch: {},
  isMyReporteesDetailsLoadingForSearch: false,
  myReporteesDetailsErrorForSearch: {},
  regionsListDetails: [],
  isRegionListLoading: false,
  regionsListDetailsError: {},
  circlesListDetails: [],
  isCircleListLoading: false,
  circlesListDetailsError: {},
  clustersListDetails: [],
  isClusterListLoading: false,
  clustersListDetailsError: {},
  selectedReporteesRole: {},
  selectedIncentiveSlab: {},
  selectedRegion: {},
  selectedCircle: {},
  selectedCluster: {},
};

/**
 * One list for both clearing the filters and keeping them off the phone. A new filter belongs
 * here, or it would miss both.
 */
const CHOICES = [
  'selectedReporteesRole',
  'selectedIncentiveSlab',
  'selectedRegion',
  'selectedCircle',
  'selectedCluster',
] as const;

type Kind = RequestKind<StoreIncentivesState>;

/** For calls that have no valid empty answer, so that it counts as a failure. */
const ask = async (action: AppAction) => {
  // Throwing sends an empty answer down the same path as a refused request.
  const answer = await callServer(action);
  if (isEmpty(answer)) throw toRefusal({ error: AppConstants.SOMETHINGWENTWRONG });
  return answer;
};

/**
 * Derives the names that follow the pattern: 'GET_AVAILABLE_KPIS_DETAILS' gets the results type
 * 'GET_AVAILABLE_KPIS_DETAILS_REQUEST', and the field 'availableKpisDetails' gets the error field
 * 'availableKpisDetailsError'. The cast hides a wrong name from the type check, so fields that
 * break the pattern must pass their own `error`. The rest is spread last and therefore wins.
 */
const kind = (type: string, data: Kind['data'], loader: Kind['loader'], rest?: Partial<Kind>) => ({
  type,
  results: `${type}_REQUEST`,
  data,
  loader,
  error: `${data}Error` as Kind['error'],
  ask,
  ...rest,
});

/**
 * For answers that are arrays. Here an empty answer is valid and becomes an empty list, unless the
 * caller passes another `ask`, as the quarters do.
 */
const list = (...[type, data, loader, rest]: Parameters<typeof kind>) =>
  kind(type, data, loader, {
    ask: callServer,
    empty: [],
    // An answer of another shape is turned into a refusal, so that screens can search and spread
    // these fields without checking them.
    pick: (answer) => {
      if (!Array.isArray(answer)) throw toRefusal(answer);
      return answer;
    },
    ...rest,
  });

/**
 * Builds a handler that replaces one filter as a whole. An action without data resets it to an
 * empty object, which means no choice.
 */
const choose =
  (field: (typeof CHOICES)[number]) =>
  (_: unknown, { data = {} }: AppAction) => ({
    [field]: data,
  });

/** Marks a field as stale, so that open screens load it again. */
const forget = (state: StoreIncentivesState, field: keyof StoreIncentivesState) => ({
  askedFor: { ...(state as typeof state & RequestLog).askedFor, [field]: undefined },
});

export const incentivesSlice = defineSlice<StoreIncentivesState>({
  name: 'storeIncentivesState',
  initial,
  omitsNulls: true,
  requests: [
    kind(
      'GET_POLICY_DISCLAIMER',
      'policyDisclaimerStatusDetails',
      'isPolicyDisclaimerStatusLoading',
      { error: 'policyDisclaimerStatusError' },
    ),
    kind(
      'MARK_POLICY_DISCLAIMER',
      'markPolicyDisclaimerStatusDetails',
      'isMarkPolicyDisclaimerStatusLoading',
      { error: 'markPolicyDisclaimerStatusError', fresh: true },
    ),
    list('GET_AVAILABLE_QUARETRS', 'availableQuartersDetails', 'isQuartersDetailsLoading', {
      error: 'availableQuartersError',
      ask,
    }),
    // A quarter without targets may have an empty answer.
    kind('GET_AVAILABLE_KPIS_DETAILS', 'availableKpisDetails', 'isAvailableKpisDetailsLoading', {
      ask: callServer,
      empty: {},
    }),
    // A manager may have no team.
    kind('GET_USER_HIERARCHY_DETAILS', 'userRoleHierarchyDetails', 'isUserRoleHierarchyLoading', {
      ask: callServer,
      empty: {},
    }),
    list('GET_INCENTIVES_SLABS_RANGE', 'incentiveSlabsRangeDetails', 'isFilterSlabsRangeLoading'),
    kind('GET_MY_REPORTEES_DETAILS', 'myReporteesDetails', 'isMyReporteesDetailsLoading', {
      pages: {
        list: 'myReporteesList',
        more: 'isMyReporteesDetailsLoadMore',
        entries: 'tvrEmployees',
        id: 'EmployeeId',
      },
    }),
    kind(
      'GET_MY_REPORTEES_DETAILS_FOR_SEARCH',
      'myReporteesDetailsForSearch',
      'isMyReporteesDetailsLoadingForSearch',
      { error: 'myReporteesDetailsErrorForSearch' },
    ),
    list('GET_AVAILABLE_REGIONS_DETAILS', 'regionsListDetails', 'isRegionListLoading'),
    list('GET_AVAILABLE_CIRCLES_DETAILS', 'circlesListDetails', 'isCircleListLoading'),
    list('GET_AVAILABLE_CLUSTERS_DETAILS', 'clustersListDetails', 'isClusterListLoading'),
  ],
  // Salaries are private, so nothing is saved on the phone.
  transient: [
    'availableKpisDetails',
    'userRoleHierarchyDetails',
    'incentiveSlabsRangeDetails',
    'myReporteesDetails',
    'myReporteesList',
    'myReporteesDetailsForSearch',
    ...CHOICES,
  ],
  on: {
    // The ranges are requested per designation, so a range chosen for the former one is dropped
    // along with it.
    SET_SELECTED_REPORTEES_ROLE: (_, { data = {} }) => ({
      selectedReporteesRole: data,
      selectedIncentiveSlab: {},
    }),
    SET_SELECTED_INCENTIVE_SLAB: choose('selectedIncentiveSlab'),
    // Not named after region and circle: the sales filters use those action types.
    SET_INCENTIVES_REGION: choose('selectedRegion'),
    SET_INCENTIVES_CIRCLE: choose('selectedCircle'),
    SET_SELECTED_CLUSTER: choose('selectedCluster'),
    // Beyond resetting the five choices, this makes the designations load again. The handlers
    // return only the changed fields.
    CLEAR_INCENTIVES_FILTERS: (state) => ({
      ...initially(initial, ...CHOICES),
      ...forget(state, 'userRoleHierarchyDetails'),
    }),
    // Emptying the fields alone wouldn't be enough: the log would still say that this answer was
    // asked for. Forget just one field per handler this way, because each call returns a full
    // `askedFor`, and spreading two would lose the first change.
    RESET_GET_MY_REPORTEES: (state) => ({
      ...initially(initial, 'myReporteesDetails', 'myReporteesList'),
      ...forget(state, 'myReporteesDetails'),
    }),
    RESET_AVAILABLE_QUARTERS: (state) => ({
      ...initially(initial, 'availableQuartersDetails'),
      ...forget(state, 'availableQuartersDetails'),
    }),
    // Drops the answers, the choices and the request log together, so that the next user neither
    // sees the former one's data nor has requests skipped because of it.
    [LOGOUT_ACTION_SUCCESS]: () => ({ ...initial, ...NO_REQUESTS }),
  },
});

export const getPolicyDisclaimerStatus = (employeeId: string | null) =>
  askGateway('GET_POLICY_DISCLAIMER', { variables: { employeeId } });
export const markPolicyDisclaimerStatus = (employeeId: string | null) =>
  askGateway('MARK_POLICY_DISCLAIMER', { variables: { employeeId } });

export const getAvailableQuarterDetails = (count: number) =>
  askGateway('GET_AVAILABLE_QUARETRS', { variables: { count } });
/**
 * The employee is a parameter, not taken from the session, because managers also open the
 * incentives of their team members.
 */
export const getAvailableKpisDetails = (data: {
  quarterId: QuarterId;
  /** The employee whose incentive it is. */
  employeeId?: string | number | null;
}) => askGateway('GET_AVAILABLE_KPIS_DETAILS', { data });

/** Requests of managers about their team. */
const askAsManager = (type: string, data: object, route?: string) =>
  askGateway(type, {
    ...(route && { route }),
    data: { employeeId: getLoggedInEmpId(), employeeRole: getNewUserRole(), ...data },
  });

/**
 * The helper adds the id and role of the logged-in manager, so callers pass only what is specific
 * to the request. Fields passed by the caller come later and win over these two.
 */
export const getUserHierarchyDetails = (data: { quarterId: QuarterId }) =>
  askAsManager('GET_USER_HIERARCHY_DETAILS', data);
/**
 * The page values come after the caller's data and are therefore fixed.
 */
export const getIncentiveSlabsRange = (data: { quarterId: QuarterId; reporteeRole?: string }) =>
  askAsManager('GET_INCENTIVES_SLABS_RANGE', { ...data, pageNo: 1, pageSize: 1 });

/**
 * Serves both the paged team list and the search. The list sends a range and a place, the search a
 * name.
 */
interface ReporteeQuery {
  quarterId: QuarterId;
  reporteeRole?: string;
  slab?: string;
  region?: string;
  circle?: string;
  cluster?: string;
  employeeName?: string;
  /** Starts at 1. */
  pageNo: number;
  pageSize: number;
}

/**
 * Both variants use the same route, but the action type decides which fields receive the answer.
 * With a region, the undefined `employeeRole` overwrites the manager's role that the helper puts
 * in first; `reporteeRole`, the designation being viewed, is still sent. Only the region is
 * tested, so a circle or cluster must not be sent without one.
 */
export const getMyReporteesDetails = (query: ReporteeQuery, isSearch = false) =>
  askAsManager(
    isSearch ? 'GET_MY_REPORTEES_DETAILS_FOR_SEARCH' : 'GET_MY_REPORTEES_DETAILS',
    // The server ignores the place if the role is given, too.
    query.region ? { ...query, employeeRole: undefined } : query,
    'GET_MY_REPORTEES_DETAILS',
  );

export const getAvailableRegions = (data: { quarterId: QuarterId }) =>
  askAsManager('GET_AVAILABLE_REGIONS_DETAILS', data);
/**
 * The region is required, so callers must hold the request back until one is chosen. The same goes
 * for the clusters with region and circle.
 */
export const getAvailableCircles = (data: { quarterId: QuarterId; region: string }) =>
  askAsManager('GET_AVAILABLE_CIRCLES_DETAILS', data);
export const getAvailableClusters = (data: {
  quarterId: QuarterId;
  region: string;
  circle: string;
}) => askAsManager('GET_AVAILABLE_CLUSTERS_DETAILS', data);

/**
 * Also clears the chosen range, so set the designation before the range and not after it.
 */
export const setSelectedReporteesRole = (data: Designation) => ({
  type: 'SET_SELECTED_REPORTEES_ROLE',
  data,
});
/**
 * Stores the one range chosen by the user. The ranges to choose from are a separate field, filled
 * by the server.
 */
export const setIncentiveSlabsRange = (data: Slab) => ({
  type: 'SET_SELECTED_INCENTIVE_SLAB',
  data,
});
/**
 * Changes the region alone. The caller must also set the circle and the cluster, or those of the
 * former region would remain. An empty object removes the filter of its level.
 */
export const setSelectedRegion = (data: Region) => ({ type: 'SET_INCENTIVES_REGION', data });
export const setSelectedCircle = (data: Circle) => ({ type: 'SET_INCENTIVES_CIRCLE', data });
export const setSelectedCluster = (data: Cluster) => ({ type: 'SET_SELECTED_CLUSTER', data });
/** Resets to the first designation and range, and to all places. The designations load again. */
export const clearFilters = () => ({ type: 'CLEAR_INCENTIVES_FILTERS' });
export const resetQuarters = () => ({ type: 'RESET_AVAILABLE_QUARTERS' });
/**
 * Empties the team list and marks it as stale, but keeps the chosen filters, so the people load
 * again for the same selection.
 */
export const resetDataForMyReporteesList = () => ({ type: 'RESET_GET_MY_REPORTEES' });

/** The place filter of the team list. */
export const getChosenPlace = ({ storeIncentivesState }: AppState) => ({
  region: storeIncentivesState.selectedRegion.regionName ?? undefined,
  circle: storeIncentivesState.selectedCircle.circleName ?? undefined,
  cluster: storeIncentivesState.selectedCluster.clusterName ?? undefined,
});
