import { tidyAttachments } from '@/components/files/addedFiles';
import { uploads } from '@/components/files/uploads';
import { tidyDownloads } from '@/components/files/useFileDownload';
import { ShowToastMessage } from '@/components/messages/toast';
import { recipients } from '@/components/recipients/state';
import { sharedScreens, sharedSignInScreens } from '@/components/screens';
import type { Feature } from '@/core/feature';
import { getText } from '@/core/texts';
import { aggregated } from '@/features/aggregated';
import { announcements } from '@/features/announcements';
import { checklists } from '@/features/checklists';
import { csat } from '@/features/csat';
import { helpCenter } from '@/features/helpCenter';
import { helpDesk } from '@/features/helpDesk';
import { home } from '@/features/home';
import { incentives } from '@/features/incentives';
import { inventory } from '@/features/inventory';
import { mysteryAudit } from '@/features/mysteryAudit';
import { notifications } from '@/features/notifications';
import { olo } from '@/features/olo';
import { oloRevamp } from '@/features/oloRevamp';
import { performance } from '@/features/performance';
import { rainMode } from '@/features/rainMode';
import { rating } from '@/features/rating';
import { realTimeOrders } from '@/features/realTimeOrders';
import { sales } from '@/features/sales';
import { settings } from '@/features/settings';
import { signIn } from '@/features/signIn';
import { splash } from '@/features/splash';
import { storeVisits } from '@/features/storeVisits';
import { tasks } from '@/features/tasks';
import { upgrade } from '@/features/upgrade';
import { forgetDistrusted } from '@/state/answers';

/** Everything the app can do. Hooks are called, and tables searched, in this order. */
export const features: readonly Feature[] = [
  {
    slices: [recipients],
    screens: sharedScreens,
    signInScreens: sharedSignInScreens,
    atRestore: forgetDistrusted,
    whenUnsaved: () => {
      ShowToastMessage(getText('notSaved'));
      return [];
    },
  },
  { slices: [uploads], tidyFiles: tidyAttachments },
  { tidyFiles: tidyDownloads },
  signIn,
  splash,
  home,
  olo,
  oloRevamp,
  inventory,
  rainMode,
  checklists,
  tasks,
  storeVisits,
  announcements,
  notifications,
  helpDesk,
  mysteryAudit,
  helpCenter,
  sales,
  aggregated,
  csat,
  realTimeOrders,
  performance,
  incentives,
  settings,
  upgrade,
  rating,
];
