import type { StoreOrigin } from '@/components/stores/storeOrigins';
import { AppConstants } from '@/core/constants';
import { oloRevamp as names } from '@/core/constants/shared';
import type { Feature } from '@/core/feature';
import { NAVIGATION, navigate, navigateBack } from '@/core/navigation';
import { getStoreID } from '@/core/session';
import { getStore } from '@/core/store';
import { outdateAnswers } from '@/state/answers';
import { showAllStores } from '@/state/home';
import { refreshScreen } from '@/state/refreshes';
import { openTab, startRequest } from './doors';
import { screens, views } from './screens';
import { setConsolidatedScreenTab, setStoreForOLO, oloRevamp as slice } from './state';

const storeOrigin: StoreOrigin = {
  current: getStoreID,
  choose: ({ storeId }) => [setStoreForOLO(storeId)],
  isStep: true,
  leave: () => {
    navigateBack();
    navigate(NAVIGATION.OLO_STATUS_REFRESH);
  },
  isFixedInHeader: true,
};

export const oloRevamp: Feature = {
  slices: [slice],
  screens,
  homeRequests: { olo: views.OloHomeWidget },
  homeDoors: {
    OLO: () => openTab('oloSummary'),
    TurnOffOLO: () => startRequest(NAVIGATION.HOME2),
  },
  storeOrigins: { [names.navName]: storeOrigin, [names.pushNotifNavName]: storeOrigin },
  // The last tab may not exist for the new store.
  whenStoreIsChosen: ({ storeId }) => [setStoreForOLO(storeId), setConsolidatedScreenTab(null)],
  whenChannelsSwitch: () => [outdateAnswers('oloRevampState')],
  push: {
    byType: {
      OLO: () => {
        const { dispatch, getState } = getStore();
        // The message may be about any of the manager's stores.
        if (getState().homeState.userType === AppConstants.DM) {
          showAllStores().forEach(dispatch);
        }
        openTab('oloRequests', { from: names.pushNotifNavName });
        // An open tab doesn't show the new request yet.
        dispatch(refreshScreen());
      },
    },
    byTarget: {
      olo: ({ requestId }) =>
        navigate(NAVIGATION.OLO_NEW_VIEW_REQUEST_DETAILS, {
          viewRequestId: String(requestId ?? ''),
        }),
    },
  },
};
