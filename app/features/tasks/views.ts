export { Taskmanagement } from './home/Taskmanagement';
export { AllTasksList } from './lists/AllTasksList';
export { TaskSort } from './lists/TaskSort';
