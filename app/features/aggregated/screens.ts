/*
 * Connects the route names of the aggregated dashboards with their views and declares the
 * parameters that each route takes.
 */
import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';
import type { BpoChannels, Trend } from './records';

interface ReasonsParams {
  /** The number of stores that the reasons cover. */
  storeCount?: number;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    /** `resetTabOnBackAction` is called when people leave. */
    AGGREGATEDSALESDETAILS: { shouldResetTab?: boolean; resetTabOnBackAction?: () => void };
    TOPREASONSDETAILS: ReasonsParams;
    /**
     * Opens the same view as `TOPREASONSDETAILS`, which reads its parameters under that other
     * name. Both routes therefore need the same shape.
     */
    InventoryInsights: ReasonsParams;
    AGGREGATEBPOCHANNEL: { title: string; relatedData: BpoChannels };
    WEEKLYTREND: { title: string; relatedData: Trend };
  }
}

/**
 * The import sits inside a function, so loading the routes doesn't by itself load the views.
 */
export const views = lazyViews(() => import('./views'));

export const screens: Screens = {
  AGGREGATEDSALESDETAILS: { component: views.AggregatedSalesDetails },

  // Details of a figure
  TOPREASONSDETAILS: { component: views.TopReasonsDetails, as: 'sheet' },
  InventoryInsights: { component: views.TopReasonsDetails, as: 'sheet' },
  AGGREGATEBPOCHANNEL: { component: views.AggregateBpoChannels, as: 'sheet' },
  WEEKLYTREND: { component: views.WeeklyTrend, as: 'sheet' },
};
