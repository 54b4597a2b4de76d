/** Browsers have no crash service, so errors go to the console. */
export const recordError = (error: Error, name: string): void => console.error(name, error);

export const logLine = (text: string): void => console.info(text);

export const setAttributes = async (attributes: Record<string, string>): Promise<void> =>
  console.info(attributes);
