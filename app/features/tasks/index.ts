import type { Feature } from '@/core/feature';
import { screens } from './screens';
import { taskManager } from './state';

export const tasks: Feature = {
  slices: [taskManager],
  screens,
};
