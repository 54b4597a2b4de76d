export * from './allStoreDetailState';
export * from './homeState';
export * from './storeDetailState';
export * from './useAccess';
