/** True if the storage is certainly empty and needn't be read. */
export const isFirstStart = () => false;
