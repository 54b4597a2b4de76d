import { oloRevamp } from '@/core/constants/shared';
import { NAVIGATION, navigate, type RouteName } from '@/core/navigation';
import { displaySingleStore } from '@/core/session';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { getOloStore, setConsolidatedScreenTab, setYourStoreTab } from './state';

type Tab = 'oloLiveStatus' | 'oloSummary' | 'oloYourStores' | 'oloRequests';

interface Options {
  /** The filter for "Your Stores". */
  filter?: string;
  from?: string;
}

/** Opens the consolidated screen with this tab, or changes the tab if it is open. */
export const openTab = (tab: Tab, { filter, from }: Options = {}) => {
  const { dispatch } = getStore();
  dispatch(setYourStoreTab(filter ?? null));
  dispatch(setConsolidatedScreenTab(getText(tab)));
  navigate(NAVIGATION.OLO_NEW_CONSOLIDATED_DETAILS, { from });
};

/** Opens the form of a stop request for the current store. */
export const openRequest = (from: RouteName) =>
  navigate(NAVIGATION.OLO_NEW_CREATE_STOP_REQUEST, { from, storeId: getOloStore() ?? undefined });

/** Starts a stop request. With several stores, one has to be selected first. */
export const startRequest = (from: RouteName) =>
  displaySingleStore()
    ? openRequest(from)
    : navigate(NAVIGATION.STORE_SELECTION, { from: oloRevamp.navName });
