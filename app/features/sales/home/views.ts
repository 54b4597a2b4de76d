export { KpiHomeWidget } from './KpiHomeWidget';
