import { Asset } from 'expo-asset';

// Made by tools/assets/fonts.mjs.
const FACES: Record<string, number> = {
  'Montserrat-Regular': require('../assets/fonts/Montserrat-Regular.woff2'),
  'Montserrat-Medium': require('../assets/fonts/Montserrat-Medium.woff2'),
  'Montserrat-SemiBold': require('../assets/fonts/Montserrat-SemiBold.woff2'),
  'Montserrat-Bold': require('../assets/fonts/Montserrat-Bold.woff2'),
  'Inter-Regular': require('../assets/fonts/Inter-Regular.woff2'),
  'Inter-Medium': require('../assets/fonts/Inter-Medium.woff2'),
  'Inter-SemiBold': require('../assets/fonts/Inter-SemiBold.woff2'),
  'Inter-Bold': require('../assets/fonts/Inter-Bold.woff2'),
};

/**
 * Registers the fonts, which load when a text first needs them. Each is declared for all weights,
 * so that browsers don't thicken bold text again.
 */
export const declareFonts = () => {
  const style = document.createElement('style');
  style.textContent = Object.entries(FACES)
    .map(
      ([name, file]) =>
        `@font-face{font-family:"${name}";src:url("${Asset.fromModule(file).uri}");font-weight:100 900;font-display:swap}`,
    )
    .join('');
  document.head.append(style);
};
