import type { Seen } from '@/core/utils/merge';
import type { Submission } from './records';
import { getToday } from './rules';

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
  /** How often it got no answer. It is sent again by itself, unless people decide otherwise. */
  tries?: number;
  /**
   * For a checklist that can be filled several times: the server's last record before it was sent.
   */
  before?: string;
  /** Why it isn't sent by itself any more. People can look at it, send it or discard it. */
  refusal?: string;
  /** It may replace answers of colleagues, or be sent twice. */
  isUndecided?: boolean;
  /** People have decided to send it all the same. */
  isForced?: boolean;
  /** The draft with the same answers, if the form is still open or was opened again. */
  form?: string;
  /** The draft that the section belongs to. */
  draft?: string;
  /** The section is sent as soon as people have left it. Later, newer answers of others count. */
  isFresh?: boolean;
  /** What the server had when people filled it. */
  seen?: Seen;
  /** The checklist's frequency. */
  frequency?: string | null;
  /** The checklist can be filled several times, so this doesn't replace the one before. */
  isRepeated?: boolean;
}

export type Queue = Record<string, QueueEntry>;

export type Unsent = Pick<
  QueueEntry,
  'type' | 'owner' | 'data' | 'draft' | 'seen' | 'frequency' | 'isRepeated'
>;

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

const nameOf = ({ checklistBody }: Submission) => checklistBody.Header.ChecklistName;

const documentOf = ({ owner, data }: QueueEntry) =>
  JSON.stringify([owner, data.storeId, data.date, nameOf(data)]);

/** Whether both are of the same employee and checklist, store and day. */
export const isAboutSame = (one: QueueEntry, other: QueueEntry) =>
  documentOf(one) === documentOf(other);

const isSectionOf = (entry: QueueEntry, other: QueueEntry) =>
  isWhole(entry) && !isWhole(other) && other.at <= entry.at && isAboutSame(entry, other);

/**
 * Newer answers replace older ones. For checklists that can be filled several times, each submission
 * has its own entry once its form is closed.
 */
export const createEntry = (queue: Queue, unsent: Unsent, now: number): QueueEntry => {
  // Always later than all others, even if the clock was set back.
  const at = Math.max(now, ...Object.values(queue).map((entry) => entry.at + 1));
  const key = generateCombinedIdentifier(unsent);
  const inForm = Object.values(queue).find(
    (entry) => entry.form && generateCombinedIdentifier(entry) === key,
  );
  const id = inForm?.id ?? (unsent.isRepeated && isWhole(unsent) ? `${key}_${at}` : key);
  const { before, isUndecided, at: first = at } = queue[id] ?? {};
  // People know that it may have arrived before, and send it all the same.
  const isForced = unsent.isRepeated && isUndecided;
  return { ...unsent, id, at: isWhole(unsent) ? at : first, before, isForced };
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
        entry.isSyncing ? { ...entry, isSyncing: false, isFresh: false, form: undefined } : entry,
      ]),
  );

/** The entries that are sent by themselves: not those that are open in a form or were refused. */
export const getWaiting = (queue: Queue, owner: string | null) =>
  Object.values(queue)
    .filter((entry) => entry.owner === owner && !entry.isSyncing && !entry.form && !entry.refusal)
    .sort((one, other) => one.at - other.at);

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

/** Whether people should decide what happens to an entry. The first failure may be over soon. */
export const isStuck = (entry: QueueEntry) =>
  entry.refusal !== undefined || (isWhole(entry) && (entry.tries ?? 0) > 1);

interface Submitted {
  owner: string | null;
  name: string;
  /** Unset for any store. */
  storeId?: string;
}

/**
 * The last complete checklist that is not confirmed, or a section that people should know about. One
 * in an open form counts once it was refused.
 */
export const getSubmitted = (queue: Queue, { owner, name, storeId }: Submitted) =>
  Object.values(queue)
    .filter((entry) => entry.owner === owner && nameOf(entry.data) === name)
    .filter((entry) => entry.refusal || (isWhole(entry) && !entry.form))
    .filter(({ data }) => !storeId || data.storeId === storeId)
    .sort((one, other) => one.at - other.at)
    .at(-1);
