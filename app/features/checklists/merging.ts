// Several people fill the same checklist, and the server replaces whole sections and checklists. So
// a form remembers what the server had when this phone last saw it. When it opens, and before
// anything is sent, the server's copy is looked up, and both are brought together question by
// question, see `findChanges`.
import { AppConstants } from '@/core/constants';
import { type AppAction, getStore } from '@/core/store';
import {
  findChanges,
  type noteSaved,
  noteSeen,
  type noteSent,
  noteTouched,
  type Seen,
  type Texts,
  withoutOlder,
} from '@/core/utils/merge';
import { tryFor } from '@/network/tryFor';
import { isTyped, openDraft } from '@/state/drafts';
import { lookUp } from './asking';
import {
  type Answers,
  fillIn,
  GATE,
  getAnswers,
  isFlat,
  isGateClosed,
  receiveDocument,
  shorten,
  textOf,
  withAllAnswers,
} from './document';
import { convertBase64ImagesInChecklist, convertLocalImagesToBase64InChecklist } from './photos';
import { filledForOf, type QueueEntry } from './queue';
import type { ChecklistDocument, FilledFor, Question, Submission } from './records';
import { getPeriod } from './rules';
import {
  fetchChecklistDetailAction,
  fetchFilledChecklistData,
  renewChecklistDetail,
} from './state';

const { COMPLETED, PARTIAL } = AppConstants.CHECKLIST_STATUS;

/** The name of the draft. Each period of a checklist has its own, and so has each later correction. */
export const nameDraft = (
  { Header: { ChecklistName, StartDate } }: Pick<ChecklistDocument, 'Header'>,
  { storeId, date, frequency, isRepeated, sentAt }: FilledFor,
) => {
  const isTimed = (StartDate ?? 'NA') !== 'NA';
  const period = isTimed ? date : getPeriod(date, frequency);
  const time = isRepeated && sentAt ? ` ${sentAt}` : '';
  return `checklist ${ChecklistName} ${storeId} ${period}${time}`;
};

/** What a draft remembers beside the answers. */
interface Notes {
  /** What the server had. */
  seen: Seen;
  /** When the server last accepted answers of this phone. */
  savedAt: number;
  /** The state of its copy before that. One that lags is the same. */
  behind: string;
  /** Answers of this phone that newer ones of the server have replaced. */
  replaced: Record<string, { here: Question; there: Question } | undefined>;
}

const NO_NOTES: Notes = { seen: {}, savedAt: 0, behind: '', replaced: {} };

export const openNotes = (draft: string) => openDraft(draft, NO_NOTES);

/** People have answered a question, maybe as it was before. */
export const touch = (draft: string, key: string) => {
  const notes = openNotes(draft);
  const seen = notes.get('seen');
  if (!seen[key]?.isTouched) notes.set('seen', noteTouched(seen, key));
};

/** The answers that a draft has, without the notes. */
export const readAnswers = (draft: string, initial: Answers): Answers => {
  const fields = Object.entries(openDraft(draft, initial).read());
  return Object.fromEntries(fields.filter(([field]) => !(field in NO_NOTES)));
};

const textsOf = async (answers: Answers): Promise<Texts> => {
  const whole = await convertLocalImagesToBase64InChecklist(answers);
  return Object.fromEntries(Object.entries(whole).map(([key, answer]) => [key, textOf(answer)]));
};

// The server's copy

/** What people have saved or submitted so far, by the keys of the form's document. */
export interface Copy {
  answers: Answers;
  texts: Texts;
  /** Who has saved it last. */
  sender?: string;
  isCompleted: boolean;
  /** These answers and their sender, as a text. */
  record: string;
  /** Tells copies of the whole checklist apart. */
  state: string;
}

/** Whether a colleague has saved it last. */
const isOthers = ({ sender }: Copy) =>
  Boolean(sender) && sender !== getStore().getState().homeState.employeeDetails?.employeeCode;

const LONGEST_TEXT = 1000;

/** All answers, but photos only by their length: people move between sections meanwhile. */
const toState = (sender: string | undefined, answers: Answers) =>
  shorten(
    JSON.stringify([sender, answers], (_, value) =>
      typeof value === 'string' && value.length > LONGEST_TEXT ? value.length : value,
    ),
  );

