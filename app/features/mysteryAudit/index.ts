import { ShowToastMessage } from '@/components/messages/toast';
import type { Feature } from '@/core/feature';
import { NAVIGATION, navigate, navigateBack } from '@/core/navigation';
import { displaySingleStore, getStoreID } from '@/core/session';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { lazyViews } from '@/core/views';
import { mysteryAuditSlice, setSelectedStoreForMysteryAudit } from './state';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    AUDITREPORT: {
      /** The path of the report's PDF. */
      uriPath: string;
      fileName?: string | null;
    };
  }
}

const views = lazyViews(() => import('./views'));

const openAudits = () => navigate(NAVIGATION.MYSTERYAUDIT);

/** Opens the home's store. If that is all stores, one has to be selected first. */
const openForStore = () => {
  const store = displaySingleStore() ? getStoreID() : null;
  getStore().dispatch(setSelectedStoreForMysteryAudit(store));
  if (store) return openAudits();
  navigate(NAVIGATION.STORE_SELECTION, { from: 'MysteryAudit' });
};

export const mysteryAudit: Feature = {
  slices: [mysteryAuditSlice],
  screens: {
    MYSTERYAUDIT: {
      component: views.MysteryAuditScreen,
      as: 'sheet',
      initialParams: { screenName: getText('mysteryAudit') },
    },
    AUDITREPORT: { component: views.ReportViewer, as: 'sheet' },
  },
  homeDoors: { MysteryAudit: openForStore },
  storeOrigins: {
    MysteryAudit: {
      current: ({ mysteryAuditState }) => mysteryAuditState.selectedStoreForMysteryAudit,
      choose: ({ storeId }) => [setSelectedStoreForMysteryAudit(storeId)],
      isStep: true,
      // Goes back if the audits are open, so that their selected tab stays.
      leave: () => {
        navigateBack();
        openAudits();
      },
    },
  },
  push: {
    byTarget: {
      audit_mystery: ({ s3KeyPath, fileName }) => {
        if (s3KeyPath) navigate(NAVIGATION.AUDITREPORT, { uriPath: s3KeyPath, fileName });
        else ShowToastMessage(getText('weAreFacingIssueToLoadAuditReport'));
      },
    },
  },
};
