import { AppConstants } from '@/core/constants';
import { getStoreID, getUserType } from '@/core/session';
import { getStore } from '@/core/store';
import { isEmpty } from '@/core/utils';
import { toShow } from '@/network/refusals';
import { withDefaults } from './defaults';
import type { ChecklistDocument, Question, Section, Submission } from './records';
import { getChecklistUserType, getStartDate, getToday } from './rules';
import { textsIn } from './values';

const { DIRECT_QUESTION, SECTION_BASED_QUESTION, DESCRIPTION_BOX, CHECKLIST_STATUS } = AppConstants;

/** True for a single list of questions. All others have sections. */
export const isFlat = ({ ChecklistDetails }: ChecklistDocument) =>
  ChecklistDetails.ContentType === DIRECT_QUESTION;

const recordsIn = <T>(list: T[] | null | undefined): T[] =>
  Array.isArray(list) ? list.filter((one) => typeof one === 'object' && one !== null) : [];

export const questionsOf = ({ data, items }: Section): Question[] => recordsIn(data ?? items);

/** The sections as the app stores them. A flat list becomes one section without a title. */
const sectionsOf = (document: ChecklistDocument): Section[] => {
  const { items, sections } = document.ChecklistDetails;
  return isFlat(document) ? [{ sectionName: '', data: items }] : (sections ?? []);
};

const withSections = (document: ChecklistDocument, sections: Section[]): ChecklistDocument => ({
  ...document,
  ChecklistDetails: {
    ...document.ChecklistDetails,
    ...(isFlat(document) ? { items: sections[0].data } : { sections }),
  },
});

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
  return withSections(
    document,
    recordsIn(sectionsOf(document)).map((section) => ({
      sectionName: section.sectionName,
      data: questionsOf(section),
    })),
  );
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

/** With "No" the sections are skipped, whatever answers they have. */
export const isGateClosed = ({ [GATE]: gate }: Answers) => gate?.inputValue === 'No';

const gateToPost = (gate: Question, answer: unknown): Question => {
  // "Yes" is sent as the question came, unless that contains "No".
  const isTold = answer === 'No' || gate.inputValue === 'No';
  return isTold ? { ...gate, inputValue: answer } : gate;
};

/** Adds the answers to a document, for validation and sending. */
export const fillIn = (document: ChecklistDocument, answers: Answers): ChecklistDocument => {
  const [gate, ...others] = document.ConditionalQuestions ?? [];
  return {
    ...withSections(
      document,
      sectionsOf(document).map((section) => withAnswers(section, answers)),
    ),
    ...(gate && { ConditionalQuestions: [gateToPost(gate, answers[GATE]?.inputValue), ...others] }),
  };
};

/** The document after a successful or queued save of these answers. */
export const withSaved = (
  document: ChecklistDocument,
  { checklistBody }: Pick<Submission, 'checklistBody'>,
): ChecklistDocument => {
  if (document.Header.ChecklistName !== checklistBody.Header.ChecklistName) return document;
  const sent = new Map(
    sectionsOf(checklistBody).map((section) => [section.sectionName, questionsOf(section)]),
  );
  return withSections(
    document,
    sectionsOf(document).map(({ sectionName, data }) => ({
      sectionName,
      data: sent.get(sectionName) ?? data,
    })),
  );
};

const isAnswered = (question: Question): boolean => {
  const { inputValue, inputValues, imagesUploaded, imageUpload, comment } = question;
  const { detailsYes, detailsNo, details } = question;
  return (
    !isEmpty(inputValue) ||
    !isEmpty(inputValues) ||
    textsIn(imagesUploaded).length > 0 ||
    [detailsYes, detailsNo, details, [imageUpload, comment]].some((list) =>
      recordsIn(list).some((one) => one && isAnswered(one)),
    )
  );
};

/** A section's questions with a colleague's answers, except for those that were changed. */
export const takeAnswers = (
  section: Section,
  theirs: Section | undefined,
  changed: readonly string[] = [],
): Question[] => {
  const others = theirs ? questionsOf(theirs) : [];
  const places = new Map(theirs && keysOf(theirs).map((key, index) => [key, index]));
  return keysOf(section).map((key, index) => {
    const other = others[places.get(key) ?? -1];
    const isTaken = other && isAnswered(other) && !changed.includes(key);
    return isTaken ? other : questionsOf(section)[index];
  });
};

const findSection = (document: ChecklistDocument, name: string) =>
  sectionsOf(document).find(({ sectionName }) => sectionName === name);

/** A document with the answers of a colleague's copy, except for those that were changed. */
export const takeAllAnswers = (
  document: ChecklistDocument,
  theirs: ChecklistDocument,
  changed?: readonly string[],
) =>
  withSections(
    document,
    sectionsOf(document).map((section) => ({
      sectionName: section.sectionName,
      data: takeAnswers(section, findSection(theirs, section.sectionName), changed),
    })),
  );

/** The questions with another answer than before, apart from default values. */
export const findChanges = (before: Section, after: Section): string[] =>
  keysOf(before).filter(
    (_, index) =>
      JSON.stringify(withDefaults(prefill(questionsOf(before)[index]))) !==
      JSON.stringify(withDefaults(questionsOf(after)[index])),
  );

export const findAllChanges = (before: ChecklistDocument, after: ChecklistDocument) => {
  const filled = sectionsOf(after);
  return sectionsOf(before).flatMap((section, position) => findChanges(section, filled[position]));
};

// Sending

/** The store and the day that a checklist is filled for. The day stays when midnight passes. */
export interface Target {
  storeId?: string;
  date?: string;
}

/** Requests have the questions of a section in `items`. */
export const toPost = (document: ChecklistDocument): ChecklistDocument =>
  isFlat(document)
    ? document
    : withSections(
        document,
        sectionsOf(document).map((section) => ({
          sectionName: section.sectionName,
          items: questionsOf(section),
        })),
      );

const submit = (document: ChecklistDocument, { storeId, date }: Target, status: string) => {
  const { employeeName, employeeCode } = getStore().getState().homeState.employeeDetails ?? {};
  const { Header } = document;
  const submission: Submission = {
    role: getChecklistUserType(getUserType()),
    storeId: storeId ?? getStoreID() ?? '',
    date: date ?? getStartDate(Header.StartDate),
    checklistBody: {
      ...toPost(document),
      Header: { ...Header, CurrentStatus: status },
      ExecuterDatails: { Date: getToday(), Name: employeeName, EmpID: employeeCode },
    },
  };
  return submission;
};

/** The body for a complete checklist. */
export const createSubmission = (document: ChecklistDocument, target: Target) =>
  submit(document, target, CHECKLIST_STATUS.COMPLETED);

/** The body for one section, which is saved when people leave it. */
export const createPartialSubmission = (
  { Header }: ChecklistDocument,
  section: Section,
  target: Target,
) =>
  submit(
    {
      Header,
      ChecklistDetails: { ContentType: SECTION_BASED_QUESTION, sections: [section] },
    },
    target,
    CHECKLIST_STATUS.PARTIAL,
  );
