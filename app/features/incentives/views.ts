export { IncentivesReportViewer } from './IncentivesReportViewer';
export { PolicyDisclaimerScreen } from './PolicyDisclaimerScreen';
export { ResourceQuarterView } from './ResourceQuarterView';
export { FiltersListScreen } from './reportees/FiltersListScreen';
export { IncentivesFilterScreen } from './reportees/IncentivesFilterScreen';
export { ReporteeDetails } from './reportees/ReporteeDetails';
export { SearchReportees } from './reportees/SearchReportees';
