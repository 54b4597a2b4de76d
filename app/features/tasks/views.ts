export { CompletionSuccess } from './details/CompletionSuccess';
export { TaskCompletion } from './details/TaskCompletion';
export { TaskDeleteConfiramtion, TaskDeleteSuccess } from './details/TaskDeletion';
export { TaskRecipientsList } from './details/TaskRecipientsList';
export { ViewTask } from './details/ViewTask';
export { Taskmanagement } from './home/Taskmanagement';
export { AllTasksList } from './lists/AllTasksList';
export { TaskSort } from './lists/TaskSort';
