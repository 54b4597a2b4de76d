export * from './rainModeState';
export * from './reads';
export * from './writes';
