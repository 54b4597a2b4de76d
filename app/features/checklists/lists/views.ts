export { CheckList } from './CheckList';
export { ChecklistEnableLocationPermissions } from './ChecklistEnableLocationPermissions';
export { MultiStore } from './MultiStore';
export { SuccessMessage } from './SuccessMessage';
