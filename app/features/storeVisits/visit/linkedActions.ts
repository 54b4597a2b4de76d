import { getCurrentBrand } from '@/core/config';
import { BRANDS } from '@/core/constants';
import { findDeclared } from '@/core/feature';
import { NAVIGATION, navigate, type RouteName } from '@/core/navigation';
import { getLoggedInEmpId } from '@/core/session';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { type HelpDeskStore, setStoreForHelpDesk } from '@/features/helpDesk/state';
import type { LinkedAction, Visit } from '../records';

const canOpen = (route: RouteName) => findDeclared('screens', route) !== undefined;

export const canCreateTask = () => canOpen(NAVIGATION.TASK_CREATE);
export const canCreateTicket = () =>
  !getCurrentBrand(BRANDS.TIRVANE) && canOpen(NAVIGATION.HELPDESK_CATEGORY_LIST);

/** For the people of the visited store; the visit hears of it by itself. */
export const createTask = (storeId: string) =>
  navigate(NAVIGATION.TASK_CREATE, { from: getText('storeBeat'), storeId: [storeId] });

export const createTicket = (storeId: string) => {
  const { employeeDetails } = getStore().getState().homeState;
  const store = employeeDetails?.stores?.find((one) => one.storeId === storeId);
  getStore().dispatch(setStoreForHelpDesk((store as HelpDeskStore | undefined) ?? { storeId }));
  navigate(NAVIGATION.HELPDESK_CATEGORY_LIST, { from: 'storeBeat' });
};

export const isTicket = ({ ticketType }: LinkedAction) => ticketType !== undefined;

/** Opens a task or a ticket of a store; undefined where no feature shows it. */
export const getOpener = (action: LinkedAction, storeId?: string) => {
  const { taskId = '', ticketId = '', ticketType } = action;
  if (!isTicket(action)) {
    return () => navigate(NAVIGATION.VISIT_TASK_VIEW, { taskId });
  }
  const route = ticketType === 'IT' ? NAVIGATION.VIEW_ZEPH_DETAILS : NAVIGATION.VIEW_MSD_DETAILS;
  return canOpen(route) ? () => navigate(route, { ticketId, storeId }) : undefined;
};

/** In a report of a visit only its visitor looks at what it links to, and whoever has to do it. */
export const isShowViewButton = ({ assignees }: LinkedAction, report?: Visit) => {
  const self = getLoggedInEmpId();
  return (
    !report ||
    report.visitorId === self ||
    (assignees ?? []).some(({ recipientId }) => recipientId === self)
  );
};
