export { CreateActionsScreen } from './CreateActionsScreen';
export { Home2 } from './Home2';
export { Home } from './oldHome/Home';
export { ChannelsWidget, DeliveriesWidget, RequestsWidget } from './RequestsWidget';
export { SelectAppModuleScreen } from './SelectAppModuleScreen';
export { StoreDetails } from './StoreDetails';
export { TruckTrackerDashboardWidget } from './TruckTrackerDashboardWidget';
