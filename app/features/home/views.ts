export { CreateActionsScreen } from './CreateActionsScreen';
export { Home2 } from './Home2';
export { RequestsWidget } from './RequestsWidget';
export { SelectAppModuleScreen } from './SelectAppModuleScreen';
export { StoreDetails } from './StoreDetails';
