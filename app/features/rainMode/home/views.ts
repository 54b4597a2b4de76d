export { RainModeSection } from './RainModeSection';
