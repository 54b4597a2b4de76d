import { navigate } from '@/core/navigation';
import { getStore } from '@/core/store';
import { type Section, startDashboard } from '../state';

export type Dashboard = 'SalesDetails' | 'AGGREGATEDSALESDETAILS';

/** Opens a section for today and the home's store. */
export const openDashboard = (route: Dashboard, section: Section) => {
  for (const action of startDashboard(section)) getStore().dispatch(action);
  navigate(route);
};
