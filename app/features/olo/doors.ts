import { NAVIGATION } from '@/core/navigation';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { setNavigationScreenOnNotification } from '@/state/employee';
import { refreshScreen } from '@/state/refreshes';
import { initialRouteAction } from './state';

/** Opens a tab of the request list once the employee is known, and reloads an open list. */
export const openTab = (tab: 'pendingTab' | 'approvedTab' | 'rejectedTab') => () => {
  const { dispatch } = getStore();
  dispatch(initialRouteAction(getText(tab)));
  dispatch(setNavigationScreenOnNotification(NAVIGATION.VIEW_REPORTS));
  dispatch(refreshScreen());
};
