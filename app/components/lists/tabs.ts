import { displaySingleStore, isUserCbhPlusUser, isUserCM } from '@/core/session';
import { getText } from '@/core/texts';
import { fontScaling } from '@/core/utils';

/** The titles of the store status tabs for the employee's role. */
export const getTabList = (): string[] => {
  const status = getText('oloLiveStatus');
  const overview = [getText('oloSummary'), getText('oloYourStores')];
  const requests = getText('oloRequests');
  if (displaySingleStore()) return [status, requests];
  if (isUserCM()) return [status, ...overview, requests];
  return isUserCbhPlusUser() ? [...overview, requests] : [requests];
};

/** Up to three tabs share the width. More of them scroll. */
export const getTabWidth = (width: number, count: number) => {
  if (count > 3) return 150;
  return (width - 2 * fontScaling(20) - (count - 1) * fontScaling(10)) / count;
};
