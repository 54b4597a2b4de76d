import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';
import type { Visit, VisitBody, VisitedStore } from './records';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    /** The nearest store. */
    LocationConfirmationAndStart: { details: VisitedStore };
    /** Ends the visit with `endVisitData`, or abandons it. Its draft is `form`. */
    AbandonEndVisit: {
      description: string;
      isEndVisit: boolean;
      endVisitData?: VisitBody;
      form?: string;
    };
    /** The visit as returned by the server. */
    VISIT_SUCCESS: { data: Visit };

    /** Opens the running visit, or starts one in this store. */
    VisitOngoing: { storeData: VisitedStore };
    VisitOloInsight: { storeData: VisitedStore };

    VisitKebabMenu: VisitedStore;
    /** The visits to a store or of a manager. */
    VisitListData: {
      isFromStore: boolean;
      data: {
        storeId?: string | null;
        address?: string;
        /** The own store of store staff. */
        gdmStore?: string | null;
        name?: string;
        role?: string | null;
        employeeId?: string;
      };
    };
    /**
     * A visit by its id (`myReport`), or the last one to a store (`isStoreView`) or of a manager.
     */
    VisitReportView: {
      params: { storeId?: string; empId?: string; recordPeriod?: string; visitId?: string };
      myReport: boolean;
      isStoreView: boolean;
      from?: string;
    };
    VisitTaskView: { taskId: string };
  }
}

export const views = lazyViews(() => import('./views'));

export const screens: Screens = {
  // Starting and ending a visit
  StoreBeatLocationPermission: { component: views.EnableLocationPermissions, as: 'sheet' },
  LocationConfirmationAndStart: { component: views.LocationConfirmationAndStart, as: 'sheet' },
  UnableToDetect: { component: views.UnableToDetectStore, as: 'sheet' },
  SelectStoreBeatStore: { component: views.StoreSelection, as: 'sheet' },
  AbandonEndVisit: { component: views.AbandonEndVisit, as: 'sheet' },
  VISIT_SUCCESS: { component: views.VisitSuccess, as: 'sheet' },

  // The running visit
  // Close and the back key save the notes. An iPhone's swipe would leave without that.
  VisitOngoing: { component: views.VisitOngoing, as: 'fixed' },
  VisitOloInsight: { component: views.OLOInsightStoreBeat, as: 'sheet' },

  // The managers' views
  VisitDashBoard: { component: views.VisitDashBoard },
  StoreVisitList: { component: views.StoreVisitList },
  VisitListData: { component: views.VisitListData },
  VisitDuration: { component: views.VisitDuration, as: 'sheet' },
  VisitReportView: { component: views.ReportView, as: 'sheet' },
  VisitKebabMenu: { component: views.KebabMenu, as: 'sheet' },
};
