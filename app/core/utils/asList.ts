/**
 * A list in an answer, without the gaps that a careless server leaves in it; an empty one where
 * something else was sent.
 */
export const asList = <T>(value: T[] | null | undefined): T[] => {
  if (!Array.isArray(value)) return [];
  // Whole lists stay the same object: rows needn't be drawn anew.
  return value.includes(null as T) ? value.filter((entry) => entry !== null) : value;
};
