/*
 * Registers the aggregated dashboards with the app: their state slices, screens, home widget, home
 * door and the way a store is chosen for them.
 */
import type { StoreOrigin } from '@/components/stores/storeOrigins';
import type { Feature } from '@/core/feature';
import { NAVIGATION, navigate } from '@/core/navigation';
import { setAggregateSelectedStoreData, setStoreBeatScreen } from '@/state/employee';
import { homeFigures } from '@/state/year';
import { screens, views } from './screens';
import { getAggregateStore, sectionFigures } from './state';

const storeOrigin: StoreOrigin = {
  current: getAggregateStore,
  // Returns the actions instead of dispatching them. The beat screen is reset to null ahead of
  // storing the new store's id.
  choose: ({ storeId }) => [setStoreBeatScreen(null), setAggregateSelectedStoreData(storeId)],
  hasButton: true,
  offersAll: true,
};

export const aggregated: Feature = {
  slices: [homeFigures, ...sectionFigures],
  screens,
  homeWidgets: { aggregatedSales: views.AggregatedSales },
  homeDoors: { Aggregated: () => navigate(NAVIGATION.AGGREGATEDSALESDETAILS) },
  storeOrigins: { AggregateSales: storeOrigin },
};
