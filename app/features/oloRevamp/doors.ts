import { oloRevamp } from '@/core/constants/shared';
import { NAVIGATION, navigate, type RouteName } from '@/core/navigation';
import { displaySingleStore } from '@/core/session';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { getOloStore, setConsolidatedScreenTab, setYourStoreTab } from './state';

type Tab = 'oloLiveStatus' | 'oloSummary' | 'oloYourStores' | 'oloRequests';

interface Options {
  /** Narrows "Your Stores". */
  filter?: string;
  from?: string;
}

/** Opens the consolidated screen on a tab, or turns the open one to it. */
export const openTab = (tab: Tab, { filter, from }: Options = {}) => {
  const { dispatch } = getStore();
  dispatch(setYourStoreTab(filter ?? null));
  dispatch(setConsolidatedScreenTab(getText(tab)));
  navigate(NAVIGATION.OLO_NEW_CONSOLIDATED_DETAILS, { from });
};

/** Opens the form of a stop request for the store that is chosen now. */
export const openRequest = (from: RouteName) =>
  navigate(NAVIGATION.OLO_NEW_CREATE_STOP_REQUEST, { from, storeId: getOloStore() ?? undefined });

/** Starts a new stop request; who looks at several stores chooses one first. */
export const startRequest = (from: RouteName) =>
  displaySingleStore()
    ? openRequest(from)
    : navigate(NAVIGATION.STORE_SELECTION, { from: oloRevamp.navName });
