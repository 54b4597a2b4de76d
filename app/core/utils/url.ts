/** Encodes a value for a path or a query. */
const encodeUrlValue = (value: unknown) =>
  encodeURIComponent(String(value ?? null)).replace(
    /[!'()*]/g,
    (char) => `%${char.charCodeAt(0).toString(16).toUpperCase()}`,
  );

/**
 * Fills every `{name}` of a path from `variables`. Values are percent-encoded here and only here:
 * callers pass them as they are.
 */
export const createUrl = (path: string, variables?: Record<string, unknown>) =>
  variables
    ? path.replace(/\{(\w+)\}/g, (_, name: string) => encodeUrlValue(variables[name]))
    : path;
