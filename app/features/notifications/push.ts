import { ShowToastMessage } from '@/components/messages/toast';
import { getFeatures } from '@/core/feature';
import { navigationReady } from '@/core/navigation';
import { getLoggedInEmpId } from '@/core/session';
import { type AppAction, type AppState, getStore } from '@/core/store';
import { getText } from '@/core/texts';
import type { LEADING_TYPES, NotificationIdentifier } from './labels';
import type { Redirection } from './state';

type By<Value> = Partial<Record<NotificationIdentifier, Value>>;

export type InboxTarget = 'audit_mystery' | 'olo' | 'inventory' | 'rainmode' | 'storebeat';

interface Push {
  /** Opens the screen for a notification type. */
  byType?: Partial<Record<(typeof LEADING_TYPES)[number], () => void>>;
  /** For the other notifications: selects by the title what the home opens. */
  byTitle?: By<() => void>;
  /**
   * Deselects the store of a district manager, because the message may be about any of their
   * stores.
   */
  showAllStores?: () => void;
  /** Opens the subject of an inbox entry. */
  byTarget?: Partial<Record<InboxTarget, (about: Redirection) => void>>;
  /** Data that a silent message refreshes, by its type. */
  silently?: By<{ isBusy: (state: AppState) => boolean; refresh: () => AppAction[] }>;
}

declare module '@/core/feature' {
  interface Feature {
    /** The feature's reactions to push messages. */
    push?: Push;
  }
}

type Table = keyof Omit<Push, 'showAllStores'>;
type Entry<Kind extends Table> =
  NonNullable<Push[Kind]> extends Partial<Record<string, infer Value>> ? Value : never;

/** Finds a feature's handler. The identifiers come from outside and may be anything. */
export const findPush = <Kind extends Table>(kind: Kind, identifier = '') => {
  const tables = getFeatures().map(({ push }) => push?.[kind] ?? {});
  const declared = tables.find((table) => Object.hasOwn(table, identifier));
  return (declared as Record<string, Entry<Kind>> | undefined)?.[identifier];
};

/** For notifications about features that this version lacks. */
export const tellMissing = () => ShowToastMessage(getText('notInThisVersion'));

/** A tapped message of the last employee, who may sign in again. */
let awaited: { open: () => void; employee: string | null } | undefined;
const getLastEmployee = () => getStore().getState().signUpState.lastEmpId;

/** Opens a screen now, or after signing in. */
export const openSignedIn = (open: () => void) => {
  if (getLoggedInEmpId()) open();
  else awaited = { open, employee: getLastEmployee() };
};

export const openAwaited = () => {
  const message = awaited;
  awaited = undefined;
  const isTheirs = !message?.employee || message.employee === getLastEmployee();
  if (message && isTheirs) navigationReady().then(message.open);
};
