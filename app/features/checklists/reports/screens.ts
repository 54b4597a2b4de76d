import type { Screens } from '@/core/feature';

export const reportScreens: Screens = {};
