/** Not needed: the fonts are part of the build, see app.config.ts. */
export const declareFonts = () => {};
