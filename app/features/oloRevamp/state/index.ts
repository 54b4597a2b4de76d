export * from './oloRevampState';
export * from './reads';
export * from './writes';
