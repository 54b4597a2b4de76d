import type { StoreOrigin } from '@/components/stores/storeOrigins';
import { CSAT } from '@/core/constants/shared';
import type { Feature } from '@/core/feature';
import { openCsat } from './doors';
import { screens, views } from './screens';
import { csatSlice, getCsatStore, resetSubFilters, setSelectedStoreForCsat } from './state';

const storeOrigin: StoreOrigin = {
  current: getCsatStore,
  choose: ({ storeId }) => [resetSubFilters(), setSelectedStoreForCsat(storeId)],
};

export const csat: Feature = {
  slices: [csatSlice],
  screens,
  homeWidgets: { csat: views.CsatHomeWidget },
  homeDoors: { 'C-SAT': () => openCsat('Product') },
  storeOrigins: { [CSAT.NAV_NAME.DEFAULT]: storeOrigin },
};
