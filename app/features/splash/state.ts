import { defineSlice } from '@/state/slice';

interface OnBoardState {
  /** False once the introduction has been seen on this phone. */
  isDisplayOnBoarding: boolean;
}

declare module '@/core/store' {
  interface AppState {
    OnBoardState: OnBoardState;
  }
}

export const SET_IS_DISPLAY_INTRO = 'SET_IS_DISPLAY_INTRO';
export const SET_IS_DISPLAY_INTRO_SUCCESS = 'SET_IS_DISPLAY_INTRO_SUCCESS';

export const onBoard = defineSlice<OnBoardState>({
  name: 'OnBoardState',
  initial: { isDisplayOnBoarding: true },
  on: {
    [SET_IS_DISPLAY_INTRO_SUCCESS]: (_, { payload }) => ({ isDisplayOnBoarding: payload }),
  },
  forNextEmployee: (state) => state,
});

export const fetchOLOReportAction = (data: boolean) => ({ type: SET_IS_DISPLAY_INTRO, data });
