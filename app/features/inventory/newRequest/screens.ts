import type { Screens } from '@/core/feature';

export const newRequestScreens: Screens = {};
