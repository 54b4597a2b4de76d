export { InventoryHomeDetailsCard } from './home/InventoryHomeDetailsCard';
export { InventoryRequests } from './home/InventoryRequests';
export { InventoryInsights } from './insights/InventoryInsights';
export { InventoryInsightWidget } from './insights/InventoryInsightWidget';
