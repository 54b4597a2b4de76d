export * from './reportsState';
export * from './resumeState';
export * from './stopOloState';
export * from './writes';
