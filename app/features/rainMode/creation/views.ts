export { CreateNewRequest } from './CreateNewRequest';
export { ReasonsSelection } from './ReasonsSelection';
export { RequestConfirmation } from './RequestConfirmation';
