import type { Feature } from '@/core/feature';
import { navigateHome } from '@/core/navigation';
import { outdateAnswers } from '@/state/answers';
import { openTab } from './doors';
import { screens, signInScreens, views } from './screens';
import { clearOloReportFilter, reportsSlice, resumeSlice, stopOloSlice } from './state';
import { oloWorkflows } from './workflows';

export const olo: Feature = {
  slices: [stopOloSlice, reportsSlice, resumeSlice],
  watchers: [oloWorkflows],
  screens,
  signInScreens,
  homeWidgets: {
    approval: views.OLOApprovalReject,
    countdown: views.Countdown,
    channelCounts: views.ChannelCounts,
  },
  whenChannelsSwitch: () => [outdateAnswers('stopOloState')],
  whenSheetCloses: () => [clearOloReportFilter()],
  whenReportCloses: () => [clearOloReportFilter()],
  push: {
    byTitle: {
      'OLO Off request': openTab('pendingTab'),
      'OLO Off extend request': openTab('pendingTab'),
      'OLO Off request approved': openTab('approvedTab'),
      'OLO Off extend request approved': openTab('approvedTab'),
      'OLO OFF request rejected': openTab('rejectedTab'),
      'OLO Off extend request rejected': openTab('rejectedTab'),
      'OLO OFF initiated by DM': navigateHome,
    },
  },
};
