export { DateRangeFilterCalendar } from './dates/DateRangeFilterCalendar';
export { TaskDatePicker } from './dates/TaskDatePicker';
export { AttachmentPicker } from './files/AttachmentPicker';
export { ShowDocsWrapper } from './files/ShowDocsWrapper';
export { StoreSelection } from './stores/StoreSelection';
