const isPlainRecord = (value: unknown): value is object => {
  if (typeof value !== 'object' || value === null) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
};

/** Nothing, "", [] and {} are empty; 0, false and a text of blanks are not. */
export const isEmpty = (value: unknown): boolean =>
  value == null ||
  value === '' ||
  (Array.isArray(value) && value.length === 0) ||
  (isPlainRecord(value) && Object.keys(value).length === 0);

/** A text of blanks is empty here. */
export const isEmptyString = (text: string | null | undefined): boolean => !text?.trim();

/** True for a record of which JSON would write no field. */
export const isEmptyObject = (value: unknown): boolean => JSON.stringify(value) === '{}';

export const isValidArray = (value: unknown): value is unknown[] => Array.isArray(value);

export const isNumber = (value: unknown): value is number => typeof value === 'number';

/** A copy of an answer without the null entries of its lists: nobody could draw them. */
export const withoutGaps = (answer: unknown): unknown => {
  if (Array.isArray(answer)) return answer.filter((entry) => entry !== null).map(withoutGaps);
  if (!isPlainRecord(answer)) return answer;
  return Object.fromEntries(
    Object.entries(answer).map(([field, value]) => [field, withoutGaps(value)]),
  );
};

/** A copy of an answer without the fields and entries that are null, however deep. */
export const withoutNulls = (answer: unknown): unknown => {
  if (Array.isArray(answer)) return answer.filter((entry) => entry !== null).map(withoutNulls);
  if (!isPlainRecord(answer)) return answer;
  const known = Object.entries(answer).filter(([, value]) => value !== null);
  return Object.fromEntries(known.map(([field, value]) => [field, withoutNulls(value)]));
};
