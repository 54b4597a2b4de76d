import { handOver } from './document';
import type { ChecklistDocument, Question, Submission, ToDoItem } from './records';
import { getToday } from './rules';

export const UPDATE_CHECK_LIST_ACTION = 'UPDATE_CHECK_LIST_ACTION';
export const UPDATE_PARTIAL_CHECK_LIST_ACTION = 'UPDATE_PARTIAL_CHECK_LIST_ACTION';

/** Answers on their way to the server. They are kept until it has said that it has them. */
export interface QueueEntry {
  id: string;
  /** A whole checklist, or one section of it. */
  type: typeof UPDATE_CHECK_LIST_ACTION | typeof UPDATE_PARTIAL_CHECK_LIST_ACTION;
  /** Nobody else on this phone sends it. */
  owner: string;
  /** With addresses in place of photos. */
  data: Submission;
  /** They go in this order. */
  at: number;
  isSyncing?: boolean;
  /** It went out before, and nobody knows whether it has arrived. */
  wasSent?: boolean;
  /** So did one with the same words and other photos: nobody can tell which of them has arrived. */
  hasTwin?: boolean;
  /** Why the server has not taken it. */
  refusal?: string;
  /** The draft of the form that holds the same answers: people are to send them from there. */
  form?: string;
  /** The name of the draft that a section is a part of. */
  draft?: string;
}

export type Queue = Record<string, QueueEntry>;

type Unsent = Pick<QueueEntry, 'type' | 'owner' | 'data' | 'draft'>;

/** Tells whose answers to what they are: a store, a day, a checklist, and maybe one section of it. */
export const generateCombinedIdentifier = ({ type, owner, data }: Unsent): string => {
  const { storeId, date, checklistBody } = data;
  const { Header, ChecklistDetails } = checklistBody;
  const section =
    type === UPDATE_PARTIAL_CHECK_LIST_ACTION && ChecklistDetails.sections?.[0]?.sectionName;
  return [owner, storeId, date, Header.ChecklistName, ...(section ? [section] : []), type].join(
    '_',
  );
};

const isSame = ({ checklistBody: one }: Submission, { checklistBody: other }: Submission) =>
  JSON.stringify([one.ChecklistDetails, one.ConditionalQuestions]) ===
  JSON.stringify([other.ChecklistDetails, other.ConditionalQuestions]);

const haveSameWords = (one: Submission, other: Submission) =>
  getFingerprint(one.checklistBody).join() === getFingerprint(other.checklistBody).join();

/** What may have arrived already of answers that take the place of earlier ones. */
const sentBefore = (earlier: QueueEntry | undefined, data: Submission): Partial<QueueEntry> => {
  if (!earlier?.wasSent && !earlier?.isSyncing && !earlier?.hasTwin) return {};
  return isSame(earlier.data, data)
    ? { wasSent: true, hasTwin: earlier.hasTwin }
    : { hasTwin: haveSameWords(earlier.data, data) };
};

/**
 * Later answers take the place of earlier ones. Only a checklist that may be filled several times
 * has an entry for each time, once its form is done with it.
 */
export const createEntry = (
  queue: Queue,
  unsent: Unsent,
  now: number,
  item?: ToDoItem,
): QueueEntry => {
  // Clocks are set back, too.
  const at = Math.max(now, ...Object.values(queue).map((entry) => entry.at + 1));
  const key = generateCombinedIdentifier(unsent);
  const isPartial = unsent.type === UPDATE_PARTIAL_CHECK_LIST_ACTION;
  const isOnce = isPartial || (item && item.isMultiRecordsAllowed !== 'Checked');
  const inForm = Object.values(queue).find(
    (entry) => entry.form && generateCombinedIdentifier(entry) === key,
  );
  const id = inForm?.id ?? (isOnce ? key : `${key}_${at}`);
  const earlier = queue[id];
  return {
    ...unsent,
    id,
    at: isPartial ? (earlier?.at ?? at) : at,
    ...sentBefore(earlier, unsent.data),
  };
};

/** Unless later answers have taken its place. */
const isHeld = (queue: Queue, { id, data }: QueueEntry) => queue[id]?.data === data;

export const mark = (queue: Queue, entry: QueueEntry, marks: Partial<QueueEntry>): Queue =>
  isHeld(queue, entry) ? { ...queue, [entry.id]: { ...queue[entry.id], ...marks } } : queue;

