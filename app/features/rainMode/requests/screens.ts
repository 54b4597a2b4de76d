import type { Screens } from '@/core/feature';

export const requestScreens: Screens = {};
