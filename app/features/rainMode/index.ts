import dayjs from 'dayjs';
import { AppConstants } from '@/core/constants';
import { RAINMODE } from '@/core/constants/shared';
import type { Feature } from '@/core/feature';
import { NAVIGATION, navigate, navigateBack } from '@/core/navigation';
import { getStore } from '@/core/store';
import { lazyViews } from '@/core/views';
import { refreshScreen } from '@/state/refreshes';
import { openListing, startRequest } from './doors';
import { screens } from './screens';
import {
  getListedStore,
  rainModeSlice,
  setRainModeReportsDateFilters,
  setRainModeStore,
  setSelectedStoreForRainMode,
  toDay,
} from './state';

const views = lazyViews(() => import('./home/views'));

const { DEFAULT, WITH_ALL_STORE } = RAINMODE.NAV_NAME;

/** A push message may be about any store, so the list must show all of them again. */
const showAll = () => {
  const { dispatch, getState } = getStore();
  const stores = getState().homeState.employeeDetails?.storeId ?? [];
  if (stores.length > 1) dispatch(setRainModeStore(AppConstants.ALLSTORES));
  dispatch(setRainModeReportsDateFilters(null, null));
};

export const rainMode: Feature = {
  slices: [rainModeSlice],
  screens,
  homeRequests: { rainMode: views.RainModeSection },
  homeDoors: { DeliveryRestrictions: openListing, RestrictDelivery: startRequest },
  storeOrigins: {
    [DEFAULT]: {
      current: ({ rainModeState }) => rainModeState.selectedStoreForRainMode,
      choose: ({ storeId }) => [setSelectedStoreForRainMode(storeId)],
      isStep: true,
      hasButton: true,
      leave: () => {
        navigateBack();
        navigate(NAVIGATION.CREATENEWREQUEST);
      },
    },
    [WITH_ALL_STORE]: {
      current: getListedStore,
      choose: ({ storeId }) => [setRainModeStore(storeId)],
      hasButton: true,
    },
  },
  whenStoreIsChosen: ({ storeId }) => [
    setRainModeStore(storeId),
    setSelectedStoreForRainMode(null),
  ],
  dateRangeOrigins: {
    rainMode: {
      firstDay: () => dayjs().subtract(2, 'month').toDate(),
      choose: (start, end) => [
        setRainModeReportsDateFilters(start && toDay(start), end && toDay(end)),
      ],
    },
  },
  push: {
    byType: {
      RAIN_MODE: () => {
        showAll();
        navigate(NAVIGATION.RAINMODEREPORTLISTING);
        // An open list doesn't show the new request yet.
        getStore().dispatch(refreshScreen());
      },
    },
    byTarget: {
      rainmode: ({ requestId }) =>
        navigate(NAVIGATION.VIEWREQUEST, {
          requestedData: { rdmRequestId: String(requestId ?? '') },
          callBack: () => navigateBack(),
          from: 'notificationList',
        }),
    },
  },
};
