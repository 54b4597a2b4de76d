import { useMemo } from 'react';
import { getLoggedInEmpId } from '@/core/session';
import { LOGIN_USER_SUCCESS } from '@/core/sessionActions';
import { type AppState, getStore } from '@/core/store';
import {
  DISCARD_DRAFT,
  DRAFT_SENDING,
  discardDraft,
  FORM_RELEASED,
  type SentWrite,
  WRITE_DOUBTED,
  WRITE_REFUSED,
  WRITE_SENT,
} from './formActions';
import { useAppState } from './hooks';
import { defineSlice } from './slice';

export { discardDraft, markSending } from './formActions';

interface DraftState {
  /**
   * What was typed, by draft and field. Each is saved by itself: a key stroke writes no photos that
   * lie beside it.
   */
  typed: Record<string, { value: unknown; changedAt: number }>;
  /** Drafts that are being sent. */
  sending: Record<string, boolean>;
  /**
   * What was sent of them and not answered. While nobody knows whether it has arrived, the form is
   * locked; what is missing on the server is looked for once more before the form is sent again.
   */
  unanswered: Record<string, { write: SentWrite; isMissing?: boolean } | undefined>;
  /** Those whose answer was lost. */
  doubtful: Record<string, boolean>;
}

declare module '@/core/store' {
  interface AppState {
    draftState: DraftState;
  }
}

const SET_DRAFT_FIELD = 'SET_DRAFT_FIELD';

/** Whoever has not come back to a form after a month will not. */
const KEPT_FOR = 30 * 24 * 3600 * 1000;

/** Begins the drafts of people who are not signed in. */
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

export const drafts = defineSlice<DraftState>({
  name: 'draftState',
  initial: { typed: {}, sending: {}, unanswered: {}, doubtful: {} },
  entries: ['typed'],
  transient: ['sending', 'doubtful'],
  on: {
    [SET_DRAFT_FIELD]: ({ typed }, { id, field, value, now }) => ({
      typed: { ...typed, [keyOf(id, field)]: { value, changedAt: now } },
    }),
    [DISCARD_DRAFT]: ({ typed, unanswered }, { id, now }) => ({
      typed: withoutDraft(typed, id, now),
      unanswered: { ...unanswered, [id]: undefined },
    }),
    [DRAFT_SENDING]: ({ sending }, { id, isSending }) => ({
      sending: { ...sending, [id]: isSending },
    }),
    [WRITE_SENT]: ({ unanswered }, { id, write }) => ({
      unanswered: { ...unanswered, [id]: { write } },
    }),
    [WRITE_REFUSED]: ({ unanswered }, { id }) => ({
      unanswered: { ...unanswered, [id]: undefined },
    }),
    [FORM_RELEASED]: ({ unanswered }, { id }) => {
      const held = unanswered[id];
      return held ? { unanswered: { ...unanswered, [id]: { ...held, isMissing: true } } } : {};
    },
    [WRITE_DOUBTED]: ({ doubtful }, { id, isDoubtful }) => ({
      doubtful: { ...doubtful, [id]: isDoubtful },
    }),
    // What somebody has typed without signing in is not for those who come after.
    [LOGIN_USER_SUCCESS]: ({ typed }) => {
      const fields = Object.entries(typed);
      const owned = fields.filter(([key]) => !key.startsWith(NOBODY));
      return owned.length < fields.length ? { typed: Object.fromEntries(owned) } : {};
    },
  },
  // Each draft waits for the employee who typed it.
  forNextEmployee: (state) => state,
});

/** True until it is known what has become of what was sent: nothing may be changed or sent again. */
export const isBeingSent = ({ draftState }: AppState, id: string) => {
  const held = draftState.unanswered[id];
  return draftState.sending[id] || (held !== undefined && !held.isMissing);
};

/** Also for whoever has left meanwhile and comes back. */
export const useIsSending = ({ id }: { id: string }) =>
  useAppState((state) => isBeingSent(state, id));

export interface Draft<Fields extends object> {
  id: string;
  /** What the form starts from. */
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

/** What a form's write names as its `form`; also for writes without fields, such as an approval. */
export const getFormId = (name: string) => `${getLoggedInEmpId()} ${name}`;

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
      // Text boxes tell their text again when they are left: that answers nothing.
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

/** Whether anything was typed that nobody has sent or given up. */
export const isTyped = ({ draftState }: AppState, { id }: { id: string }) =>
  Object.keys(draftState.typed).some((key) => draftOf(key) === id);

/** What a check says of the whole form. Whoever shows it is redrawn only when that changes. */
export const useCheck = <Fields extends object>(
  draft: Draft<Fields>,
  check: (form: Fields) => boolean,
) => useAppState(() => check(draft.read()));

/** A field's value and its setter. A key stroke draws only those anew that read its field. */
export const useField = <Fields extends object, Name extends keyof Fields>(
  draft: Draft<Fields>,
  field: Name,
) => {
  const value = useAppState((state) => fieldOf(state, draft, field));
  const set = (next: Exclude<Fields[Name], undefined>) => draft.set(field, next);
  return [value, set] as const;
};
