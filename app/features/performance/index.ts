import type { Feature } from '@/core/feature';
import { lazyViews } from '@/core/views';
import type { Manager, MetricSection } from './records';
import { performanceSlice } from './state';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    PerformanceDashboard: { store?: string; selectedValue?: string };
    RelatedMetricsScreen: { title?: string; metricsData?: MetricSection[] };
    StoreManagerModal: { storeIds?: string[]; isFromManager?: boolean };
    ManagerDetails: { item: Manager };
  }
}

const views = lazyViews(() => import('./views'));

/** No link leads here yet, only the routes. */
export const performance: Feature = {
  slices: [performanceSlice],
  screens: {
    PerformanceDashboard: { component: views.PerformanceDashboard },
    RelatedMetricsScreen: { component: views.RelatedMetricsScreen },
    StoreDashboardModal: { component: views.StoreDashboardModal, as: 'sheet' },
    StoreManagerModal: { component: views.StoreManagerModal, as: 'sheet' },
    ManagerDetails: { component: views.ManagerDetails, as: 'fixed' },
  },
};
