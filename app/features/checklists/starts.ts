import { AppConstants } from '@/core/constants';
import { isEmpty } from '@/core/utils';
import type { Question } from './records';

const { NUMBER_ONLY_INPUT, INCREMENTAL_TEXTBOX, MULTIPLE_CHOICE, UPLOAD_PDF } = AppConstants;

const LOWEST = 0;
const HIGHEST = 5;

const isNumber = (value: unknown) => !isEmpty(value) && Number.isFinite(Number(value));
const toNumber = (value: unknown, otherwise: number) =>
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
const listOf = (answer: unknown, otherwise: unknown): string[] =>
  toText(answer) ? [toText(answer)] : textsIn(Array.isArray(answer) ? answer : otherwise);

/** The selected values of a multiple choice. All of them, until people change it. */
export const getChosen = ({ inputValue, values }: Question): string[] => listOf(inputValue, values);

/** The default that a field shows. */
export const getStart = (question: Question): unknown => {
  const { identifier, inputValue, defaultValue, sampleFile } = question;
  switch (identifier) {
    case NUMBER_ONLY_INPUT:
      return isNumber(inputValue) ? inputValue : toNumber(defaultValue, 0);
    case INCREMENTAL_TEXTBOX:
      return isNumber(inputValue) ? inputValue : toNumber(defaultValue, getLimits(question).min);
    case MULTIPLE_CHOICE:
      return Array.isArray(inputValue) ? inputValue : getChosen(question);
    case UPLOAD_PDF:
      return Array.isArray(inputValue) ? inputValue : listOf(inputValue, sampleFile);
    default:
      return inputValue;
  }
};

/**
 * Adds the default value to a question. It becomes the answer when people have seen it and go on,
 * see `acceptShown`.
 */
export const withStart = (question: Question): Question => {
  const { inputValue, values, details, detailsYes, detailsNo } = question;
  const start = getStart(question);
  const isOpen = (position: number) => !isEmpty(inputValue) && inputValue === values?.[position];
  const changed: Partial<Question> = {
    ...(start !== inputValue && { inputValue: start }),
    ...(details && { details: allWithStart(details) }),
    ...(detailsYes && isOpen(0) && { detailsYes: allWithStart(detailsYes) }),
    ...(detailsNo && isOpen(1) && { detailsNo: allWithStart(detailsNo) }),
  };
  return isEmpty(changed) ? question : { ...question, ...changed };
};

const allWithStart = (questions: Question[]) =>
  Array.isArray(questions) ? questions.map(withStart) : questions;
