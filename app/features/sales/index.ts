import type { StoreOrigin } from '@/components/stores/storeOrigins';
import { AppConstants } from '@/core/constants';
import type { Feature } from '@/core/feature';
import { NAVIGATION, navigate } from '@/core/navigation';
import { setAggregateSelectedStoreData } from '@/features/home/state';
import { getVisitedStore, setStoreBeatScreen } from '@/features/storeVisits/state';
import { screens } from './screens';
import { homeFigures, salesFilter, sectionFigures, setByStoreSelected } from './state';

/** The store of the aggregated dashboards. */
const storeOrigin: StoreOrigin = {
  current: (state) =>
    getVisitedStore(state) ?? (state.homeState.aggregateStoreId || AppConstants.ALLSTORES),
  choose: ({ storeId }) => [setStoreBeatScreen(null), setAggregateSelectedStoreData(storeId)],
  hasButton: true,
};

export const sales: Feature = {
  slices: [homeFigures, salesFilter, ...sectionFigures],
  screens,
  homeDoors: { Daily: () => navigate(NAVIGATION.SALESDETAILS) },
  storeOrigins: { AggregateSales: storeOrigin },
  // The home's store comes before what was applied in the filters.
  whenStoreIsChosen: () => [setByStoreSelected(false)],
};
