import type { Feature } from '@/core/feature';
import { lazyViews } from '@/core/views';
import { openChecklists } from './doors';
import { tidyPhotos } from './photos';
import { screens } from './screens';
import { backgroundSyncItems, checklistState, recoverQueue } from './state';
import { fetchChecklistsSaga } from './workflows';

const views = lazyViews(() => import('./home/views'));

const sync = () => [backgroundSyncItems()];

export const checklists: Feature = {
  slices: [checklistState],
  watchers: [fetchChecklistsSaga],
  screens,
  homeWidgets: {
    checklists: views.ChecklistQuickView,
    checklistSummary: views.ChecklistSummaryWidget,
  },
  homeDoors: { Checklists: openChecklists },
  atRestore: async () => [recoverQueue()],
  tidyFiles: tidyPhotos,
  atReturn: sync,
  whenOnline: sync,
  whenSignedIn: sync,
};
