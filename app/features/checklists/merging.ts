// Several people fill the same checklist, and the server replaces whole sections and checklists. So
// a form remembers what the server had when this phone last saw it. When it opens, and before
// anything is sent, the server's copy is looked up, and both are brought together question by
// question, see `findChanges`.
import { AppConstants } from '@/core/constants';
import { type AppAction, getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import {
  type Change,
  findChanges,
  type noteSaved,
  noteSeen,
  type noteSent,
  noteTouched,
  type Seen,
  type Texts,
} from '@/core/utils/merge';
import type { ServerError } from '@/network/apiClient';
import { callServer } from '@/network/restService';
import { tryFor, within } from '@/network/tryFor';
import { isTyped, openDraft } from '@/state/drafts';
import {
  type Answers,
  getAnswers,
  isFlat,
  isGateClosed,
  receiveDocument,
  textOf,
  toPost,
  withAllAnswers,
} from './document';
import { convertBase64ImagesInChecklist, convertLocalImagesToBase64InChecklist } from './photos';
import { isWhole, type QueueEntry } from './queue';
import type { ChecklistDocument, Question, Submission } from './records';
import { getPeriod } from './rules';
import {
  fetchChecklistDetailAction,
  fetchFilledChecklistData,
  renewChecklistDetail,
} from './state';
import { canSubmit } from './validation';

const { COMPLETED, PARTIAL } = AppConstants.CHECKLIST_STATUS;

/** Identifies what a checklist is filled for. */
export interface FilledFor {
  storeId: string;
  /** The day on which it was opened, even after midnight. */
  date: string;
  frequency?: string | null;
  /** It can be filled several times. */
  isRepeated?: boolean;
}

/** The name of the draft. Each period of a checklist has its own. */
export const nameDraft = (
  { Header: { ChecklistName, StartDate } }: Pick<ChecklistDocument, 'Header'>,
  { storeId, date, frequency }: FilledFor,
) => {
  const isTimed = (StartDate ?? 'NA') !== 'NA';
  const period = isTimed ? date : getPeriod(date, frequency);
  return `checklist ${ChecklistName} ${storeId} ${period}`;
};

/** What a draft remembers beside the answers. */
interface Notes {
  /** What the server had. */
  seen: Seen;
  /** When the server last accepted answers of this phone. */
  savedAt: number;
  /** Answers of this phone that newer ones of the server have replaced. */
  replaced: Record<string, { here: Question; there: Question } | undefined>;
}

const NO_NOTES: Notes = { seen: {}, savedAt: 0, replaced: {} };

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

interface Copy {
  answers: Answers;
  isCompleted: boolean;
  /** A colleague has saved it last. */
  isTheirs: boolean;
}

/** The answers of a copy, by the keys of the document. Reports of audits have other sections. */
const readCopy = (document: ChecklistDocument, copy: ChecklistDocument): Copy => {
  const answers = getAnswers(copy);
  const byId = new Map(Object.values(answers).map((answer) => [answer.id, answer]));
  const own = Object.entries(getAnswers(document));
  const hasSections = own.some(([key]) => key in answers);
  const found = own.flatMap(([key, { id }]) => {
    const answer = hasSections ? answers[key] : byId.get(id);
    return answer ? [[key, answer]] : [];
  });
  const { employeeCode } = getStore().getState().homeState.employeeDetails ?? {};
  const sender = copy.ExecuterDatails?.EmpID;
  return {
    answers: Object.fromEntries(found),
    isCompleted: copy.Header.CurrentStatus === COMPLETED,
    isTheirs: Boolean(sender) && sender !== employeeCode,
  };
};

const fetchDocument = async (action: AppAction) => {
  const answer = await callServer<ChecklistDocument | null>(action);
  return answer ? receiveDocument(answer, action.checklistName) : undefined;
};

const fetchFilled = ({ Header }: ChecklistDocument, target: FilledFor, limit: number) => {
  const { ChecklistName: checklistName, CheckListType: checklistType } = Header;
  const { storeId, date } = target;
  const ask = fetchFilledChecklistData({ checklistName, checklistType, storeId, date });
  return fetchDocument(within(limit, ask));
};

/**
 * What people have saved or submitted so far. Rejects if the server doesn't tell within `limit`
 * milliseconds.
 */
const findCopy = async (document: ChecklistDocument, filledFor: FilledFor, limit: number) => {
  const { ChecklistName: checklistName } = document.Header;
  const { storeId, date, frequency, isRepeated } = filledFor;
  // Only sections are saved before the whole checklist.
  if (!isFlat(document)) {
    const resumes = { frequency };
    const ask = fetchChecklistDetailAction({ checklistName, storeId, date, resumes });
    const copy = await fetchDocument(within(limit, ask));
    if (copy?.Header.CurrentStatus === PARTIAL) return { copy: readCopy(document, copy) };
  }
  // Otherwise each submission is a record of its own.
  if (isRepeated) return {};
  const filled = await fetchFilled(document, filledFor, limit);
  const copy = filled && readCopy(document, filled);
  return copy?.isCompleted ? { copy } : {};
};

/** A copy that lags has caught up after this time, in milliseconds. */
const LAG = 10 * 60_000;

const compare = async (
  here: Answers,
  { answers, isTheirs }: Copy,
  { seen, savedAt }: Pick<Notes, 'seen' | 'savedAt'>,
) => {
  const there = await textsOf(answers);
  const mayLag = Date.now() - savedAt < LAG && !isTheirs;
  const changes = findChanges(seen, await textsOf(here), there, mayLag);
  return { changes: Object.entries(changes), seen: noteSeen(seen, there, changes) };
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
const PATIENCE = 7000;

/** Tries twice. Returns undefined if the server doesn't tell. */
const lookFor = async (document: ChecklistDocument, filledFor: FilledFor) => {
  const look = () => tryFor(findCopy(document, filledFor, PATIENCE), PATIENCE);
  return (await look()) ?? look();
};

/** Prepares the form of a loaded checklist, which has what people have saved so far. */
export const fillForm = async (document: ChecklistDocument, filledFor: FilledFor) => {
  const draft = nameDraft(document, filledFor);
  const isNew = document.Header.CurrentStatus !== PARTIAL;
  // A new record has nothing of the last one.
  if (isNew && filledFor.isRepeated) openNotes(draft).set('savedAt', 0);
  return (await takeOver(document, readCopy(document, document), draft, false)).document;
};

/**
 * The same for a form that may have been left long ago, or whose answers wait in the queue: they come
 * back into the form.
 */
export const reopenForm = async (
  document: ChecklistDocument,
  filledFor: FilledFor,
  waiting?: QueueEntry,
) => {
  const draft = nameDraft(document, filledFor);
  if (waiting && isEmpty(readAnswers(draft, {}))) {
    const form = openDraft<Answers>(draft, {});
    const answers = getAnswers(waiting.data.checklistBody);
    for (const [key, answer] of Object.entries(answers)) form.set(key, answer);
    openNotes(draft).set('seen', waiting.seen ?? {});
  }
  const found = await lookFor(document, filledFor);
  return found?.copy ? (await takeOver(document, found.copy, draft, false)).document : document;
};

/**
 * Updates an open form with what colleagues have answered since. `isKnown` is false if the server
 * doesn't tell.
 */
export const renewForm = async (document: ChecklistDocument, filledFor: FilledFor) => {
  const { getState, dispatch } = getStore();
  const isOpen = () => getState().ChecklistState.checklistDetail === document;
  const { isConnected } = getState().connectivityReducer;
  const found = isConnected ? await lookFor(document, filledFor) : undefined;
  if (!found?.copy || !isOpen()) {
    return { document, isChanged: false, isKnown: found !== undefined };
  }
  const renewed = await takeOver(document, found.copy, nameDraft(document, filledFor), true);
  if (isOpen()) dispatch(renewChecklistDetail(renewed.document));
  return { ...renewed, isKnown: true };
};

// The queue

/** For a look at the server's copy that nobody waits for, in milliseconds. */
const LONG = 30_000;

const filledForOf = ({ data, frequency, isRepeated }: QueueEntry): FilledFor => ({
  storeId: data.storeId,
  date: data.date,
  frequency,
  isRepeated,
});

/** A complete checklist and who has filled it, as a text. */
export const toRecord = async (document: ChecklistDocument) =>
  JSON.stringify([document.ExecuterDatails?.EmpID, await textsOf(getAnswers(document))]);

/** The last record of a checklist, as a text. Undefined if the server doesn't tell. */
export const findLastRecord = (entry: QueueEntry) => {
  const find = async () => {
    const last = await fetchFilled(entry.data.checklistBody, filledForOf(entry), PATIENCE);
    return last ? toRecord(last) : '';
  };
  return tryFor(find(), PATIENCE);
};

/** The code of refusals by the app itself: people decide whether a checklist is sent all the same. */
export const UNDECIDED = 'UNDECIDED';

/** A refusal by the app itself. */
export const askPeople = (text: Parameters<typeof getText>[0]): ServerError => ({
  error_code: UNDECIDED,
  error_description: getText(text),
});

/**
 * What is sent of an entry that nobody is looking at: with the answers that colleagues have given
 * since. Undefined if the server has everything. Rejects if people have to decide, because it would
 * replace something. `isLate`: the server takes no sections any more.
 */
export const complete = async (
  entry: QueueEntry,
  isLate = false,
): Promise<Submission | undefined> => {
  const { data, seen, isFresh, isForced, at } = entry;
  const body = data.checklistBody;
  const isRepeated = entry.isRepeated || !(isWhole(entry) || isLate);
  const looking = findCopy(body, { ...filledForOf(entry), isRepeated }, LONG);
  const { copy } = (isForced ? await tryFor(looking, LONG) : await looking) ?? {};
  if (!copy) return data;

  const answers = getAnswers(body);
  const { changes } = await compare(answers, copy, { seen: seen ?? {}, savedAt: at });
  const keysOf = (wanted: Change) =>
    changes.flatMap(([key, change]) => (change === wanted ? [key] : []));
  const [own, newer, disputed] = [keysOf('here'), keysOf('there'), keysOf('both')];
  const hasAll = changes.length === Object.keys(answers).length;
  if (copy.isCompleted && hasAll && !own.length && !disputed.length) return undefined;
  if (!seen) return data;

  const isReplaced = disputed.length > 0 || (newer.length > 0 && isGateClosed(answers));
  const isDoubtful = copy.isCompleted || (isWhole(entry) && isReplaced);
  if (isDoubtful && !isForced) throw askPeople('filledMeanwhile');
  const taken = isWhole(entry) || isFresh ? newer : [...newer, ...disputed];
  const merged = withAllAnswers(
    body,
    Object.fromEntries(taken.map((key) => [key, copy.answers[key]])),
  );
  if (isWhole(entry) && taken.length > 0 && !canSubmit(merged)) {
    throw askPeople('incompleteMeanwhile');
  }
  return { ...data, checklistBody: toPost(merged) };
};

/** Notes in the form what happens to a section: it is being sent, or the server has accepted it. */
export const noteSection = async (
  { draft, data }: QueueEntry,
  sent: Submission,
  note: typeof noteSaved | typeof noteSent,
) => {
  // Without a draft the form was submitted.
  if (!draft || !isTyped(getStore().getState(), openNotes(draft))) return;
  const all = getAnswers(sent.checklistBody);
  // The others are newer ones of colleagues, which aren't in the form.
  const own = Object.entries(getAnswers(data.checklistBody)).filter(
    ([key, answer]) => all[key] === answer,
  );
  const notes = openNotes(draft);
  notes.set('seen', note(notes.get('seen'), await textsOf(Object.fromEntries(own))));
  notes.set('savedAt', Date.now());
};
