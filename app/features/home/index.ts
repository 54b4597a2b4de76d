/*
 * Declares what the home adds to the app: state slices, a saga, screens, widgets, and the requests
 * for events such as signing in. The event entries return lists of actions instead of dispatching
 * them. Most refresh events share `renew`, which combines the requests for missing rights with
 * those for the store's status. The two store origins both change the one selected store, but
 * `other` also saves the store to which the home returns.
 */
import { whiteListedCheckListRoutesForBackgroundUpdate } from '@/core/constants/shared';
import type { Feature } from '@/core/feature';
import { getCurrentRouteName } from '@/core/navigation';
import { getStoreID } from '@/core/session';
import { getStore } from '@/core/store';
import { lazyViews } from '@/core/views';
import { outdateAnswers } from '@/state/answers';
import {
  allStoreDetailSlice,
  chooseStore,
  fetchEmployeeDetailsAction,
  homeSlice,
  setStoreSelectionRestorePoint,
  showAllStores,
  storeDetailSlice,
} from '@/state/home';
import { openTruckTracker } from './doors';
import { ACCESS_LOOK_UPS, askAgain, getLookUps } from './lookUps';
import { fetchHomeContentSaga } from './workflows';

const views = lazyViews(() => import('./views'));

/**
 * Without a current route the name becomes an empty string, so `includes` still gets a string.
 */
const isFormOpen = () =>
  whiteListedCheckListRoutesForBackgroundUpdate.includes(getCurrentRouteName() ?? '');

/**
 * Missing rights are asked for even while a listed checklist route is open. Only the status
 * requests are left out then; `whenChannelsSwitch` uses `getLookUps` directly and doesn't make
 * this exception.
 */
const renew = () => [...askAgain(), ...(isFormOpen() ? [] : getLookUps())];

export const home: Feature = {
  slices: [homeSlice, allStoreDetailSlice, storeDetailSlice],
  watchers: [fetchHomeContentSaga],
  screens: {
    Home2: { component: views.Home2 },
    Home: { component: views.Home },
    SelectAppModules: { component: views.SelectAppModuleScreen, as: 'sheet' },
    CREATEACTIONSBUTTON: { component: views.CreateActionsScreen, as: 'sheet' },
    StoreDetails: { component: views.StoreDetails, as: 'sheet' },
  },
  whenSignedIn: (employeeId) => [
    fetchEmployeeDetailsAction(employeeId),
    // In the background: rights that are known from the last answer stay after a failure.
    ...Object.values(ACCESS_LOOK_UPS).map((lookUp) => ({ ...lookUp(employeeId), isSilent: true })),
  ],
  whenOnline: renew,
  atReturn: renew,
  whileOpen: renew,
  whenTold: renew,
  whenChannelsSwitch: getLookUps,
  whenItemsSwitch: () => [outdateAnswers('allStoreDetailState')],
  storeOrigins: {
    home: { current: getStoreID, choose: ({ storeId }) => chooseStore(storeId), isForAll: true },
    other: {
      current: getStoreID,
      // Remembers the home's store before the first change by another feature.
      choose: ({ storeId }) => {
        // With the home on store A, a change to B finds no restore point and saves A. A further
        // change to C finds A and keeps it, so the home returns to A and not to B.
        const { homeStoreSelectedPrev, selectedStore } = getStore().getState().homeState;
        return [
          setStoreSelectionRestorePoint(homeStoreSelectedPrev ?? selectedStore),
          ...chooseStore(storeId),
        ];
      },
      isForAll: true,
    },
  },
  push: {
    // Dispatches by itself, unlike the event entries above, which hand their actions back.
    showAllStores: () => showAllStores().forEach(getStore().dispatch),
  },
  homeWidgets: {
    requests: views.RequestsWidget,
    channels: views.ChannelsWidget,
    deliveries: views.DeliveriesWidget,
    truckTracker: views.TruckTrackerDashboardWidget,
  },
  homeDoors: { TruckTracker: openTruckTracker },
};
