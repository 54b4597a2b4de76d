import type { Screens } from '@/core/feature';

/** How the channels do: for a store, or for all of them. */
export const statusScreens: Screens = {
  oloNewConsolidatedDetails: { load: () => require('./ConsolidatedScreen').ConsolidatedScreen },
  OLO_STORE_DETAILS: { load: () => require('./OloStoreDetails').OloStoreDetails },
  oloStatusRefresh: {
    load: () => require('./OloStatusRefreshed').OloStatusRefreshed,
    as: 'sheet',
  },
};
