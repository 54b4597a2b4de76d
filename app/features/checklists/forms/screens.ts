import type { Screens } from '@/core/feature';

export const formScreens: Screens = {};
