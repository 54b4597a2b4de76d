import { AppConstants } from '@/core/constants';
import { getStoreID, getUserType } from '@/core/session';
import { getStore } from '@/core/store';
import { isEmpty } from '@/core/utils';
import { toShow } from '@/network/refusals';
import { withDefaults } from './defaults';
import type { ChecklistDocument, FilledFor, Question, Section, Submission } from './records';
import { getChecklistUserType, getStartDate, getToday } from './rules';
import { textsIn, toText } from './values';

const { DIRECT_QUESTION, SECTION_BASED_QUESTION, DESCRIPTION_BOX, CHECKLIST_STATUS } = AppConstants;

/** True for a single list of questions. All others have sections. */
export const isFlat = ({ ChecklistDetails }: ChecklistDocument) =>
  ChecklistDetails.ContentType === DIRECT_QUESTION;

const recordsIn = <T>(list: T[] | null | undefined): T[] =>
  Array.isArray(list) ? list.filter((one) => typeof one === 'object' && one !== null) : [];

export const questionsOf = ({ data, items }: Section): Question[] => recordsIn(data ?? items);

/** The sections as the app stores them. A flat list becomes one section without a title. */
export const sectionsOf = (document: ChecklistDocument): Section[] => {
  const { items, sections } = document.ChecklistDetails;
  return isFlat(document) ? [{ sectionName: '', data: items }] : recordsIn(sections);
};

export const withSections = (
  document: ChecklistDocument,
  sections: Section[],
): ChecklistDocument => ({
  ...document,
  ChecklistDetails: {
    ...document.ChecklistDetails,
    ...(isFlat(document) ? { items: sections[0].data } : { sections }),
  },
});

const mapSections = (document: ChecklistDocument, change: (section: Section) => Section) =>
  withSections(document, sectionsOf(document).map(change));

/** Converts a document from the server to the app's format. `name` replaces a missing one. */
export const receiveDocument = (answer: ChecklistDocument, name = ''): ChecklistDocument => {
  const { Header } = answer;
  const document = {
    ...answer,
    Header: { ...Header, ChecklistName: Header?.ChecklistName || name },
  };
  const { ChecklistDetails } = document;
  const list = ChecklistDetails && (isFlat(document) ? 'items' : 'sections');
  if (!list || !Array.isArray(ChecklistDetails[list])) throw toShow(undefined);
  return mapSections(document, (section) => ({
    sectionName: section.sectionName,
    data: questionsOf(section),
  }));
};

// Answers

/** The answered questions by their key. */
export type Answers = Record<string, Question>;

/** The key of the question whether the sections need to be filled at all. */
export const GATE = 'gate';

/** Includes the position, because ids may repeat. */
export const keysOf = (section: Section): string[] => {
  const keys = new Set<string>();
  questionsOf(section).forEach(({ id }, index) => {
    const key = `${section.sectionName}/${id}`;
    keys.add(isEmpty(id) || keys.has(key) ? `${key}#${index}` : key);
  });
  return [...keys];
};

/** Some texts start with a default. */
const prefill = (question: Question): Question => {
  const { identifier, inputValue, value } = question;
  const isStarted = identifier === DESCRIPTION_BOX && isEmpty(inputValue) && !isEmpty(value);
  return isStarted ? { ...question, inputValue: String(value).trim() } : question;
};

export const getAnswers = (document: ChecklistDocument): Answers => {
  const answers = sectionsOf(document).flatMap((section) => {
    const questions = questionsOf(section).map(prefill);
    return keysOf(section).map((key, index) => [key, questions[index]] as const);
  });
  const [gate] = document.ConditionalQuestions ?? [];
  return { ...Object.fromEntries(answers), ...(gate && { [GATE]: gate }) };
};

export const withAnswers = (section: Section, answers: Answers): Section => ({
  ...section,
  data: keysOf(section).map((key, index) => answers[key] ?? questionsOf(section)[index]),
});

const PARTS = ['imageUpload', 'comment'] as const;
const LISTS = ['details', 'detailsYes', 'detailsNo'] as const;

