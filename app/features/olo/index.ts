import type { Feature } from '@/core/feature';
import { screens, views } from './screens';
import { reportsSlice, resumeSlice, stopOloSlice } from './state';
import { oloWorkflows } from './workflows';

export const olo: Feature = {
  slices: [stopOloSlice, reportsSlice, resumeSlice],
  watchers: [oloWorkflows],
  screens,
  homeWidgets: { approval: views.OLOApprovalReject, countdown: views.Countdown },
};
