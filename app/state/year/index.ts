export * from './asks';
export * from './figures';
export type * from './records';
export * from './useHomeFigures';
