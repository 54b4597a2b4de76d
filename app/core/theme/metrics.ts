import { getWindow } from '@/platform/window';

const { width, height, fontScale } = getWindow();

/** The window as it was at start: turning the phone later changes no size. */
export const metrics = {
  window: { width, height },
  fonts: { fontScale },
  padding: { small: 8, large: 16 },
  margin: { small: 8, large: 16 },
};
