/*
 * Ties the route names of the sales screens to their views and types the parameters of most of
 * them. The views load lazily through one dynamic import, and the route parameters are merged into
 * the app's shared `RouteParams`. Only `SalesDetails` is a plain screen; the others open as
 * sheets.
 */
import type { BpoRow } from '@/components/dashboards/records';
import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';
import type { HourlyTrendParams } from './cards/HourlyTrendPopup';
import type { CancelReason, ShareSlot } from './records';

/**
 * The values sit one level down, under `params`: a caller passes `{ params: { isFrom: 'City' } }`,
 * unlike `CancelStores`, whose fields are at the top.
 */
interface FilterParams<From> {
  params: { title?: string; isFrom: From };
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    /** `resetTabOnBackAction` is called when people leave. */
    SalesDetails: { shouldResetTab?: boolean; resetTabOnBackAction?: () => void };
    FilterPopup: FilterParams<string>;
    /** A level of the location filter, or the day or time filter. */
    FilterListItemPopup: FilterParams<
      'Region' | 'Circles' | 'City' | 'stores' | 'selectDate' | 'timeSlots'
    >;
    HourlyTrendPopup: HourlyTrendParams;
    DISCOUNTTRENDPOPUP: { relatedData?: ShareSlot[] | null };
    BpoPopup: { title?: string | null; relatedData: BpoRow[] };
    FiterCancellation: { params: { title: string } };
    CancelStores: { reasonData: CancelReason; totalStores?: number | null };
  }
}

export const views = lazyViews(() => import('./views'));

/**
 * Keys are route names and may differ from the view's name: `DISCOUNTTRENDPOPUP` shows
 * `DiscountByTimePopUp`. Renaming a key also means changing `RouteParams` and the callers that
 * navigate to it.
 */
export const screens: Screens = {
  SalesDetails: { component: views.SalesDetails },
  SelectKpi: { component: views.SelectKPI, as: 'sheet' },
  SelectAggKpi: { component: views.SelectAggKpi, as: 'sheet' },

  // Filters
  FilterPopup: { component: views.FilterPopup, as: 'sheet' },
  FilterListItemPopup: { component: views.FilterListItemPopup, as: 'sheet' },

  // Details of a figure
  HourlyTrendPopup: { component: views.HourlyTrendPopup, as: 'sheet' },
  DISCOUNTTRENDPOPUP: { component: views.DiscountByTimePopUp, as: 'sheet' },
  BpoPopup: { component: views.BpoPopup, as: 'sheet' },
  FiterCancellation: { component: views.FilterCanellation, as: 'sheet' },
  CancelStores: { component: views.CancelReasonStore, as: 'sheet' },
};
