export { CompletionSuccess } from './details/CompletionSuccess';
export { TaskCompletion } from './details/TaskCompletion';
export { TaskDeleteConfiramtion, TaskDeleteSuccess } from './details/TaskDeletion';
export { TaskRecipientsList } from './details/TaskRecipientsList';
export { ViewTask } from './details/ViewTask';
export { ViewVisitedTask } from './details/ViewVisitedTask';
export { CreateTask } from './form/CreateTask';
export { EditTask } from './form/EditTask';
export {
  CustomiseByName,
  FilterRecipentsListPopup,
  FilterRecipentsListRolePopup,
  FilterRecipentsListStorePopup,
  RecipientsScreen,
} from './form/recipients';
export { TaskCategory } from './form/TaskCategory';
export { TaskSuccessScreen } from './form/TaskSuccessScreen';
export { TaskTimePicker } from './form/TaskTimePicker';
export { Taskmanagement } from './home/Taskmanagement';
export { AllTasksList } from './lists/AllTasksList';
export { TaskSort } from './lists/TaskSort';
