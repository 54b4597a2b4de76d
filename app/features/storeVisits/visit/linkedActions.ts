import { getCurrentBrand } from '@/core/config';
import { BRANDS } from '@/core/constants';
import { findDeclared } from '@/core/feature';
import { NAVIGATION, navigate, type RouteName } from '@/core/navigation';
import { getLoggedInEmpId } from '@/core/session';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { chooseHelpDeskStore } from '@/features/helpDesk/state';
import type { LinkedAction, Visit } from '../records';

const canOpen = (route: RouteName) => findDeclared('screens', route) !== undefined;

export const canCreateTask = () => canOpen(NAVIGATION.TASK_CREATE);
export const canCreateTicket = () =>
  !getCurrentBrand(BRANDS.TIRVANE) && canOpen(NAVIGATION.HELPDESK_CATEGORY_LIST);

/**
 * Opens the form for a task in the visited store. The new task is added to the visit automatically.
 */
export const createTask = (storeId: string) =>
  navigate(NAVIGATION.TASK_CREATE, { from: getText('storeBeat'), storeId: [storeId] });

export const createTicket = (storeId: string) => {
  getStore().dispatch(chooseHelpDeskStore(storeId));
  navigate(NAVIGATION.HELPDESK_CATEGORY_LIST, { from: 'storeBeat' });
};

export const isTicket = ({ ticketId, ticketType }: LinkedAction) =>
  (ticketType ?? ticketId) !== undefined;

/** A function that opens a task or a ticket; undefined if no feature can. */
export const getOpener = (action: LinkedAction, storeId?: string) => {
  const { taskId = '', ticketId = '', ticketType } = action;
  if (!isTicket(action)) {
    return () => navigate(NAVIGATION.VISIT_TASK_VIEW, { taskId });
  }
  const route = ticketType === 'IT' ? NAVIGATION.VIEW_ZEPH_DETAILS : NAVIGATION.VIEW_MSD_DETAILS;
  return canOpen(route) ? () => navigate(route, { ticketId, storeId }) : undefined;
};

/** In reports, only the visitor and the assignees can open a task or ticket. */
export const isShowViewButton = ({ assignees }: LinkedAction, report?: Visit) => {
  const self = getLoggedInEmpId();
  return (
    !report ||
    report.visitorId === self ||
    (assignees ?? []).some(({ recipientId }) => recipientId === self)
  );
};
