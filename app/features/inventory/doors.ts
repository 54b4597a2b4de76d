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
  // Resets the filter for a single store.
  dispatch(storeDataFromPendingRequest(null));
  dispatch(inventoryInitialTabAction(tab, isOfAllStores));
};

/** Opens a tab of the report with the current filters. */
export const openReport = (tab: ReportTab) => {
  prepareReport(tab);
  navigate(NAVIGATION.INVENTORY_VIEW_REPORT, { type });
};

/** For push messages: opens a tab once the employee is known. */
export const openReportLater = (tab: ReportTab) => () => {
  prepareReport(tab, true);
  getStore().dispatch(setNavigationScreenOnNotification(NAVIGATION.INVENTORY_VIEW_REPORT));
};

const record = (text: string) =>
  handleRecordUserInteractionForButtonClick(screens.home.identifier, text, feature.inventory);

/** Opens the pending requests without any filters. */
export const openWholeReport = () => {
  record(getText('inventoryReports'));
  getStore().dispatch(clearInventoryFilter());
  openReport('PENDING');
};

export const startRequest = () => {
  record(getText('turnOff'));
  navigate(NAVIGATION.INVENTORY_LANDING, { type });
};
