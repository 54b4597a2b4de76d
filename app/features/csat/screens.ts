import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';

/** The subjects of the ratings. */
export type Kpi = 'Product' | 'Order' | 'Service';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    CSAT_DETAILS: { type?: Kpi | null };
  }
}

export const views = lazyViews(() => import('./views'));

export const screens: Screens = {
  CSAT_DETAILS: { component: views.CsatDetails },
  SELECT_DATE_INTERVAL: { component: views.SelectDateInterval, as: 'sheet' },
  SELECT_TIME_INTERVAL: { component: views.SelectTimeInterval, as: 'sheet' },
  PRODUCT_FILTER: { component: views.ProductFilter, as: 'sheet' },
};
