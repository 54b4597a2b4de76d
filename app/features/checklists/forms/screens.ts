import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';

const views = lazyViews(() => import('./views'));

export const formScreens: Screens = {
  DirectQuestionForm: { component: views.DirectQuestion, as: 'sheet' },
  SectionBasedForm: { component: views.SectionBasedCheckList, as: 'sheet' },
};
