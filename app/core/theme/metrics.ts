import { getWindow } from '@/platform/window';

const { width, height, fontScale } = getWindow();

/** The window size at start. Rotating the phone doesn't change font sizes. */
export const metrics = {
  window: { width, height },
  fonts: { fontScale },
  padding: { small: 8, large: 16 },
  margin: { small: 8, large: 16 },
};
