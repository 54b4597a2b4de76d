/** The browser has no crash service: reports go to its console. */
export const recordError = (error: Error, name: string): void => console.error(name, error);

export const logLine = (text: string): void => console.info(text);

export const setAttributes = async (attributes: Record<string, string>): Promise<void> =>
  console.info(attributes);
