import { getStore } from '@/core/store';
import { asList } from '@/core/utils/asList';
import { requestAction, type Sent } from '@/network/request';
import { callServer, duringSession } from '@/network/restService';
import { discardDraft } from '@/state/drafts';
import { defineSlice } from '@/state/slice';
import { type HelpRequest, openRequest, openSession, withPhotos } from './helpRequest';

/** A subject of help requests. */
export type Functionality = Sent<{ id: number; functionality: string }>;

interface HelpCenterState {
  allModules: Functionality[];
  isFetchModulesLoading: boolean;
  selectModuleErrorData: object;
  /** Whether the server has accepted the last request. */
  submittedStatus: boolean;
  isSubmitFormLoading: boolean;
  submitErrorData: object;
}

declare module '@/core/store' {
  interface AppState {
    helpCenterState: HelpCenterState;
  }
}

export const helpCenterSlice = defineSlice<HelpCenterState>({
  name: 'helpCenterState',
  initial: {
    allModules: [],
    isFetchModulesLoading: false,
    selectModuleErrorData: {},
    submittedStatus: false,
    isSubmitFormLoading: false,
    submitErrorData: {},
  },
  requests: [
    {
      type: 'FETCH_HELP_CENTER_MODULES',
      failure: 'FAIL',
      data: 'allModules',
      loader: 'isFetchModulesLoading',
      error: 'selectModuleErrorData',
      empty: [],
      pick: asList,
    },
    {
      type: 'HELP_CENTER_SUBMIT_DATA',
      failure: 'FAIL',
      data: 'submittedStatus',
      loader: 'isSubmitFormLoading',
      error: 'submitErrorData',
      fresh: true,
      called: 'feedback',
      ask: async ({ requestParams, ...action }) => {
        const data = await duringSession(withPhotos(requestParams.data));
        return callServer({ ...action, requestParams: { ...requestParams, data } });
      },
      isTaken: (answer) => (answer as { status?: unknown } | null)?.status === true,
      pick: ({ status }) => {
        getStore().dispatch(clearHelpCenterSession());
        return status;
      },
    },
  ],
});

export const fetchHelpCenterModule = (isLoggedIn: boolean) =>
  requestAction('FETCH_HELP_CENTER_MODULES', { variables: { isLoggedIn } });
export const helpCenterSubmitData = (data: Partial<HelpRequest>) =>
  requestAction('HELP_CENTER_SUBMIT_DATA', { data, form: openRequest().id });

/** Clears the photos and the subject for the next request. */
export const clearHelpCenterSession = () => discardDraft(openSession().id);
