import { feature, handleRecordUserInteractionForButtonClick, screens } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getStore } from '@/core/store';
import { getText, type TextKey } from '@/core/texts';
import { setNavigationScreenOnNotification, storeDataFromPendingRequest } from '@/state/employee';
import type { ReportTab } from './rules';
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

/** Records a click on a button of the home's inventory section. */
export const recordHomeClick = (button: TextKey) =>
  handleRecordUserInteractionForButtonClick(
    screens.home.identifier,
    getText(button),
    feature.inventory,
  );

/** Opens the pending requests without any filters. */
export const openWholeReport = () => {
  recordHomeClick('inventoryReports');
  getStore().dispatch(clearInventoryFilter());
  openReport('PENDING');
};

export const startRequest = () => {
  recordHomeClick('turnOff');
  navigate(NAVIGATION.INVENTORY_LANDING, { type });
};
