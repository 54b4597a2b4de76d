import type { Feature } from '@/core/feature';
import { NAVIGATION, navigate } from '@/core/navigation';
import { lazyViews } from '@/core/views';
import type { Designation, QuarterId, Reportee } from './records';
import { incentivesSlice } from './state';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    RESOURCE_QUARETER_VIEW: {
      from: string;
      isForwardNavigation: boolean;
      /** The initial tab. */
      type?: string;
    };
    INCENTIVES_REPORT_VIEWER: {
      /** The query that names the quarter and the employee. */
      uriPath: string;
      fileName?: string;
    };
    SEARCH_REPORTEE: { selectedQuarter: QuarterId; selectedReporteesRole?: Designation };
    REPORTEE_DETAILS: { selectedQuarterDefault: QuarterId; employeeDetails: Reportee };
    INCENTIVES_FILTER_SCREEN: { selectedQuarter: QuarterId };
    INCENTIVES_FILTER_LIST_SCREEN: {
      /** The title of a single entry. */
      title: string;
      /** The field with its name. */
      key: string;
      data: Record<string, string | null | undefined>[];
      onSelect: (entry: Record<string, string | null | undefined>) => void;
    };
  }
}

const views = lazyViews(() => import('./views'));

export const incentives: Feature = {
  slices: [incentivesSlice],
  screens: {
    POLICY_DISCLAIMER: { component: views.PolicyDisclaimerScreen, as: 'sheet' },
    RESOURCE_QUARETER_VIEW: { component: views.ResourceQuarterView, as: 'sheet' },
    INCENTIVES_REPORT_VIEWER: { component: views.IncentivesReportViewer, as: 'sheet' },
    SEARCH_REPORTEE: { component: views.SearchReportees, as: 'sheet' },
    REPORTEE_DETAILS: { component: views.ReporteeDetails, as: 'sheet' },
    INCENTIVES_FILTER_SCREEN: { component: views.IncentivesFilterScreen, as: 'sheet' },
    INCENTIVES_FILTER_LIST_SCREEN: { component: views.FiltersListScreen, as: 'sheet' },
  },
  homeDoors: { Incentives: () => navigate(NAVIGATION.POLICY_DISCLAIMER) },
};
