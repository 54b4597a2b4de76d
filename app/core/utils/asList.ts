/** A list in an answer; an empty one where a careless server has sent something else. */
export const asList = <T>(value: T[] | null | undefined): T[] =>
  Array.isArray(value) ? value : [];