/** Reports of audits have other sections. */
export const readCopy = async (
  document: ChecklistDocument,
  copy: ChecklistDocument,
): Promise<Copy> => {
  const all = getAnswers(copy);
  const byId = new Map(Object.values(all).map((answer) => [answer.id, answer]));
  const own = Object.entries(getAnswers(document));
  const hasSections = own.some(([key]) => key in all);
  const answers: Answers = Object.fromEntries(
    own.flatMap(([key, { id }]) => {
      const answer = hasSections ? all[key] : byId.get(id);
      return answer ? [[key, answer]] : [];
    }),
  );
  const sender = copy.ExecuterDatails?.EmpID;
  const texts = await textsOf(answers);
  return {
    answers,
    texts,
    sender,
    isCompleted: copy.Header.CurrentStatus === COMPLETED,
    record: JSON.stringify([sender, texts]),
    state: toState(sender, all),
  };
};

/** How long a look-up may take, in milliseconds, and what ends it before. */
export interface Limits {
  limit?: number;
  signal?: AbortSignal;
}

const fetchDocument = async (read: AppAction, limits?: Limits) => {
  const requestParams = { ...read.requestParams, ...limits };
  const answer = await lookUp<ChecklistDocument>({ ...read, requestParams });
  try {
    return answer && receiveDocument(answer, read.checklistName);
  } catch {
    // It holds no checklist.
  }
};

/** The last completed record, if there is one. Rejects if nobody answers. */
export const findCompleted = async (
  document: ChecklistDocument,
  { storeId, date }: FilledFor,
  limits?: Limits,
) => {
  const { ChecklistName: checklistName, CheckListType: checklistType } = document.Header;
  const ask = fetchFilledChecklistData({ checklistName, checklistType, storeId, date });
  const filled = await fetchDocument(ask, limits);
  const copy = filled && (await readCopy(document, filled));
  return copy?.isCompleted ? copy : undefined;
};

/** What the form's answers belong to. Rejects if nobody answers in time. */
export const findCopy = async (
  document: ChecklistDocument,
  filledFor: FilledFor,
  limits?: Limits,
) => {
  const { ChecklistName: checklistName } = document.Header;
  const { storeId, date, frequency, isRepeated } = filledFor;
  // Only sections are saved before the whole checklist.
  if (!isFlat(document)) {
    const resumes = { frequency };
    const ask = fetchChecklistDetailAction({ checklistName, storeId, date, resumes });
    const copy = await fetchDocument(ask, limits);
    if (copy?.Header.CurrentStatus === PARTIAL) return readCopy(document, copy);
  }
  // Otherwise each submission is a record of its own.
  return isRepeated ? undefined : findCompleted(document, filledFor, limits);
};

/** A copy that lags has caught up after this time, in milliseconds. */
const LAG = 10 * 60_000;

export const compare = async (
  here: Answers,
  copy: Copy,
  { seen, savedAt, behind }: Pick<Notes, 'seen' | 'savedAt' | 'behind'>,
) => {
  const mayLag = Date.now() - savedAt < LAG && (!isOthers(copy) || copy.state === behind);
  const changes = findChanges(seen, await textsOf(here), copy.texts, mayLag);
  return { changes: Object.entries(changes), seen: noteSeen(seen, copy.texts, changes) };
};

// Forms

/**
 * Brings a server's copy into a form. In an open one people see their own answers, so these stay
 * where a colleague has changed the same question. Otherwise the newer ones of the server show.
 * Returns the new document, and whether colleagues have changed anything.
 */
const takeOver = async (
  document: ChecklistDocument,
  copy: Copy,
  draft: string,
  isOpen: boolean,
) => {
  const notes = openNotes(draft);
  const renewed = await convertBase64ImagesInChecklist(withAllAnswers(document, copy.answers));
  const there = getAnswers(renewed);
  const form = openDraft(draft, isOpen ? getAnswers(document) : there);
  const here = readAnswers(draft, form.initial);
  const { changes, seen } = await compare(here, copy, notes.read());
  const replaced = { ...notes.get('replaced') };
  for (const [key, change] of changes) {
    // People may have typed meanwhile.
    if (!change || form.get(key) !== here[key]) continue;
    const isReplaced = change === 'both' && !isOpen;
    if (isReplaced) replaced[key] = { here: here[key], there: there[key] };
    const answer = change === 'there' || isReplaced ? there[key] : here[key];
    openDraft(draft, there).set(key, answer);
  }
  notes.set('seen', seen);
  notes.set('replaced', replaced);
  return {
    document: renewed,
    isChanged: changes.some(([, change]) => change && change !== 'here'),
  };
};

