export * from './openVisit';
export * from './storeBeatState';
export * from './writes';
