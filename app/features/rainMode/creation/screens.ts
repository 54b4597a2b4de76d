import type { Screens } from '@/core/feature';

export const creationScreens: Screens = {};
