import type { BuildValues } from './buildValues';

/** The server adds them to the page, so that one build works for every brand. */
export const buildValues = (globalThis as unknown as { tavirBuild: BuildValues }).tavirBuild;
