import { PixelRatio } from 'react-native';
import { isAndroid } from '@/core/constants/shared';
import { metrics } from '@/core/theme/metrics';
import { getWindow } from '@/platform/window';

/** The window width the screens were designed for. */
const DESIGN_WIDTH = 400;

const share = (length: number, percentage: string | number) => {
  const percent = Number.parseFloat(String(percentage));
  return PixelRatio.roundToNearestPixel((length * (Number.isNaN(percent) ? 50 : percent)) / 100);
};

/** A percentage ("5%" or 5) of the window's present height. */
export const hp = (percentage: string | number = 50) => share(getWindow().height, percentage);

/** A percentage ("5%" or 5) of the window's present width. */
export const wp = (percentage: string | number = 50) => share(getWindow().width, percentage);

/** A design size, scaled to the window width at start. */
export const fontScaling = (size: number) => {
  const scaled = PixelRatio.roundToNearestPixel((size * metrics.window.width) / DESIGN_WIDTH);
  // The same size looks larger on Android.
  return Math.round(scaled) - (isAndroid ? 2 : 0);
};
