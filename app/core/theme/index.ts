export { colors } from './colors';
export { fonts } from './fonts';
export { Images } from './images';
export { metrics } from './metrics';
