export { InventoryCalendar } from './InventoryCalendar';
export { InventoryFilter } from './InventoryFilter';
export { InventoryViewReport } from './InventoryViewReport';
