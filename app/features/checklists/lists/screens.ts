import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';

const views = lazyViews(() => import('./views'));

export const listScreens: Screens = {
  CheckListScreen: { component: views.CheckList, as: 'sheet' },
  SelectStore: { component: views.MultiStore, as: 'sheet' },
  ChecklistEnableLocationPermissions: {
    component: views.ChecklistEnableLocationPermissions,
    as: 'sheet',
  },
  ChecklistSuccessMessage: { component: views.SuccessMessage, as: 'sheet' },
};
