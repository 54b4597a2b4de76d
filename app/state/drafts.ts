import { useMemo } from 'react';
import { getLoggedInEmpId } from '@/core/session';
import { LOGIN_USER_SUCCESS, LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import { type AppAction, type AppState, getStore } from '@/core/store';
import { getServerTime } from '@/network/serverClock';
import {
  DISCARD_DRAFT,
  type Doubt,
  DRAFT_SENDING,
  discardDraft,
  RECORD_CLAIMED,
  SEND_AGAIN,
  type SentWrite,
  WRITE_DOUBTED,
  WRITE_DROPPED,
  WRITE_SEEN,
  WRITE_SENT,
} from './formActions';
import { useAppState } from './hooks';
import { defineSlice } from './slice';

export { discardDraft, markSending } from './formActions';

interface DraftState {
  /**
   * The typed values by draft and field. Each is saved separately, so that a key stroke doesn't
   * write the photos beside it.
   */
  typed: Record<string, { value: unknown; changedAt: number }>;
  /** Drafts with a request under way. */
  sending: Record<string, boolean>;
  /** Writes without an answer so far, by draft. */
  awaited: Record<string, SentWrite | undefined>;
  /** Those whose answer was lost, while the app searches for them. */
  doubts: Record<string, Doubt | undefined>;
  /** Ids of the latest records that writes of this phone have made. */
  claimed: unknown[];
}

declare module '@/core/store' {
  interface AppState {
    draftState: DraftState;
  }
}

const SET_DRAFT_FIELD = 'SET_DRAFT_FIELD';

/** Drafts older than a month are dropped. */
const KEPT_FOR = 30 * 24 * 3600 * 1000;

/** Key prefix of drafts that were typed without signing in. */
const NOBODY = `${null} `;

const keyOf = (draft: string, field: PropertyKey) => `${draft}\n${String(field)}`;
const draftOf = (key: string) => key.slice(0, key.indexOf('\n'));

const withoutDraft = (typed: DraftState['typed'], draft: string, now: number) => {
  const fields = Object.entries(typed);
  const live = new Set(
    fields.filter(([, { changedAt }]) => now - changedAt < KEPT_FOR).map(([key]) => draftOf(key)),
  );
  live.delete(draft);
  return Object.fromEntries(fields.filter(([key]) => live.has(draftOf(key))));
};

const withoutNobody = <Value>(all: Record<string, Value>) => {
  const entries = Object.entries(all);
  const owned = entries.filter(([key]) => !key.startsWith(NOBODY));
  return owned.length < entries.length ? Object.fromEntries(owned) : all;
};

const withoutWrite = ({ awaited, doubts }: DraftState, { id }: AppAction) => ({
  awaited: { ...awaited, [id]: undefined },
  doubts: { ...doubts, [id]: undefined },
});

const markSeen = ({ awaited }: DraftState, id: string, isSeen: boolean) => {
  const write = awaited[id];
  return { awaited: { ...awaited, [id]: write && { ...write, isSeen } } };
};

/** Look-ups only find recent records. */
const MOST_CLAIMED = 50;

export const drafts = defineSlice<DraftState>({
  name: 'draftState',
  initial: { typed: {}, sending: {}, awaited: {}, doubts: {}, claimed: [] },
  entries: ['typed'],
  transient: ['sending', 'doubts'],
  on: {
    [SET_DRAFT_FIELD]: ({ typed }, { id, field, value, now }) => ({
      typed: { ...typed, [keyOf(id, field)]: { value, changedAt: now } },
    }),
    [DISCARD_DRAFT]: (state, action) => ({
      typed: withoutDraft(state.typed, action.id, action.now),
      ...withoutWrite(state, action),
    }),
    [DRAFT_SENDING]: ({ sending }, { id, isSending }) => ({
      sending: { ...sending, [id]: isSending },
    }),
    [WRITE_SENT]: ({ awaited }, { id, write }) => ({ awaited: { ...awaited, [id]: write } }),
    [WRITE_DROPPED]: withoutWrite,
    [WRITE_DOUBTED]: ({ doubts }, { id, doubt }) => ({ doubts: { ...doubts, [id]: doubt } }),
    [WRITE_SEEN]: (state, { id }) => markSeen(state, id, true),
    [SEND_AGAIN]: (state, { id }) => ({
      doubts: { ...state.doubts, [id]: undefined },
      ...markSeen(state, id, false),
    }),
    [RECORD_CLAIMED]: ({ claimed }, { record }) => ({
      claimed: [record, ...claimed].slice(0, MOST_CLAIMED),
    }),
    // What was typed before signing in is not shown to the next person.
    [LOGIN_USER_SUCCESS]: ({ typed, awaited }) => ({
      typed: withoutNobody(typed),
      awaited: withoutNobody(awaited),
    }),
    // The searches end with the session.
    [LOGOUT_ACTION_SUCCESS]: () => ({ doubts: {} }),
  },
  // Each draft waits for the employee who typed it.
  forNextEmployee: (state) => state,
});

/** The form can't be changed or sent meanwhile. */
export const isBeingSent = ({ draftState }: AppState, id: string) =>
  Boolean(draftState.sending[id]);

/** After this time people are only told that an answer was lost. */
const OLD = 3600 * 1000;

/** Whether it makes sense to search the server for a write. */
export const isRecent = ({ sentAt }: SentWrite) => Math.abs(getServerTime() - sentAt) < OLD;

/** Also true for people who have left the form and come back. */
export const useIsSending = ({ id }: { id: string }) =>
  useAppState((state) => isBeingSent(state, id));

export interface Draft<Fields extends object> {
  id: string;
  /** Values of fields that were not changed. */
  initial: Fields;
  /** All fields as they stand now. */
  read: () => Fields;
  get: <Name extends keyof Fields>(field: Name) => Fields[Name];
  /** Null empties a field: undefined would not be saved. */
  set: <Name extends keyof Fields>(field: Name, value: Exclude<Fields[Name], undefined>) => void;
  /** For a form that was sent or given up. */
  discard: () => void;
}

const fieldOf = <Fields, Name extends keyof Fields>(
  { draftState }: AppState,
  { id, initial }: { id: string; initial: Fields },
  field: Name,
) => {
  const typed = draftState.typed[keyOf(id, field)];
  return typed ? (typed.value as Fields[Name]) : initial[field];
};

/**
 * The id that a write names as its `form`. Writes without fields, such as an approval, have one,
 * too.
 */
export const getFormId = (name: string) => `${getLoggedInEmpId()} ${name}`;

/** The forms that this employee has sent without an answer so far. */
export const findAwaited = ({ draftState }: AppState) =>
  Object.entries(draftState.awaited).flatMap(([id, write]) =>
    write && id.startsWith(getFormId('')) ? [id] : [],
  );

export const openDraft = <Fields extends object>(form: string, initial: Fields): Draft<Fields> => {
  const id = getFormId(form);
  const { getState, dispatch } = getStore();
  const get = <Name extends keyof Fields>(field: Name) =>
    fieldOf(getState(), { id, initial }, field);
  return {
    id,
    initial,
    get,
    read: () => {
      const typed = Object.entries(getState().draftState.typed)
        .filter(([key]) => draftOf(key) === id)
        .map(([key, { value }]) => [key.slice(keyOf(id, '').length), value]);
      return { ...initial, ...Object.fromEntries(typed) };
    },
    set: (field, value) => {
      if (isBeingSent(getState(), id)) return;
      // Text boxes report their text again on blur: that is no change.
      if (JSON.stringify(value) === JSON.stringify(get(field))) return;
      dispatch({ type: SET_DRAFT_FIELD, id, field, value, now: Date.now() });
    },
    discard: () => {
      if (!isBeingSent(getState(), id)) dispatch(discardDraft(id));
    },
  };
};

/**
 * A form whose answers survive a killed app and wait for whoever typed them. The name finds them
 * again, so it holds whatever sets the form apart: a checklist's name, its store and its due date.
 * Only what was typed is kept: the rest is as `initial` has it when the form is next opened.
 */
export const useDraft = <Fields extends object>(form: string, initial: Fields) =>
  useMemo(() => openDraft(form, initial), [form, initial]);

/** Whether the draft has changes that were neither sent nor discarded. */
export const isTyped = ({ draftState }: AppState, { id }: { id: string }) =>
  Object.keys(draftState.typed).some((key) => draftOf(key) === id);

/** The result of a check of the whole form. Redraws only when the result changes. */
export const useCheck = <Fields extends object>(
  draft: Draft<Fields>,
  check: (form: Fields) => boolean,
) => useAppState(() => check(draft.read()));

/** A field's value and setter. A key stroke redraws only the components that read this field. */
export const useField = <Fields extends object, Name extends keyof Fields>(
  draft: Draft<Fields>,
  field: Name,
) => {
  const value = useAppState((state) => fieldOf(state, draft, field));
  const set = (next: Exclude<Fields[Name], undefined>) => draft.set(field, next);
  return [value, set] as const;
};
