export * from './actions';
export * from './allStoreDetailState';
export * from './homeState';
export * from './records';
export * from './rights';
export * from './storeDetailState';
export * from './useAccess';
export * from './visitedStore';
