import type { Visit, VisitBody } from './records';

const NOTES = ['brightSpots', 'setbacksAndChallenges', 'growthIdeas', 'privateNotes'] as const;
const LISTS = { attachments: 'url', associatedTasks: 'taskId', associatedTickets: 'ticketId' };

/** Whether the server has all that was written here. */
export const hasNotes = (visit: Visit | null, own: VisitBody) =>
  NOTES.every((note) => !own[note] || visit?.[note] === own[note]);

type Entries = Record<string, unknown>[];

const entriesOf = (visit: object, list: string) => {
  const entries = (visit as Record<string, unknown>)[list];
  return (Array.isArray(entries) ? entries : []) as Entries;
};

/**
 * Two phones may hold the same visit: what only the other one has noted or added meanwhile stays.
 * `known` is the visit as this phone has found it, `latest` as the server has it now.
 */
export const withLatest = (own: VisitBody, known: Visit, latest: Visit): VisitBody => {
  if (latest.visitId !== own.visitId) return own;
  const notes = NOTES.filter((note) => latest[note] && own[note] === (known[note] ?? ''));
  const lists = Object.entries(LISTS).map(([list, id]) => {
    const held = entriesOf(own, list);
    const seen = new Set([...held, ...entriesOf(known, list)].map((entry) => entry[id]));
    return [list, [...held, ...entriesOf(latest, list).filter((entry) => !seen.has(entry[id]))]];
  });
  return {
    ...own,
    ...Object.fromEntries(notes.map((note) => [note, latest[note]])),
    ...Object.fromEntries(lists),
  };
};
