export { MysteryAuditScreen } from './MysteryAuditScreen';
export { ReportViewer } from './ReportViewer';
