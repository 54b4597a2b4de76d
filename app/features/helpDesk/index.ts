import type { StoreOrigin } from '@/components/stores/storeOrigins';
import { AppConstants } from '@/core/constants';
import { helpDesk as names } from '@/core/constants/shared';
import type { Feature } from '@/core/feature';
import { NAVIGATION, navigate, navigateBack } from '@/core/navigation';
import { displaySingleStore, getStoreID } from '@/core/session';
import { getStore } from '@/core/store';
import { lazyViews } from '@/core/views';
import { newTicketScreens } from './create/screens';
import { removeVideos } from './details/docSource';
import { detailScreens } from './details/screens';
import { chooseHelpDeskStore, helpDeskSlice, setStoreForHelpDesk } from './state';

const views = lazyViews(() => import('./views'));

const getHelpDeskStore = () => getStore().getState().helpDeskState.selectedHelpDeskStore;

const openTickets = () => {
  navigateBack();
  navigate(NAVIGATION.HELP_DESK_LIST);
};

const step: StoreOrigin = {
  current: ({ helpDeskState }) => helpDeskState.selectedHelpDeskStore?.storeId,
  choose: ({ storeId }) => [chooseHelpDeskStore(storeId)],
  isStep: true,
  leave: openTickets,
};

/**
 * Opens the help desk for the home's store. If that is all stores, one has to be selected first.
 */
const openHelpDesk = () => {
  if (!displaySingleStore()) {
    return navigate(NAVIGATION.STORE_SELECTION, { from: names.navName });
  }
  getStore().dispatch(chooseHelpDeskStore(getStoreID() ?? ''));
  navigate(NAVIGATION.HELP_DESK_LIST);
};

export const helpDesk: Feature = {
  slices: [helpDeskSlice],
  screens: {
    HELP_DESK_LIST: { component: views.HelpDeskList },
    ...newTicketScreens,
    ...detailScreens,
  },
  tidyFiles: removeVideos,
  homeDoors: { Helpdesk: openHelpDesk, NewTicket: openHelpDesk },
  storeOrigins: {
    [names.navName]: {
      ...step,
      // Without a store there is nothing to show.
      cancel: () => (getHelpDeskStore() ? openTickets() : navigateBack()),
      leavesForHome: true,
    },
    [names.selectModuleNavName]: step,
  },
  whenStoreIsChosen: ({ storeId }) => [
    storeId === AppConstants.ALLSTORES ? setStoreForHelpDesk(null) : chooseHelpDeskStore(storeId),
  ],
};
