export { ChecklistQuickView } from './ChecklistQuickView';
export { ChecklistSummaryWidget } from './ChecklistSummaryWidget';
