import type { Feature } from '@/core/feature';
import { NAVIGATION, navigate } from '@/core/navigation';
import { screens, views } from './screens';
import { taskManager } from './state';

const openTasks = () => navigate(NAVIGATION.TASK_VIEW);
/** A new parameter makes an open list reload, because it may lack the new task. */
const openTasksAnew = () => navigate(NAVIGATION.TASK_VIEW, { openedAt: Date.now() });
const createTask = () => navigate(NAVIGATION.TASK_CREATE, { from: 'task' });

export const tasks: Feature = {
  slices: [taskManager],
  screens,
  homeWidgets: { tasks: views.Taskmanagement },
  homeDoors: { TaskManagement: openTasks, CreateTasks: createTask },
  push: { byType: { MANUAL_TASK: openTasksAnew } },
};
