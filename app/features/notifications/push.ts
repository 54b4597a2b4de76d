import { ShowToastMessage } from '@/components/messages/toast';
import { getFeatures } from '@/core/feature';
import { getLoggedInEmpId } from '@/core/session';
import type { AppAction, AppState } from '@/core/store';
import { getText } from '@/core/texts';
import type { NotificationIdentifier } from './labels';
import type { Redirection } from './state';

type By<Value> = Partial<Record<NotificationIdentifier, Value>>;

export type InboxTarget = 'audit_mystery' | 'olo' | 'inventory' | 'rainmode' | 'storebeat';

interface Push {
  /** Opens the screen that notifications of a type are about. */
  byType?: By<() => void>;
  /** For the other notifications: chooses by their title what the home screen is to open. */
  byTitle?: By<() => void>;
  /** Gives up the store that a district manager had picked: `byTitle` may be about any of theirs. */
  showAllStores?: () => void;
  /** Opens the very thing that an entry of the inbox is about. */
  byTarget?: Partial<Record<InboxTarget, (about: Redirection) => void>>;
  /** The figures that a message refreshes without being shown, by its type. */
  silently?: By<{ isBusy: (state: AppState) => boolean; refresh: () => AppAction[] }>;
}

declare module '@/core/feature' {
  interface Feature {
    /** What push messages lead to. */
    push?: Push;
  }
}

type Table = keyof Omit<Push, 'showAllStores'>;
type Entry<Kind extends Table> =
  NonNullable<Push[Kind]> extends Partial<Record<string, infer Value>> ? Value : never;

/** What a feature has declared for a type, title or target; these come from outside and may be anything. */
export const findPush = <Kind extends Table>(kind: Kind, identifier = '') => {
  const tables = getFeatures().map(({ push }) => push?.[kind] ?? {});
  const declared = tables.find((table) => Object.hasOwn(table, identifier));
  return (declared as Record<string, Entry<Kind>> | undefined)?.[identifier];
};

/** In place of opening what belongs to a feature that this version doesn't have. */
export const tellMissing = () => ShowToastMessage(getText('notInThisVersion'));

let awaited: (() => void) | undefined;

/** Opens a screen, or has the home open it once somebody has signed in. */
export const openSignedIn = (open: () => void) => {
  if (getLoggedInEmpId()) open();
  else awaited = open;
};

export const openAwaited = () => {
  const open = awaited;
  awaited = undefined;
  open?.();
};
