import type { Screen, Screens } from '@/core/feature';

const consolidated: Screen = {
  load: () => require('./ConsolidatedScreen').ConsolidatedScreen,
  as: 'sheet',
};

/** How the channels do: for a store, or for all of them. */
export const statusScreens: Screens = {
  oloNewConsolidatedDetails: consolidated,
  OLO_CHANNELS_STATUS_LIST: consolidated,
  OLO_STORE_DETAILS: { load: () => require('./OloStoreDetails').OloStoreDetails },
  oloStatusRefresh: {
    load: () => require('./OloStatusRefreshed').OloStatusRefreshed,
    as: 'sheet',
  },
};
