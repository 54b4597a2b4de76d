export { CreateTicket } from './CreateTicket';
export { CreateTicketMaintenance } from './CreateTicketMaintenance';
export { CreateTicketQfs } from './CreateTicketQfs';
export { HelpDeskCategory } from './HelpDeskCategory';
export { HelpDeskDatePicker } from './HelpDeskDatePicker';
export * from './masterLists';
export { TicketCreationSuccess } from './TicketCreationSuccess';
