/*
 * Lists the report screens by route name, all of them as sheets. Their components come through a
 * dynamic import, so this table does not import the views statically.
 */
import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';

const views = lazyViews(() => import('./views'));

export const reportScreens: Screens = {
  CHECKLISTREPORTS: { component: views.ReportSheet, as: 'sheet' },
  TrendChart: { component: views.TrendChart, as: 'sheet' },
  TabSection: { component: views.TabSection, as: 'sheet' },
  DMTrendChart: { component: views.DMTrendChart, as: 'sheet' },
  AuditTabSection: { component: views.AuditTabSection, as: 'sheet' },
};
