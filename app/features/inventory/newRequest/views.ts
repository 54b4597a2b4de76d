export { InventoryDurationSelection } from './InventoryDurationSelection';
export { InventoryReasonSelection } from './InventoryReasonSelection';
export { InventoryReviewRequest } from './InventoryReviewRequest';
export { LandingScreen } from './LandingScreen';
export { NewRequestInventory } from './NewRequestInventory';
export { SelectTurnedOffProducts } from './SelectTurnedOffProducts';
