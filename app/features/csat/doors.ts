import { NAVIGATION, navigate } from '@/core/navigation';
import { getStoreID } from '@/core/session';
import { getStore } from '@/core/store';
import type { Kpi } from './screens';
import { resetCsatFilters, resetSubFilters, setSelectedStoreForCsat } from './state';

/** Opens this month's ratings of the home's store. */
export const openCsat = (type: Kpi) => {
  const { dispatch } = getStore();
  dispatch(resetSubFilters());
  dispatch(resetCsatFilters());
  dispatch(setSelectedStoreForCsat(getStoreID()));
  navigate(NAVIGATION.CSAT_DETAILS, { type });
};
