import { feature, handleRecordUserInteractionForButtonClick, screens } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { setNavigationScreenOnNotification, storeDataFromPendingRequest } from '@/state/home';
import type { ReportTab } from './report';
import { clearInventoryFilter, inventoryInitialTabAction } from './state';

const type = AppConstants.INVENTORY_OFF_SERVICE;

const prepareReport = (tab: ReportTab, isOfAllStores?: boolean) => {
  const { dispatch } = getStore();
  // Whoever came from a list of stores saw that one store.
  dispatch(storeDataFromPendingRequest(null));
  dispatch(inventoryInitialTabAction(tab, isOfAllStores));
};

/** Opens the report on a tab, as it is narrowed now. */
export const openReport = (tab: ReportTab) => {
  prepareReport(tab);
  navigate(NAVIGATION.INVENTORY_VIEW_REPORT, { type });
};

/** The same for a push message, as soon as the home knows who is signed in. */
export const openReportLater = (tab: ReportTab) => () => {
  prepareReport(tab, true);
  getStore().dispatch(setNavigationScreenOnNotification(NAVIGATION.INVENTORY_VIEW_REPORT));
};

const record = (text: string) =>
  handleRecordUserInteractionForButtonClick(screens.home.identifier, text, feature.inventory);

/** Opens the report on what waits for a decision, whatever it was narrowed to. */
export const openWholeReport = () => {
  record(getText('inventoryReports'));
  getStore().dispatch(clearInventoryFilter());
  openReport('PENDING');
};

export const startRequest = () => {
  record(getText('turnOff'));
  navigate(NAVIGATION.INVENTORY_LANDING, { type });
};
