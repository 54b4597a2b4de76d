import { AppConstants } from '@/core/constants';
import { isEmpty } from '@/core/utils';
import type { Question } from './records';
import { getChosen, getLimits, isNumber, listOf, toNumber } from './values';

const { NUMBER_ONLY_INPUT, INCREMENTAL_TEXTBOX, MULTIPLE_CHOICE, UPLOAD_PDF } = AppConstants;

/** The default that a field shows. */
export const getDefault = (question: Question): unknown => {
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
export const withDefaults = (question: Question): Question => {
  const { inputValue, values, details, detailsYes, detailsNo } = question;
  const start = getDefault(question);
  const isOpen = (position: number) => !isEmpty(inputValue) && inputValue === values?.[position];
  const changed: Partial<Question> = {
    ...(start !== inputValue && { inputValue: start }),
    ...(details && { details: allWithDefaults(details) }),
    ...(detailsYes && isOpen(0) && { detailsYes: allWithDefaults(detailsYes) }),
    ...(detailsNo && isOpen(1) && { detailsNo: allWithDefaults(detailsNo) }),
  };
  return isEmpty(changed) ? question : { ...question, ...changed };
};

const allWithDefaults = (questions: Question[]) =>
  Array.isArray(questions) ? questions.map(withDefaults) : questions;
