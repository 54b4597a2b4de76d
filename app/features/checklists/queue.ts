import { getAnswers, questionsOf, withSaved } from './document';
import type { ChecklistDocument, Question, Submission, ToDoItem } from './records';
import { getToday, isRepeatable } from './rules';

export const UPDATE_CHECK_LIST_ACTION = 'UPDATE_CHECK_LIST_ACTION';
export const UPDATE_PARTIAL_CHECK_LIST_ACTION = 'UPDATE_PARTIAL_CHECK_LIST_ACTION';

/** Answers that are being sent. They stay in the queue until the server has confirmed them. */
export interface QueueEntry {
  id: string;
  /** A complete checklist or one section. */
  type: typeof UPDATE_CHECK_LIST_ACTION | typeof UPDATE_PARTIAL_CHECK_LIST_ACTION;
  /** Only this employee's session may send it. */
  owner: string;
  /** With addresses instead of photos. */
  data: Submission;
  /** The time, which decides the order. */
  at: number;
  isSyncing?: boolean;
  /** It was sent before, and the outcome is unknown. */
  wasSent?: boolean;
  /**
   * An earlier version with the same texts but other photos was also sent. A look-up can't
   * distinguish them.
   */
  hasTwin?: boolean;
  /** Why the server has refused it. */
  refusal?: string;
  /** The draft with the same answers, if the form is still open or was opened again. */
  form?: string;
  /** The draft that the section belongs to. */
  draft?: string;
  /** The questions that were changed in this form. The others may be outdated. */
  changed?: string[];
  /** The checklist's frequency. */
  frequency?: string | null;
}

export type Queue = Record<string, QueueEntry>;

type Unsent = Pick<QueueEntry, 'type' | 'owner' | 'data' | 'draft' | 'changed' | 'frequency'>;

/** A key made of the employee, store, day, checklist and section. */
export const generateCombinedIdentifier = ({ type, owner, data }: Unsent): string => {
  const { storeId, date, checklistBody } = data;
  const { Header, ChecklistDetails } = checklistBody;
  const section =
    type === UPDATE_PARTIAL_CHECK_LIST_ACTION && ChecklistDetails.sections?.[0]?.sectionName;
  return [owner, storeId, date, Header.ChecklistName, ...(section ? [section] : []), type].join(
    '_',
  );
};

export const isWhole = ({ type }: Pick<QueueEntry, 'type'>) => type === UPDATE_CHECK_LIST_ACTION;

/** A complete checklist that doesn't replace the one before. */
export const standsAlone = (entry: QueueEntry) => entry.id !== generateCombinedIdentifier(entry);

const isSame = ({ checklistBody: one }: Submission, { checklistBody: other }: Submission) =>
  JSON.stringify([one.ChecklistDetails, one.ConditionalQuestions]) ===
  JSON.stringify([other.ChecklistDetails, other.ConditionalQuestions]);

const haveSameWords = (one: Submission, other: Submission) =>
  getFingerprint(one.checklistBody).join() === getFingerprint(other.checklistBody).join();

/** What is known of earlier versions that were sent. */
const sentBefore = (earlier: QueueEntry | undefined, data: Submission): Partial<QueueEntry> => {
  if (!earlier?.wasSent && !earlier?.isSyncing && !earlier?.hasTwin) return {};
  return isSame(earlier.data, data)
    ? { wasSent: true, hasTwin: earlier.hasTwin }
    : { hasTwin: haveSameWords(earlier.data, data) };
};

/** Whether a submission replaces the one before. */
export const replacesEarlier = (item?: ToDoItem) => item !== undefined && !isRepeatable(item);

const nameOf = ({ checklistBody }: Submission) => checklistBody.Header.ChecklistName;

const documentOf = ({ owner, data }: QueueEntry) =>
  JSON.stringify([owner, data.storeId, data.date, nameOf(data)]);

const isSectionOf = (entry: QueueEntry, other: QueueEntry) =>
  isWhole(entry) &&
  !isWhole(other) &&
  other.at <= entry.at &&
  documentOf(other) === documentOf(entry);

/**
 * Newer answers replace older ones. For checklists that can be filled several times a day, each
 * submission has its own entry once its form is closed.
 */
export const createEntry = (
  queue: Queue,
  unsent: Unsent,
  now: number,
  item?: ToDoItem,
): QueueEntry => {
  // Always later than all others, even if the clock was set back.
  const at = Math.max(now, ...Object.values(queue).map((entry) => entry.at + 1));
  const key = generateCombinedIdentifier(unsent);
  const isPartial = unsent.type === UPDATE_PARTIAL_CHECK_LIST_ACTION;
  const replaces = isPartial || replacesEarlier(item);
  const inForm = Object.values(queue).find(
    (entry) => entry.form && generateCombinedIdentifier(entry) === key,
  );
  const id = inForm?.id ?? (replaces ? key : `${key}_${at}`);
  const earlier = queue[id];
  const entry: QueueEntry = {
    ...unsent,
    id,
    at: isPartial ? (earlier?.at ?? at) : at,
    ...sentBefore(earlier, unsent.data),
  };
  // The sections of a whole checklist may still be waiting.
  const before = Object.values(queue).filter((one) => one === earlier || isSectionOf(entry, one));
  const changed = [...before, unsent].flatMap((one) => one.changed ?? []);
  return unsent.changed ? { ...entry, changed } : entry;
};

