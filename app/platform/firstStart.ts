/** True where it is sure, without a look, that nothing can be stored yet. */
export const isFirstStart = () => false;
