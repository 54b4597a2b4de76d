/** The given fields of a slice as they were at first. */
export const initially = <S, K extends keyof S>(initial: S, ...fields: K[]): Pick<S, K> =>
  Object.fromEntries(fields.map((field) => [field, initial[field]])) as Pick<S, K>;
