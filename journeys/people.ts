export const STORE = 'KRV66120';
/** All requests of this one need approval. */
export const STORE_MANAGER = '10015';
export const LINE_MANAGER = '10020';
