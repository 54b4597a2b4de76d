import type { Feature } from '@/core/feature';
import { getStore } from '@/core/store';
import { lazyViews } from '@/core/views';
import { discardDraft } from '@/state/drafts';
import { openChecklists } from './doors';
import { tidyPhotos } from './photos';
import { screens } from './screens';
import { backgroundSyncItems, checklistState, recoverQueue } from './state';
import { fetchChecklistsSaga } from './workflows';

const views = lazyViews(() => import('./home/views'));

/** After a restart, queued answers no longer belong to an open form. */
const recover = () => {
  const queue = Object.values(getStore().getState().ChecklistState.offlineSyncRequestQueue);
  const forms = queue.flatMap(({ form, isSyncing }) => (form && isSyncing ? [form] : []));
  return [recoverQueue(), ...forms.map(discardDraft)];
};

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
  atRestore: async () => recover(),
  tidyFiles: tidyPhotos,
  atReturn: sync,
  whenOnline: sync,
  whenSignedIn: sync,
};
