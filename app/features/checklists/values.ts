import { isEmpty } from '@/core/utils';
import type { Question } from './records';

const LOWEST = 0;
const HIGHEST = 5;

export const isNumber = (value: unknown) => !isEmpty(value) && Number.isFinite(Number(value));
export const toNumber = (value: unknown, otherwise: number) =>
  isNumber(value) ? Number(value) : otherwise;

/** The limits of a number. "NA" means no upper limit. */
export const getLimits = ({ minValue, maxValue }: Question) => ({
  min: toNumber(minValue, LOWEST),
  max: maxValue === 'NA' ? Number.POSITIVE_INFINITY : toNumber(maxValue, HIGHEST),
});

/** The maximum number of photos, files or values. */
export const getMost = ({ maxValue }: Question) => toNumber(maxValue, Number.POSITIVE_INFINITY);

/** Some servers send a record instead of a text. */
export const toText = (value: unknown): string =>
  typeof value === 'object' ? '' : String(value ?? '');

export const textsIn = (list: unknown): string[] =>
  Array.isArray(list) ? list.map(toText).filter(Boolean) : [];

/** An answer with several texts. Some servers return a single one without a list. */
export const listOf = (answer: unknown, otherwise: unknown): string[] =>
  toText(answer) ? [toText(answer)] : textsIn(Array.isArray(answer) ? answer : otherwise);

/** The selected values of a multiple choice. All of them, until people change it. */
export const getChosen = ({ inputValue, values }: Question): string[] => listOf(inputValue, values);

/** Adds or removes a value. Adds nothing if the maximum is reached. */
export const toggleChoice =
  (value: string, most = Number.POSITIVE_INFINITY) =>
  (question: Question): Partial<Question> => {
    const chosen = getChosen(question);
    if (chosen.includes(value)) return { inputValue: chosen.filter((one) => one !== value) };
    return { inputValue: chosen.length < most ? [...chosen, value] : chosen };
  };
