import type { Screens } from '@/core/feature';

export const listScreens: Screens = {};
