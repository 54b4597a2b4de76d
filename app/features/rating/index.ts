/*
 * Bundles the rating slice, its lazily loaded sheet and the prompt that opens it into one feature.
 */
import type { Feature } from '@/core/feature';
import { lazyViews } from '@/core/views';
import { RatingPrompt } from './RatingPrompt';
import { appRating } from './state';

const views = lazyViews(() => import('./AppRating'));

export const rating: Feature = {
  slices: [appRating],
  screens: { AppRating: { component: views.AppRating, as: 'sheet' } },
  homeWork: RatingPrompt,
};
