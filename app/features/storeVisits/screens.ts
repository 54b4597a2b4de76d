import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';
import type { Visit, VisitBody, VisitedStore } from './records';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    /** The store that the phone is nearest to. */
    LocationConfirmationAndStart: { details: VisitedStore };
    /** Ends the visit as `endVisitData` has it, or abandons it; the draft named `form` goes with it. */
    AbandonEndVisit: {
      description: string;
      isEndVisit: boolean;
      endVisitData?: VisitBody;
      form?: string;
    };
    /** The visit as the server has ended it. */
    VISIT_SUCCESS: { data: Visit };

    /** Starts a visit there, unless one is open: that goes on. */
    VisitOngoing: { storeData: VisitedStore };
    VisitOloInsight: { storeData: VisitedStore };

    VisitKebabMenu: VisitedStore;
    /** The visits to one store, or those of one manager. */
    VisitListData: {
      isFromStore: boolean;
      data: {
        storeId?: string | null;
        address?: string;
        /** The own store of people who work in one. */
        gdmStore?: string | null;
        name?: string;
        role?: string | null;
        employeeId?: string;
      };
    };
    /** One visit by its id (`myReport`), else the last to a store (`isStoreView`) or of a manager. */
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
  // Beginning and end of a visit
  StoreBeatLocationPermission: { component: views.EnableLocationPermissions, as: 'sheet' },
  LocationConfirmationAndStart: { component: views.LocationConfirmationAndStart, as: 'sheet' },
  UnableToDetect: { component: views.UnableToDetectStore, as: 'sheet' },
  SelectStoreBeatStore: { component: views.StoreSelection, as: 'sheet' },
  AbandonEndVisit: { component: views.AbandonEndVisit, as: 'sheet' },
  VISIT_SUCCESS: { component: views.VisitSuccess, as: 'sheet' },

  // The visit itself
  VisitOngoing: { component: views.VisitOngoing },
  VisitOloInsight: { component: views.OLOInsightStoreBeat, as: 'sheet' },

  // What managers see of visits
  VisitDashBoard: { component: views.VisitDashBoard },
  StoreVisitList: { component: views.StoreVisitList },
  VisitListData: { component: views.VisitListData },
  VisitDuration: { component: views.VisitDuration, as: 'sheet' },
  VisitReportView: { component: views.ReportView, as: 'sheet' },
  VisitKebabMenu: { component: views.KebabMenu, as: 'sheet' },
};
