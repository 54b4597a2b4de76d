import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';

const views = lazyViews(() => import('./views'));

export const extendScreens: Screens = {
  EXTENDRAINMODEREQUEST: { component: views.ExtendRequestDetails, as: 'sheet' },
  ExtensionInfo: { component: views.ExtensionInfo, as: 'sheet' },
  REQUESTINFO: { component: views.RequestInfo, as: 'sheet' },
};
