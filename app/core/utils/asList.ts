/** A list from an answer without its null entries; an empty list for anything else. */
export const asList = <T>(value: T[] | null | undefined): T[] => {
  if (!Array.isArray(value)) return [];
  // Returns the same array when there is nothing to drop, so that rows aren't redrawn.
  return value.includes(null as T) ? value.filter((entry) => entry !== null) : value;
};
