export * from './oloRevampState';
