import { NAVIGATION, navigate } from '@/core/navigation';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { setConsolidatedScreenTab, setYourStoreTab } from './state';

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
