import { provideFeatures } from '@/core/feature';
import { getStore, provideStore } from '@/core/store';
import { configureStore } from '@/state/store';
import { features } from './features';

let restoring: Promise<void> = Promise.resolve();

provideFeatures(features);
provideStore(() => {
  const { store, restored } = configureStore(features);
  restoring = restored;
  return store;
});

/** Resolves once the saved state is back. */
export const whenRestored = () => {
  getStore();
  return restoring;
};