/** The time limit of a look-up that people wait for, in milliseconds. */
export const PATIENCE = 7000;

/** Tries twice. Returns undefined if nobody answers. */
const lookTwice = async (document: ChecklistDocument, filledFor: FilledFor) => {
  const look = async () => ({ copy: await findCopy(document, filledFor, { limit: PATIENCE }) });
  return (await tryFor(look(), PATIENCE)) ?? tryFor(look(), PATIENCE);
};

/** Prepares the form of a loaded checklist, which has what people have saved so far. */
export const fillForm = async (document: ChecklistDocument, filledFor: FilledFor) => {
  const draft = nameDraft(document, filledFor);
  const isNew = document.Header.CurrentStatus !== PARTIAL;
  // A new record has nothing of the last one.
  if (isNew && filledFor.isRepeated) openNotes(draft).set('savedAt', 0);
  return (await takeOver(document, await readCopy(document, document), draft, false)).document;
};

/** The same for a form that may have been left long ago. */
export const reopenForm = async (document: ChecklistDocument, filledFor: FilledFor) => {
  const found = await lookTwice(document, filledFor);
  if (!found?.copy) return document;
  return (await takeOver(document, found.copy, nameDraft(document, filledFor), false)).document;
};

/**
 * Updates an open form with what colleagues have answered since. `isKnown` is false if nobody
 * answers.
 */
export const renewForm = async (document: ChecklistDocument, filledFor: FilledFor) => {
  const { getState, dispatch } = getStore();
  const isOpen = () => getState().ChecklistState.checklistDetail === document;
  const { isConnected } = getState().connectivityReducer;
  const found = isConnected ? await lookTwice(document, filledFor) : undefined;
  if (!found?.copy || !isOpen()) {
    return { document, isChanged: false, isKnown: found !== undefined };
  }
  const renewed = await takeOver(document, found.copy, nameDraft(document, filledFor), true);
  if (isOpen()) dispatch(renewChecklistDetail(renewed.document));
  return { ...renewed, isKnown: true };
};

/**
 * The record of a submitted checklist, with what this phone's form has on top. Undefined if the record
 * has it all.
 */
export const addToRecord = async (
  document: ChecklistDocument,
  filledFor: FilledFor,
  limits: Limits,
) => {
  const { ChecklistName: checklistName } = document.Header;
  const { storeId, date } = filledFor;
  const ask = fetchChecklistDetailAction({ checklistName, storeId, date });
  const blank = await fetchDocument(ask, limits);
  const copy = blank && (await findCompleted(blank, filledFor, limits));
  if (!copy) return undefined;
  const record = await convertBase64ImagesInChecklist(withAllAnswers(blank, copy.answers));
  const draft = nameDraft(document, filledFor);
  const read = () => readAnswers(draft, getAnswers(record));
  const { changes } = await compare(read(), copy, openNotes(draft).read());
  // "Yes" to the first question is recorded as it came, so it is new only after a "No".
  const hasMore = changes.some(
    ([key, change]) => change && change !== 'there' && (key !== GATE || isGateClosed(record)),
  );
  // Only people who have answered the first question with "Yes" fill sections.
  const gate = { ...getAnswers(record)[GATE], inputValue: 'Yes' };
  return hasMore ? { copy, filled: fillIn(record, { ...read(), [GATE]: gate }) } : undefined;
};

/** Notes in the form what happens to a section: it is being sent, or the server has accepted it. */
export const noteSection = async (
  entry: QueueEntry,
  sent: Submission,
  note: typeof noteSaved | typeof noteSent,
  copy?: Copy,
) => {
  const { checklistBody } = entry.data;
  const notes = openNotes(nameDraft(checklistBody, filledForOf(entry)));
  // Without a draft the form was submitted.
  if (!isTyped(getStore().getState(), notes)) return;
  const all = getAnswers(sent.checklistBody);
  // The others are newer ones of colleagues, which aren't in the form.
  const own = Object.entries(getAnswers(checklistBody)).filter(
    ([key, answer]) => all[key] === answer,
  );
  const texts = await textsOf(Object.fromEntries(own));
  const { seen, behind } = notes.read();
  const isNews = copy && isOthers(copy) && copy.state !== behind;
  notes.set('seen', note(isNews ? withoutOlder(seen) : seen, texts));
  notes.set('savedAt', Date.now());
  notes.set('behind', copy?.state ?? '');
};
