import { getCurrentBrand } from '@/core/config';
import { BRANDS } from '@/core/constants';
import type { Feature } from '@/core/feature';
import { lazyViews } from '@/core/views';
import { setStoreBeatScreen } from '@/state/employee';
import { openLastWeek, openVisit, openVisits } from './doors';
import { OwnStore } from './OwnStore';
import { openReport } from './reports/openReport';
import { screens } from './screens';
import { storeBeat } from './state';

/** There a tab of the home opens the visits, elsewhere the module menu. */
const isSriLanka = getCurrentBrand(BRANDS.SRI_LANKA);

const views = lazyViews(() => import('./home/views'));

export const storeVisits: Feature = {
  slices: [storeBeat],
  screens,
  homeWork: OwnStore,
  whenStoreIsChosen: () => [setStoreBeatScreen(null)],
  homeWidgets: { visits: views.StoreBeatHomeQuickView },
  homeDoors: { StartStoreVisit: openVisit, StoreVists: isSriLanka ? openLastWeek : openVisits },
  push: {
    byTarget: {
      storebeat: ({ storeId, requestId }) =>
        openReport(
          { storeId: storeId ?? undefined, visitId: String(requestId ?? '') },
          'notificationList',
        ),
    },
  },
};
