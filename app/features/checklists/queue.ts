import type { Seen } from '@/core/utils/merge';
import type { FilledFor, Submission } from './records';
import { getPeriod } from './rules';

export const UPDATE_CHECK_LIST_ACTION = 'UPDATE_CHECK_LIST_ACTION';
export const UPDATE_PARTIAL_CHECK_LIST_ACTION = 'UPDATE_PARTIAL_CHECK_LIST_ACTION';

/** What people have submitted, until the server has accepted it. See `workflows.ts`. */
export interface QueueEntry extends Pick<FilledFor, 'frequency' | 'isRepeated'> {
  /** For a complete checklist that of the draft with later corrections. */
  id: string;
  /** A complete checklist or one section. */
  type: typeof UPDATE_CHECK_LIST_ACTION | typeof UPDATE_PARTIAL_CHECK_LIST_ACTION;
  /** Only this employee's session may send it. */
  owner: string;
  /** With addresses instead of photos. */
  data: Submission;
  /** When people submitted it. */
  at: number;
  /** What the server had when people filled it. */
  seen?: Seen;
  isSyncing?: boolean;
  /** It is sent as soon as people have left it. Later, newer answers of others count. */
  isFresh?: boolean;
  /** Why people have to decide what happens to it. It isn't sent before. */
  refusal?: string;
  /**
   * The server's record that people were told of, or `WITHOUT_LOOK`. Without a `refusal` they have
   * decided to send it all the same.
   */
  shown?: string;
  /** For a checklist that can be filled several times: the last record before it was sent. */
  before?: string;
  /** For such a one: when its answer was last awaited. */
  awaitedAt?: number;
}

/** People have decided to send it although nobody tells what the server has. */
export const WITHOUT_LOOK = 'without a look';

export type Queue = Record<string, QueueEntry>;

export const isWhole = ({ type }: Pick<QueueEntry, 'type'>) => type === UPDATE_CHECK_LIST_ACTION;

/** What an entry was filled for. */
export const filledForOf = (entry: Omit<QueueEntry, 'id'>): FilledFor => ({
  storeId: entry.data.storeId,
  date: entry.data.date,
  frequency: entry.frequency,
  isRepeated: entry.isRepeated,
  sentAt: isWhole(entry) ? entry.at : undefined,
});

interface Checklist extends FilledFor {
  owner: string | null;
  name: string;
}

/** Whether an entry is of this employee and checklist, store and period. */
export const isOf = (entry: QueueEntry, { owner, name, storeId, date, frequency }: Checklist) =>
  entry.owner === owner &&
  entry.data.checklistBody.Header.ChecklistName === name &&
  entry.data.storeId === storeId &&
  getPeriod(entry.data.date, frequency) === getPeriod(date, frequency);

/** Whether an entry is of the same checklist as a complete one. */
const isBeside = (entry: QueueEntry, whole: QueueEntry) => {
  const name = whole.data.checklistBody.Header.ChecklistName;
  return isWhole(whole) && isOf(entry, { ...filledForOf(whole), owner: whole.owner, name });
};

/** Whether a complete checklist has the answers of this section, or newer ones. */
const isSectionOf = (section: QueueEntry, whole: QueueEntry) =>
  !isWhole(section) && section.at <= whole.at && isBeside(section, whole);

/** The server only tells the last record, so each submission waits until the one before has arrived. */
const isAfter = (entry: QueueEntry, whole: QueueEntry) =>
  isWhole(entry) && entry.at > whole.at && isBeside(entry, whole);

/** False if newer answers have replaced the entry. */
const isHeld = (queue: Queue, { id, data }: QueueEntry) => queue[id]?.data === data;

export const mark = (queue: Queue, entry: QueueEntry, marks: Partial<QueueEntry>): Queue =>
  isHeld(queue, entry) ? { ...queue, [entry.id]: { ...queue[entry.id], ...marks } } : queue;

/** Removes an entry. A complete checklist takes its older sections with it. */
export const remove = (queue: Queue, entry: QueueEntry): Queue =>
  Object.fromEntries(
    Object.entries(queue).filter(([id, other]) =>
      id === entry.id ? !isHeld(queue, entry) : !isSectionOf(other, entry),
    ),
  );

/** Without a connection, or after a restart, nothing is on its way any more. */
export const recover = (queue: Queue): Queue =>
  Object.fromEntries(
    Object.entries(queue).map(([id, entry]) => [
      id,
      entry.isSyncing || entry.isFresh ? { ...entry, isSyncing: false, isFresh: false } : entry,
    ]),
  );

/** A time of its own for each entry, later than all others, even if the clock was set back. */
export const getNextTime = (queue: Queue) =>
  Math.max(Date.now(), ...Object.values(queue).map(({ at }) => at + 1));

/** What is sent by itself, in this order. A complete checklist brings its sections, too. */
export const getWaiting = (queue: Queue, owner: string | null) => {
  const waiting = Object.values(queue)
    .filter((entry) => entry.owner === owner && entry.refusal === undefined)
    .sort((one, other) => one.at - other.at);
  return waiting.filter(
    (entry) => !waiting.some((whole) => isSectionOf(entry, whole) || isAfter(entry, whole)),
  );
};

/** Whether people have decided about an entry meanwhile, or wait for another submission. */
export const givesWay = (queue: Queue, entry: QueueEntry) =>
  (isWhole(entry) && (!isHeld(queue, entry) || queue[entry.id].refusal !== undefined)) ||
  getWaiting(queue, entry.owner).some(
    (one) => isWhole(one) && one.isFresh && one.data !== entry.data,
  );
