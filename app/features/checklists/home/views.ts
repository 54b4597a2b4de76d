export { ChecklistQuickView } from './ChecklistQuickView';