const nameOf = ({ checklistBody }: Submission) => checklistBody.Header.ChecklistName;

const documentOf = ({ owner, data }: QueueEntry) =>
  JSON.stringify([owner, data.storeId, data.date, nameOf(data)]);

/** The server has it; with a whole checklist it needs no section any more that still waits. */
export const remove = (queue: Queue, entry: QueueEntry): Queue => {
  const isWhole = entry.type === UPDATE_CHECK_LIST_ACTION;
  return Object.fromEntries(
    Object.entries(queue).filter(([, other]) => {
      if (other.id === entry.id) return !isHeld(queue, entry);
      const isSection = other.type === UPDATE_PARTIAL_CHECK_LIST_ACTION && other.at <= entry.at;
      return !(isWhole && isSection && documentOf(other) === documentOf(entry));
    }),
  );
};

const MONTH = 30 * 24 * 3600 * 1000;

/** After a restart: nothing is on its way any more, and forms that were sending are closed. */
export const recover = (queue: Queue, now: number): Queue =>
  Object.fromEntries(
    Object.entries(queue)
      .filter(([, { form, isSyncing, at }]) => !form || isSyncing || now - at < MONTH)
      .map(([id, entry]) => [
        id,
        entry.isSyncing ? { ...entry, isSyncing: false, wasSent: true, form: undefined } : entry,
      ]),
  );

/** What an employee has on the way, but for what stands in a form again and was not refused. */
const getUnsent = (queue: Queue, owner: string | null): QueueEntry[] =>
  Object.values(queue)
    .filter((entry) => entry.owner === owner && (!entry.form || entry.refusal))
    .sort((one, other) => one.at - other.at);

export const getWaiting = (queue: Queue, owner: string | null) =>
  getUnsent(queue, owner).filter(({ isSyncing, form }) => !isSyncing && !form);

/**
 * Whether a checklist, or also one section of it, is being sent for somebody: one of today, or by a
 * form that they have left.
 */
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

/** A document shows what its own store has waiting for the day: the server doesn't know it yet. */
export const withWaiting = (
  document: ChecklistDocument,
  queue: Queue,
  { owner, storeId, date }: { owner: string | null; storeId: unknown; date: unknown },
): ChecklistDocument =>
  getUnsent(queue, owner)
    // A checklist that may be filled several times is filled anew, unless it was refused.
    .filter((entry) => entry.refusal || entry.id === generateCombinedIdentifier(entry))
    .filter(({ data }) => data.storeId === storeId && data.date === date)
    .reduce((filled, { data }) => handOver(filled, data), document);

interface Submitted {
  owner: string | null;
  name: string;
  /** Of any store if unset. */
  storeId?: string;
  date: string;
}

/**
 * The last whole checklist that the server has not taken yet. What was refused in its form, or has
 * been looked through there since, is of interest on its own day only.
 */
export const getSubmitted = (queue: Queue, { owner, name, storeId, date }: Submitted) =>
  getUnsent(queue, owner)
    .filter(({ type, data }) => type === UPDATE_CHECK_LIST_ACTION && nameOf(data) === name)
    .filter(({ form, data }) => !form || data.date === date)
    .filter(({ data }) => !storeId || data.storeId === storeId)
    .at(-1);

// Whether the server has got a checklist whose sending was cut off

const answersIn = (questions: (Question | undefined)[] | undefined): string[] =>
  (questions ?? []).flatMap((question) => {
    if (!question) return [];
    const { id, inputValue, detailsYes, detailsNo, details, comment } = question;
    return [
      JSON.stringify([id, inputValue ?? '']),
      ...[detailsYes, detailsNo, details, [comment]].flatMap(answersIn),
    ];
  });

/** The answers in words and figures; photos come back in another form. */
export const getFingerprint = ({
  ChecklistDetails,
  ConditionalQuestions,
  ExecuterDatails,
}: ChecklistDocument) => {
  const { items = [], sections = [] } = ChecklistDetails;
  const questions = [
    ...(ConditionalQuestions ?? []),
    ...items,
    ...sections.flatMap(({ items = [] }) => items),
  ];
  return [String(ExecuterDatails?.EmpID), ...answersIn(questions)];
};
