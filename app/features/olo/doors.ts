import { NAVIGATION } from '@/core/navigation';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { setNavigationScreenOnNotification } from '@/state/home';
import { refreshScreen } from '@/state/refreshes';
import { initialRouteAction } from './state';

/**
 * Opens the list of requests on a tab, as soon as the home knows who is signed in. One that is open
 * already lacks what the message is about.
 */
export const openTab = (tab: 'pendingTab' | 'approvedTab' | 'rejectedTab') => () => {
  const { dispatch } = getStore();
  dispatch(initialRouteAction(getText(tab)));
  dispatch(setNavigationScreenOnNotification(NAVIGATION.VIEW_REPORTS));
  dispatch(refreshScreen());
};
