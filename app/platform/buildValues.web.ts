import type { BuildValues } from './buildValues';

/** The server adds them to the page, so that one build works for every brand. */
const ofPage = (globalThis as unknown as { tavirBuild?: BuildValues }).tavirBuild;

// The page of `expo start` has none. Other builds leave the package out.
export const buildValues: BuildValues =
  ofPage ?? (__DEV__ && require('expo-constants').default.expoConfig.extra.buildValues);
