export { HelpdeskShowDocsWrapper } from './HelpdeskShowDocsWrapper';
export { ViewMSDDetails } from './ViewMSDDetails';
export { ViewZEPHDetails } from './ViewZEPHDetails';
