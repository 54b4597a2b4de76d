export { HelpDeskList } from './HelpDeskList';
