export * from './inventoryOffState';
export * from './inventoryReportState';
export * from './writes';
