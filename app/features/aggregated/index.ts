import type { StoreOrigin } from '@/components/stores/storeOrigins';
import type { Feature } from '@/core/feature';
import { setAggregateSelectedStoreData } from '@/features/home/state';
import { setStoreBeatScreen } from '@/features/storeVisits/state';
import { getAggregateStore, homeFigures, sectionFigures } from './state';

const storeOrigin: StoreOrigin = {
  current: getAggregateStore,
  choose: ({ storeId }) => [setStoreBeatScreen(null), setAggregateSelectedStoreData(storeId)],
  hasButton: true,
};

export const aggregated: Feature = {
  slices: [homeFigures, ...sectionFigures],
  storeOrigins: { AggregateSales: storeOrigin },
};
