import type { Screens } from '@/core/feature';

export const extendScreens: Screens = {};
