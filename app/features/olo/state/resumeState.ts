import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import type { ServerError } from '@/network/apiClient';
import { requestAction } from '@/network/request';
import { defineSlice } from '@/state/slice';
import type { OloRequest } from '../records';

interface ResumeState {
  resumeDetails: OloRequest | null;
  resumeLoader: boolean;
  resumeError: ServerError;
}

declare module '@/core/store' {
  interface AppState {
    resumeState: ResumeState;
  }
}

const initial: ResumeState = {
  resumeDetails: null,
  resumeLoader: false,
  resumeError: {},
};

export const resumeSlice = defineSlice<ResumeState>({
  name: 'resumeState',
  initial,
  omitsNulls: true,
  requests: [
    {
      type: 'FETCH_RESUME_REQUEST',
      results: { loader: 'RESUME_LOADER' },
      data: 'resumeDetails',
      stem: 'resume',
      fresh: true,
    },
  ],
  on: { [LOGOUT_ACTION_SUCCESS]: () => initial },
});

export const fetchResumeRequestAction = (requestId: string) =>
  requestAction('FETCH_RESUME_REQUEST', {
    route: 'FETCH_REQUEST_DETAILS',
    variables: { requestId },
  });
