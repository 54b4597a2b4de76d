/*
 * Plugs the real-time orders into the app: their state, screens, home door, and the answers to the
 * shared store and date pickers. The door either opens the listing or sends the user to the store
 * selection first. The pickers find their way back through the origin key, and their choices
 * become actions for the slice.
 */
import dayjs from 'dayjs';
import type { Feature } from '@/core/feature';
import { NAVIGATION, navigate, navigateBack } from '@/core/navigation';
import { displaySingleStore, getStoreID } from '@/core/session';
import { getStore } from '@/core/store';
import { getOpinionDay } from '@/core/utils/dates';
import { lazyViews } from '@/core/views';
import {
  getOrdersStore,
  PICKED_DAYS,
  realTimeOrdersSlice,
  resetReaTimeFilters,
  setFilterByForComments,
  setSelectedRangeComments,
  setStoreForRealTimeOrders,
} from './state';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    ORDERS_LISTING: {
      /** The title of the initial tab. */
      type?: string;
    };
    DATE_FILTER: {
      /** "Concerns", otherwise the comments. */
      from?: string;
    };
  }
}

const views = lazyViews(() => import('./views'));

/**
 * Both origin maps below use this key, and OrdersListing hands the same word to its header as a
 * literal, so they have to change together.
 */
const FROM = 'realTimeOrders';

/** Opens the home's store. If that is all stores, one has to be selected first. */
const openOrders = () => {
  // The reset comes before the store is set, because it clears the selected store too; the other
  // way round the new store would be lost.
  const { dispatch } = getStore();
  const store = displaySingleStore() ? getStoreID() : null;
  dispatch(resetReaTimeFilters());
  dispatch(setStoreForRealTimeOrders(store));
  if (store) return navigate(NAVIGATION.ORDERS_LISTING);
  navigate(NAVIGATION.STORE_SELECTION, { from: FROM });
};

/**
 * Gives the text form that Days holds: 3 July 2026 becomes "03-07-2026".
 */
const writeDay = (day: Date) => dayjs(day).format('DD-MM-YYYY');

export const realTimeOrders: Feature = {
  slices: [realTimeOrdersSlice],
  screens: {
    ORDERS_LISTING: { component: views.OrdersListing },
    DATE_FILTER: { component: views.DateFilter, as: 'sheet' },
  },
  homeDoors: { RealTimeOrders: openOrders },
  storeOrigins: {
    [FROM]: {
      current: getOrdersStore,
      // Same order as in openOrders: reset first, then the store.
      choose: ({ storeId }) => [resetReaTimeFilters(), setStoreForRealTimeOrders(storeId)],
      isStep: true,
      leave: ({ type }) => {
        navigateBack();
        navigate(NAVIGATION.ORDERS_LISTING, { type });
      },
    },
  },
  dateRangeOrigins: {
    [FROM]: {
      lastDay: () => getOpinionDay().toDate(),
      // A single day becomes a range with equal ends. Without a start there are no actions, so the
      // current filter stays.
      choose: (start, end) =>
        start
          ? [
              setSelectedRangeComments(writeDay(start), writeDay(end ?? start)),
              setFilterByForComments(PICKED_DAYS),
            ]
          : [],
      isFromSheet: true,
    },
  },
};
