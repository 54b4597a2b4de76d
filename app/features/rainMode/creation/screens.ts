import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';

const views = lazyViews(() => import('./views'));

export const creationScreens: Screens = {
  CREATENEWREQUEST: { component: views.CreateNewRequest, as: 'sheet' },
  REASONSELECTION: { component: views.ReasonsSelection, as: 'sheet' },
  RAINMODEREQUESTCONFIRMATION: { component: views.RequestConfirmation, as: 'sheet' },
};
