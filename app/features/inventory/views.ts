export { InventoryHomeDetailsCard } from './home/InventoryHomeDetailsCard';
export { InventoryHomeStatus } from './home/InventoryHomeStatus';
export { InventoryRequests } from './home/InventoryRequests';
export { InventoryInsights } from './insights/InventoryInsights';
export { InventoryInsightWidget } from './insights/InventoryInsightWidget';
