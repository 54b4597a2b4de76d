export { AuditTabSection } from './AuditTabSection';
export { ReportSheet } from './ReportScreen';
export { TabSection } from './TabSection';
export { DMTrendChart, TrendChart } from './TrendChart';
