import { AppConstants } from '@/core/constants';
import { isEmpty } from '@/core/utils';
import { getDefault } from './defaults';
import { isFlat, isGateClosed, questionsOf } from './document';
import type { ChecklistDocument, Question, Section } from './records';
import { getChosen } from './values';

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

/** 0 counts as no answer, too. */
const isUnanswered = (answer: unknown) => isEmpty(answer) || answer === 0;

const isBlank = (answer: unknown) =>
  isUnanswered(typeof answer === 'string' ? answer.trim() : answer);

type IsNone = (answer: unknown) => boolean;

/** The question still has its default value, and people haven't seen it. */
const isUnseen = (question: Question) =>
  isMandatory(question) && getDefault(question) !== question.inputValue;

const includes = (choices: unknown, choice: unknown) =>
  Array.isArray(choices) && choices.includes(choice);

const photosOf = (question: Question) => (question.imagesUploaded ?? []).filter(Boolean);

/** The fields for photos and comments are shown for this flag only, so only then they can fail. */
export const isOn = (flag: unknown) => flag === true || flag === 'true';

/** The selected value needs a photo, but there is none. */
const validateImageUploadField = ({ imageUpload, ...question }: Question): boolean =>
  question.identifier === IMAGE_UPLOAD_COMMENT &&
  isOn(question.allowImageUpload) &&
  includes(question.imageUploadMandatory, question.inputValue) &&
  Boolean(imageUpload && photosOf(imageUpload).length === 0);

/** The selected value needs a comment, but there is none. */
const validateCommentField = ({ comment, ...question }: Question, isNone: IsNone): boolean =>
  question.identifier === IMAGE_UPLOAD_COMMENT &&
  isOn(question.allowComments) &&
  includes(question.commentsMandatory, question.inputValue) &&
  Boolean(comment && isNone(comment.inputValue));

/** The nested questions of the selected answer. They are shown only if there are both lists. */
const openDetails = ({ identifier, inputValue, values, ...lists }: Question): Question[] => {
  const { details, detailsYes, detailsNo } = lists;
  if (identifier === LABEL_WITH_DETAILS) return isEmpty(inputValue) ? (details ?? []) : [];
  if (identifier !== SINGLE_VALUE_SELECTION_WITH_DETAILS || isUnanswered(inputValue)) return [];
  if (!detailsYes || !detailsNo) return [];
  if (inputValue === values?.[0]) return detailsYes;
  return inputValue === values?.[1] ? detailsNo : [];
};

const MUST_BE_ANSWERED: readonly string[] = [
  TEXT_BOX,
  TEXT_BOX_WITHOUT_LABEL,
  IMAGE_UPLOAD_COMMENT,
  SINGLE_VALUE_SELECTION,
  DATE_SELECTION_WITHOUT_LABEL,
  INCREMENTAL_TEXTBOX,
];

/** Required photos and comments are checked even for optional questions. */
const passes = (question: Question, isNone: IsNone): boolean => {
  const { identifier, inputValue } = question;
  if (validateImageUploadField(question)) return false;
  if (validateCommentField(question, isMandatory(question) ? isNone : isUnanswered)) return false;
  if (!isMandatory(question)) return true;
  if (isUnseen(question)) return false;
  if (identifier === IMAGE_CAPTURE) return photosOf(question).length > 0;
  return !MUST_BE_ANSWERED.includes(identifier) || !isNone(inputValue);
};

const passesWithDetails = (question: Question, isNone: IsNone = isUnanswered): boolean => {
  if (!isMandatory(question)) return passes(question, isNone);
  const isChoice = question.identifier === SINGLE_VALUE_SELECTION_WITH_DETAILS;
  if (isChoice && isNone(question.inputValue)) return false;
  return [question, ...openDetails(question)].every((one) => passes(one, isNone));
};

/** Whether all sections are complete. */
export const validateSectionBaseQuestion = ({ ChecklistDetails }: ChecklistDocument): boolean =>
  (ChecklistDetails.sections ?? []).flatMap(questionsOf).every((one) => passesWithDetails(one));

/**
 * Whether a section's title says that it is complete. That is stricter than the check before a
 * submission, so that people find the sections that this refuses: blanks are no answer.
 */
export const validateSingleSection = (section: Section): boolean =>
  questionsOf(section).every((question) => passesWithDetails(question, isBlank));

const isMissing = (question: Question): boolean => {
  const { identifier, inputValue, inputValues, details } = question;
  if (!isMandatory(question) || identifier === SECTION_HEADER || !isEmpty(inputValues))
    return false;
  if (isUnseen(question)) return true;
  // The question has no answer of its own.
  if (identifier === LABEL_WITH_DETAILS) return (details ?? []).some(isMissing);
  if (identifier === IMAGE_CAPTURE || !('inputValue' in question)) {
    return 'imagesUploaded' in question && photosOf(question).length === 0;
  }
  // Unchanged questions count as having all values selected.
  if (identifier === MULTIPLE_SELECTION_TAGS) return getChosen(question).length === 0;
  return isUnanswered(inputValue) || !passesWithDetails(question);
};

/** The index of the first incomplete question of a flat list, or -1. */
export const findMissingAnswer = ({ ChecklistDetails }: ChecklistDocument): number =>
  (ChecklistDetails.items ?? []).findIndex(isMissing);

/** Whether a checklist can be submitted. */
export const canSubmit = (document: ChecklistDocument): boolean => {
  if (isFlat(document)) return findMissingAnswer(document) < 0;
  return isGateClosed(document) || validateSectionBaseQuestion(document);
};
