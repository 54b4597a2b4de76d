export const getCrashlytics = () => ({});
export const log = () => {};
export const recordError = (_: object, error: Error) => console.error(error);
export const setAttributes = async () => {};
