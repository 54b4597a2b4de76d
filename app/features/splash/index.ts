import type { Feature } from '@/core/feature';
import { onBoard } from './state';
import { fetchOnBoardingUIStatusSaga, readMarker } from './workflows';

export const splash: Feature = {
  slices: [onBoard],
  watchers: [fetchOnBoardingUIStatusSaga],
  atStart: readMarker,
};
