/** The phone app is built with its fonts inside: see app.config.ts. */
export const declareFonts = () => {};
