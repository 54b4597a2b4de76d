export { colors } from './colors';
export { fonts } from './fonts';
export { Images } from './images';
export { type Look, looks } from './looks';
export { metrics } from './metrics';
export { getColorForValue } from './ratingColor';
export { readable } from './readable';
