import { ShowToastMessage } from '@/components/messages/toast';
import type { Feature } from '@/core/feature';
import { getCurrentRouteName, isOpen, NAVIGATION, navigate } from '@/core/navigation';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { lazyViews } from '@/core/views';
import type { ServerError } from '@/network/apiClient';
import { toShow } from '@/network/refusals';
import { isBeingSent, isTyped, markSending } from '@/state/drafts';
import { openRequest } from './helpRequest';
import { clearHelpCenterSession, helpCenterSlice, helpCenterSubmitData } from './state';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    /** Why the server has refused the last request. */
    HelpCenter: { refusal?: ServerError };
  }
}

const views = lazyViews(() => import('./views'));

const screens: Feature['screens'] = {
  HelpCenter: { component: views.HelpCenter, as: 'sheet' },
  ImageGallery: { component: views.ImageGallery, as: 'sheet' },
  SelectFunctionality: { component: views.SelectFunctionality, as: 'sheet' },
};

/** False if the employee has gone to the login meanwhile. */
const isAwaited = () =>
  [NAVIGATION.OTP_VERIFICATION, NAVIGATION.HELPCENTER].some(
    (route) => route === getCurrentRouteName(),
  );

const OWN_SHEETS: (string | undefined)[] = [
  NAVIGATION.HELPCENTER,
  NAVIGATION.IMAGEGALLERY,
  NAVIGATION.SELECTFUNCTIONALITY,
  NAVIGATION.SUCCESS_SHEET,
];

/**
 * Whether people will come back to their request: it is being sent and may be refused, or they have
 * only closed a sheet that a push message has opened.
 */
const isInProgress = () => {
  const state = getStore().getState();
  const request = openRequest();
  if (isBeingSent(state, request.id)) return true;
  if (OWN_SHEETS.includes(getCurrentRouteName())) return false;
  return isOpen(NAVIGATION.HELPCENTER) || isTyped(state, request);
};

export const helpCenter: Feature = {
  slices: [helpCenterSlice],
  screens,
  signInScreens: screens,
  whenSheetCloses: () => (isInProgress() ? [] : [clearHelpCenterSession()]),
  whenHelpRequestVerified: (form) => {
    const action = helpCenterSubmitData(form);
    const mark = (isSending: boolean) => markSending(action.form, isSending);
    return [
      mark(true),
      {
        ...action,
        onEnd: () => getStore().dispatch(mark(false)),
        // The form has the choices.
        onDoubt: () => {
          if (isAwaited()) navigate(NAVIGATION.HELPCENTER, {});
          else ShowToastMessage(getText('notKnownIfArrived'));
        },
        onDone: () => {
          if (isAwaited()) navigate(NAVIGATION.SUCCESS_SHEET);
          else ShowToastMessage(getText('helpBtnTitle'));
        },
        onRefused: (refusal: ServerError) => {
          if (isAwaited()) navigate(NAVIGATION.HELPCENTER, { refusal });
          else ShowToastMessage(toShow(refusal).error_description);
        },
      },
    ];
  },
};
