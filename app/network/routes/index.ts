import { accountAndHomeRoutes } from './accountAndHome';
import { checklistAndVisitRoutes } from './checklistsAndVisits';
import { dashboardRoutes } from './dashboards';
import { oloAndInventoryRoutes } from './oloAndInventory';
import { storeSupportRoutes } from './storeSupport';
import { taskAndAnnouncementRoutes } from './tasksAndAnnouncements';

export const routeTables = [
  accountAndHomeRoutes,
  oloAndInventoryRoutes,
  checklistAndVisitRoutes,
  taskAndAnnouncementRoutes,
  dashboardRoutes,
  storeSupportRoutes,
];
