import type { Feature } from '@/core/feature';
import { appRating } from './state';
import { appRatingSaga } from './workflows';

export const rating: Feature = {
  slices: [appRating],
  watchers: [appRatingSaga],
  screens: { AppRating: { load: () => require('./AppRating').AppRating, as: 'sheet' } },
};
