/*
 * Joins the route lists of the feature modules into a single array. Each module defines its own
 * paths and handlers, and nothing is changed on the way. A new feature needs both an import and a
 * spread in the array for its routes to be included.
 */
import type { Route } from '../core/router';
import { accessRoutes } from './access';
import { accountRoutes } from './accounts';
import { aggregatedRoutes } from './aggregated';
import { announcementRoutes } from './announcements';
import { checklistRoutes } from './checklists';
import { csatRoutes } from './csat';
import { documentRoutes } from './documents';
import { helpCenterRoutes } from './helpCenter';
import { helpDeskRoutes } from './helpDesk';
import { homeRoutes } from './home';
import { incentiveRoutes } from './incentives';
import { inventoryRoutes } from './inventory';
import { mysteryAuditRoutes } from './mysteryAudit';
import { newTicketRoutes } from './newTickets';
import { notificationRoutes } from './notifications';
import { oloRoutes } from './olo';
import { oloRevampRoutes } from './oloRevamp';
import { performanceRoutes } from './performance';
import { rainModeRoutes } from './rainMode';
import { realTimeOrderRoutes } from './realTimeOrders';
import { recipientRoutes } from './recipients';
import { salesRoutes } from './sales';
import { storeVisitRoutes } from './storeVisits';
import { taskRoutes } from './tasks';
import { ticketDetailRoutes } from './ticketDetails';

/**
 * The spreads copy the entries once, when this module loads, so a route added to a feature's own
 * array later does not show up here. Order is kept, both between features and within each.
 */
export const routes: Route[] = [
  ...accountRoutes,
  ...accessRoutes,
  ...homeRoutes,
  ...documentRoutes,
  ...oloRoutes,
  ...oloRevampRoutes,
  ...inventoryRoutes,
  ...rainModeRoutes,
  ...checklistRoutes,
  ...recipientRoutes,
  ...taskRoutes,
  ...announcementRoutes,
  ...notificationRoutes,
  ...helpDeskRoutes,
  ...ticketDetailRoutes,
  ...mysteryAuditRoutes,
  ...newTicketRoutes,
  ...helpCenterRoutes,
  ...storeVisitRoutes,
  ...salesRoutes,
  ...aggregatedRoutes,
  ...csatRoutes,
  ...realTimeOrderRoutes,
  ...performanceRoutes,
  ...incentiveRoutes,
];
