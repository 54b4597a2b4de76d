import { AppConstants } from '@/core/constants';
import { isEmpty } from '@/core/utils';
import { questionsOf } from './document';
import type { ChecklistDocument, Question, Section } from './records';
import { getChosen, getStart } from './starts';

const {
  TEXT_BOX,
  TEXT_BOX_WITHOUT_LABEL,
  IMAGE_UPLOAD_COMMENT,
  IMAGE_CAPTURE,
  SINGLE_VALUE_SELECTION,
  SINGLE_VALUE_SELECTION_WITH_DETAILS,
  DATE_SELECTION_WITHOUT_LABEL,
  INCREMENTAL_TEXTBOX,
  LABEL_WITH_DETAILS,
  MULTIPLE_SELECTION_TAGS,
  SECTION_HEADER,
} = AppConstants;

export const isMandatory = ({ isMandatory }: Question) => isMandatory === 'Y';

/** In the checks before a submission 0 answers nothing, either. */
const isUnanswered = (answer: unknown) => isEmpty(answer) || answer === 0;

const isBlank = (answer: unknown) =>
  isUnanswered(typeof answer === 'string' ? answer.trim() : answer);

/** It shows a value to start from, such as a number, and nobody has seen that yet. */
const isUnseen = (question: Question) =>
  isMandatory(question) && getStart(question) !== question.inputValue;

const includes = (choices: unknown, choice: unknown) =>
  Array.isArray(choices) && choices.includes(choice);

const photosOf = (question: Question | undefined) =>
  (question?.imagesUploaded ?? []).filter(Boolean);

/** The choice needs a photo and has none. */
const validateImageUploadField = (question: Question): boolean =>
  question.identifier === IMAGE_UPLOAD_COMMENT &&
  Boolean(question.allowImageUpload) &&
  includes(question.imageUploadMandatory, question.inputValue) &&
  question.imageUpload !== undefined &&
  photosOf(question.imageUpload).length === 0;

/** The choice needs a comment, whether it has one or not. */
const validateCommentField = (question: Question): boolean =>
  question.identifier === IMAGE_UPLOAD_COMMENT &&
  Boolean(question.allowComments) &&
  includes(question.commentsMandatory, question.inputValue);

/** The questions that an answer has opened beneath it. */
const openDetails = ({ identifier, inputValue, values, ...lists }: Question): Question[] => {
  if (identifier === LABEL_WITH_DETAILS) return isEmpty(inputValue) ? (lists.details ?? []) : [];
  if (identifier !== SINGLE_VALUE_SELECTION_WITH_DETAILS || isUnanswered(inputValue)) return [];
  if (inputValue === values?.[0]) return lists.detailsYes ?? [];
  return inputValue === values?.[1] ? (lists.detailsNo ?? []) : [];
};

// Before a submission

const MUST_BE_ANSWERED: readonly string[] = [
  TEXT_BOX,
  TEXT_BOX_WITHOUT_LABEL,
  IMAGE_UPLOAD_COMMENT,
  SINGLE_VALUE_SELECTION,
  DATE_SELECTION_WITHOUT_LABEL,
  INCREMENTAL_TEXTBOX,
];

/** What a choice needs besides is asked for even where the choice itself is optional. */
const passes = (question: Question): boolean => {
  const { identifier, inputValue, comment } = question;
  if (validateImageUploadField(question)) return false;
  if (validateCommentField(question) && comment && isUnanswered(comment.inputValue)) return false;
  if (!isMandatory(question)) return true;
  if (isUnseen(question)) return false;
  if (identifier === IMAGE_CAPTURE) return photosOf(question).length > 0;
  return !MUST_BE_ANSWERED.includes(identifier) || !isUnanswered(inputValue);
};

const passesWithDetails = (question: Question): boolean => {
  if (!isMandatory(question)) return passes(question);
  const isChoice = question.identifier === SINGLE_VALUE_SELECTION_WITH_DETAILS;
  if (isChoice && isUnanswered(question.inputValue)) return false;
  return passes(question) && openDetails(question).every(passes);
};

/** Whether all sections may be submitted. */
export const validateSectionBaseQuestion = ({ ChecklistDetails }: ChecklistDocument): boolean =>
  (ChecklistDetails.sections ?? []).flatMap(questionsOf).every(passesWithDetails);

const isMissing = (question: Question): boolean => {
  const { identifier, inputValue, inputValues, details = [], comment } = question;
  if (!isMandatory(question) || identifier === SECTION_HEADER || !isEmpty(inputValues))
    return false;
  if (isUnseen(question)) return true;
  // It takes no answer of its own.
  if (identifier === LABEL_WITH_DETAILS) return details.some(isMissing);
  if (identifier === IMAGE_CAPTURE || !('inputValue' in question)) {
    return 'imagesUploaded' in question && photosOf(question).length === 0;
  }
  // Untouched ones stand for all of their values.
  if (identifier === MULTIPLE_SELECTION_TAGS) return getChosen(question).length === 0;
  return (
    isUnanswered(inputValue) ||
    validateImageUploadField(question) ||
    (validateCommentField(question) && isUnanswered(comment?.inputValue))
  );
};

/** The position of the first question that keeps a flat list from being submitted; or -1. */
export const findMissingAnswer = ({ ChecklistDetails }: ChecklistDocument): number =>
  (ChecklistDetails.items ?? []).findIndex(isMissing);

// The titles of sections tell which are complete, by a stricter reading of fewer types

const NEEDS_TEXT: readonly string[] = [
  TEXT_BOX,
  TEXT_BOX_WITHOUT_LABEL,
  DATE_SELECTION_WITHOUT_LABEL,
  INCREMENTAL_TEXTBOX,
  IMAGE_UPLOAD_COMMENT,
  SINGLE_VALUE_SELECTION_WITH_DETAILS,
];

const isComplete = (question: Question): boolean => {
  const { identifier, inputValue, comment } = question;
  if (!isMandatory(question) || identifier === SECTION_HEADER) return true;
  if (isUnseen(question)) return false;
  if (identifier === IMAGE_CAPTURE) return photosOf(question).length > 0;
  if (NEEDS_TEXT.includes(identifier) && isBlank(inputValue)) return false;
  if (validateImageUploadField(question)) return false;
  return !validateCommentField(question) || !isBlank(comment?.inputValue);
};

const DETAILED: readonly string[] = [SINGLE_VALUE_SELECTION_WITH_DETAILS, LABEL_WITH_DETAILS];

export const validateSingleSection = (section: Section): boolean =>
  questionsOf(section).every(
    (question) =>
      isComplete(question) &&
      (!isMandatory(question) ||
        openDetails(question).every(
          (detail) => DETAILED.includes(detail.identifier) || isComplete(detail),
        )),
  );
