export * from './storeBeatState';
