import { feature, handleRecordUserInteractionForButtonClick, screens } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { storeDataFromPendingRequest } from '@/features/home/state';
import type { ReportTab } from './report';
import { clearInventoryFilter, inventoryInitialTabAction } from './state';

const type = AppConstants.INVENTORY_OFF_SERVICE;

/** Opens the report on a tab, as it is narrowed now. */
export const openReport = (tab: ReportTab) => {
  getStore().dispatch(inventoryInitialTabAction(tab));
  navigate(NAVIGATION.INVENTORY_VIEW_REPORT, { type });
};

const record = (text: string) =>
  handleRecordUserInteractionForButtonClick(screens.home.identifier, text, feature.inventory);

/** Opens the report on what waits for a decision, whatever it was narrowed to. */
export const openWholeReport = () => {
  record(getText('inventoryReports'));
  const { dispatch } = getStore();
  dispatch(clearInventoryFilter());
  dispatch(storeDataFromPendingRequest(null));
  openReport('PENDING');
};

export const startRequest = () => {
  record(getText('turnOff'));
  navigate(NAVIGATION.INVENTORY_LANDING, { type });
};