/** False if newer answers have replaced the entry. */
const isHeld = (queue: Queue, { id, data }: QueueEntry) => queue[id]?.data === data;

export const mark = (queue: Queue, entry: QueueEntry, marks: Partial<QueueEntry>): Queue =>
  isHeld(queue, entry) ? { ...queue, [entry.id]: { ...queue[entry.id], ...marks } } : queue;

/** Removes a confirmed entry. A complete checklist also replaces its waiting sections. */
export const remove = (queue: Queue, entry: QueueEntry): Queue =>
  Object.fromEntries(
    Object.entries(queue).filter(([, other]) =>
      other.id === entry.id ? !isHeld(queue, entry) : !isSectionOf(entry, other),
    ),
  );

const MONTH = 30 * 24 * 3600 * 1000;

/** After a restart nothing is being sent, and no form is open. */
export const recover = (queue: Queue, now: number): Queue =>
  Object.fromEntries(
    Object.entries(queue)
      .filter(([, { form, isSyncing, at }]) => !form || isSyncing || now - at < MONTH)
      .map(([id, entry]) => [
        id,
        entry.isSyncing ? { ...entry, isSyncing: false, wasSent: true, form: undefined } : entry,
      ]),
  );

/** The entries to send. Skips those that are open in a form, unless they were refused. */
const getUnsent = (queue: Queue, owner: string | null): QueueEntry[] =>
  Object.values(queue)
    .filter((entry) => entry.owner === owner && (!entry.form || entry.refusal))
    .sort((one, other) => one.at - other.at);

export const getWaiting = (queue: Queue, owner: string | null) =>
  getUnsent(queue, owner).filter(({ isSyncing, form }) => !isSyncing && !form);

/** Whether a checklist or one of its sections is being sent for this employee. */
export const isSyncingForChecklist = (
  queue: Queue,
  { owner, name, isWhole }: { owner: string | null; name: string; isWhole: boolean },
) =>
  Object.values(queue).some(
    ({ isSyncing, form, data, ...entry }) =>
      isSyncing &&
      (!isWhole || entry.type === UPDATE_CHECK_LIST_ACTION) &&
      entry.owner === owner &&
      (form || data.date === getToday()) &&
      nameOf(data) === name,
  );

/**
 * Adds waiting answers of the same store and day to a document, because the server doesn't have
 * them yet.
 */
export const withWaiting = (
  document: ChecklistDocument,
  queue: Queue,
  { owner, storeId, date }: { owner: string | null; storeId: unknown; date: unknown },
): ChecklistDocument =>
  getUnsent(queue, owner)
    // Checklists that can be filled several times start empty, unless the last answers were
    // refused.
    .filter((entry) => entry.refusal || !standsAlone(entry))
    .filter(({ data }) => data.storeId === storeId && data.date === date)
    .reduce((filled, { data }) => withSaved(filled, data), document);

interface Submitted {
  owner: string | null;
  name: string;
  /** Unset for any store. */
  storeId?: string;
  date: string;
}

/**
 * The last complete checklist that is not confirmed. Refused ones that were opened again count only
 * on their own day.
 */
export const getSubmitted = (queue: Queue, { owner, name, storeId, date }: Submitted) =>
  getUnsent(queue, owner)
    .filter(({ type, data }) => type === UPDATE_CHECK_LIST_ACTION && nameOf(data) === name)
    .filter(({ form, data }) => !form || data.date === date)
    .filter(({ data }) => !storeId || data.storeId === storeId)
    .at(-1);

// Looking up whether a checklist has arrived

const answersIn = (questions: (Question | null | undefined)[] | null | undefined): string[] =>
  (questions ?? []).flatMap((question) => {
    if (!question) return [];
    const { id, inputValue, detailsYes, detailsNo, details, comment } = question;
    return [
      JSON.stringify([id, inputValue ?? '']),
      ...[detailsYes, detailsNo, details, [comment]].flatMap(answersIn),
    ];
  });

/** The answers without photos, because the server returns those in another format. */
export const getFingerprint = ({
  ChecklistDetails,
  ConditionalQuestions,
  ExecuterDatails,
}: ChecklistDocument) => {
  const { items, sections } = ChecklistDetails;
  const questions = [
    ...(ConditionalQuestions ?? []),
    ...(items ?? []),
    ...(sections ?? []).flatMap(questionsOf),
  ];
  return [String(ExecuterDatails?.EmpID), ...answersIn(questions)];
};

/**
 * The same of the questions that were changed: the others may have got a colleague's answers, unless
 * each submission counts by itself.
 */
export const getOwnFingerprint = (entry: QueueEntry) => {
  const { checklistBody } = entry.data;
  if (!entry.changed || standsAlone(entry)) return getFingerprint(checklistBody);
  const answers = getAnswers(checklistBody);
  const items = entry.changed.flatMap((key) => answers[key] ?? []);
  return getFingerprint({ ...checklistBody, ChecklistDetails: { items } });
};
