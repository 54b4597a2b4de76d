import { ACCESS_LEVELS } from '@/core/constants/shared';
import { useAppState } from '@/state/hooks';

/** Whether the viewer has a right; one that the server doesn't name is no bar. */
export const useMay = (right: `${'stop' | 'extend' | 'resume'}_inventory`) =>
  useAppState(({ homeState }) => homeState.inventoryAccessLevel.inventoryAccess?.[right]) !==
  ACCESS_LEVELS.ACCESS_NONE;
