export { ManagerDetails } from './ManagerDetails';
export { PerformanceDashboard } from './PerformanceDashboard';
export { PerformanceDashboardWidget } from './PerformanceDashboardWidget';
export { RelatedMetricsScreen } from './RelatedMetricsScreen';
export { StoreDashboardModal } from './StoreDashboardModal';
export { StoreManagerModal } from './StoreManagerModal';
