export { StoreBeatHomeQuickView } from './StoreBeatHomeQuickView';
