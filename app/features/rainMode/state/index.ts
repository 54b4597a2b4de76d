export * from './rainModeState';