/** The values of an answer, without what describes its question. */
const valuesOf = (question: Question): unknown => {
  const { inputValue, inputValues, imagesUploaded } = question;
  const own = [inputValue, inputValues, imagesUploaded].map((value) => {
    if (Array.isArray(value)) return textsIn(value);
    return isEmpty(value) ? [] : [toText(value)];
  });
  const parts = PARTS.map((part) => question[part]).filter((part) => Boolean(part));
  const lists = LISTS.map((list) => recordsIn(question[list]));
  return [own, ...[parts as Question[], ...lists].map((list) => list.map(valuesOf))];
};

/** Short, even if there are photos. Servers return them with or without the prefix. */
export const shorten = (text: string) => {
  let sum = 0;
  for (let index = 0; index < text.length; index++) {
    sum = (Math.imul(sum, 31) + text.charCodeAt(index)) | 0;
  }
  return `${text.length}:${sum}`;
};

/**
 * An answer as a short text, to compare it. A default value that nobody has changed counts as no
 * difference. Photos must be Base64, with or without a prefix.
 */
export const textOf = (question: Question) =>
  shorten(JSON.stringify(valuesOf(withDefaults(prefill(question)))).replace(/"data:[^,"]*,/g, '"'));

/** With "No" the sections are skipped, whatever answers they have. */
export const isGateClosed = ({ ConditionalQuestions }: ChecklistDocument) =>
  ConditionalQuestions?.[0]?.inputValue === 'No';

const gateToPost = (gate: Question, answer: unknown): Question => {
  // "Yes" is sent as the question came, unless that contains "No".
  const isTold = answer === 'No' || gate.inputValue === 'No';
  return isTold ? { ...gate, inputValue: answer } : gate;
};

/** The document with these answers. Questions without one stay as they are. */
export const withAllAnswers = (
  document: ChecklistDocument,
  answers: Answers,
): ChecklistDocument => {
  const [gate, ...others] = document.ConditionalQuestions ?? [];
  return {
    ...mapSections(document, (section) => withAnswers(section, answers)),
    ...(gate && { ConditionalQuestions: [answers[GATE] ?? gate, ...others] }),
  };
};

/** Adds the answers of a form to its document, for validation and sending. */
export const fillIn = (document: ChecklistDocument, answers: Answers): ChecklistDocument => {
  const [gate] = document.ConditionalQuestions ?? [];
  const told = gate && { [GATE]: gateToPost(gate, answers[GATE]?.inputValue) };
  return withAllAnswers(document, { ...answers, ...told });
};

// Sending

/** Requests have the questions of a section in `items`. */
export const toPost = (document: ChecklistDocument): ChecklistDocument =>
  isFlat(document)
    ? document
    : mapSections(document, (section) => ({
        sectionName: section.sectionName,
        items: questionsOf(section),
      }));

const submit = (
  document: ChecklistDocument,
  { storeId, date }: Partial<FilledFor>,
  status: string,
): Submission => {
  const { employeeName, employeeCode } = getStore().getState().homeState.employeeDetails ?? {};
  const { Header } = document;
  return {
    role: getChecklistUserType(getUserType()),
    storeId: storeId ?? getStoreID() ?? '',
    date: date ?? getStartDate(Header.StartDate),
    checklistBody: {
      ...toPost(document),
      Header: { ...Header, CurrentStatus: status },
      ExecuterDatails: { Date: getToday(), Name: employeeName, EmpID: employeeCode },
    },
  };
};

/** The body for a complete checklist. */
export const createSubmission = (document: ChecklistDocument, target: Partial<FilledFor>) =>
  submit(document, target, CHECKLIST_STATUS.COMPLETED);

/** The body for one section, which is saved when people leave it. */
export const createPartialSubmission = (
  { Header }: ChecklistDocument,
  section: Section,
  target: Partial<FilledFor>,
) => {
  const ChecklistDetails = { ContentType: SECTION_BASED_QUESTION, sections: [section] };
  return submit({ Header, ChecklistDetails }, target, CHECKLIST_STATUS.PARTIAL);
};
