export * from './allStoreDetailState';
export * from './homeState';
export * from './rights';
export * from './storeDetailState';
export * from './useAccess';
export * from './visitedStore';
