export { InventoryDurationSelection } from './InventoryDurationSelection';
export { InventoryReasonSelection } from './InventoryReasonSelection';
export { SelectTurnedOffProducts } from './SelectTurnedOffProducts';
