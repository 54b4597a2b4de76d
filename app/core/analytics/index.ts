export * from './AnalyticsManager';
export * from './outcomes';
export * from './recorders';
export * from './vocabulary';
