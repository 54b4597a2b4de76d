import type { BuildValues } from './buildValues';

/** The serving side puts them into the page, so one web bundle serves every brand. */
export const buildValues = (globalThis as unknown as { tavirBuild: BuildValues }).tavirBuild;
