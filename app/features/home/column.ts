import { getCurrentBrand } from '@/core/config';
import { AppConstants, BRANDS } from '@/core/constants';
import { ACCESS_LEVELS } from '@/core/constants/shared';
import type { HomeWidgetName } from '@/core/homeParts';
import {
  getUserType,
  isUserCbhPlusUser,
  isUserCM,
  isUserCmAndAbove,
  isUserGdmOrStoreManager,
} from '@/core/session';
import { checkShowAllWidget, type HomeState } from '@/state/employee';

const { ALLSTORES, DM, GDM, REQ_APPROVED, HRISROLES } = AppConstants;

type Place = HomeWidgetName | false;

const seesChecklists = ({ checklistSummaryAccessType }: HomeState) =>
  checklistSummaryAccessType === ACCESS_LEVELS.ACCESS_FULL;

/** The widgets of the home from top to bottom, by employee, store and brand. */
export const getHomeColumn = (home: HomeState): HomeWidgetName[] => {
  const isOneStore = home.selectedStore !== ALLSTORES;
  const isStoreUser = isUserGdmOrStoreManager();
  const checklists: Place = seesChecklists(home) && 'checklists';
  const csat: Place = !getCurrentBrand(BRANDS.TIRVANE) && 'csat';
  const isSwitchedOff =
    home.getStoreStatus.length > 0 && home.requestStatus === REQ_APPROVED && home.oloEnabled;
  const requests: Place[] = [
    'requests',
    home.userType === DM && isOneStore && 'approval',
    isSwitchedOff && isOneStore && 'countdown',
    !checkShowAllWidget(home) && 'inventory',
  ];

  const getPlaces = (): Place[] => {
    if (getCurrentBrand(BRANDS.SRI_LANKA)) return ['performance', !isStoreUser && 'visits'];
    if (isUserCbhPlusUser()) {
      return ['performance', ...requests, csat, 'visits', checklists, 'announcements'];
    }
    if (isUserCM()) {
      return [...requests, 'performance', checklists, 'visits', csat, 'announcements'];
    }
    if (isStoreUser) {
      const ofStore = isOneStore ? [checklists, 'performance' as const] : [];
      return [...requests, ...ofStore, csat, 'tasks', 'announcements'];
    }
    return [...requests, csat, getUserType() === HRISROLES.SM && 'tasks', 'announcements'];
  };
  return getPlaces().filter((place) => place !== false);
};

/** The widgets of the old home. */
export const getOlderHomeColumn = (home: HomeState): HomeWidgetName[] => {
  const isOneStore = home.selectedStore !== ALLSTORES;
  const isStoreUser = isUserGdmOrStoreManager();
  const checklists: Place = seesChecklists(home) && 'checklistSummary';
  const ofManager: Place[] = [
    'sales',
    'channels',
    'csat',
    !isOneStore && 'visits',
    'deliveries',
    'inventoryStatus',
    isUserCM() && 'inventoryInsights',
    'tasks',
    checklists,
    'truckTracker',
    'latestAnnouncements',
  ];
  const ofStore: Place[] = [
    'channels',
    home.userType === DM && isOneStore && 'approval',
    checkShowAllWidget(home) && 'channelCounts',
    'inventoryStatus',
    'inventoryInsights',
    isStoreUser && 'csat',
    checklists,
    isStoreUser && 'deliveries',
    isStoreUser && 'truckTracker',
    'tasks',
    home.userType === GDM && 'latestAnnouncements',
    'sales',
  ];
  return (isUserCmAndAbove() ? ofManager : ofStore).filter((place) => place !== false);
};
