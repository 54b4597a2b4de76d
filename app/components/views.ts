export { DateRangeFilterCalendar } from './dates/DateRangeFilterCalendar';
export { AttachmentPicker } from './files/AttachmentPicker';
export { ShowDocsWrapper } from './files/ShowDocsWrapper';
export { StoreSelection } from './stores/StoreSelection';
