export { KpiHomeWidget } from './KpiHomeWidget';
export { SalesSelection } from './SalesSelection';
