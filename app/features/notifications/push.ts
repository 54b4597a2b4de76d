import { type Feature, getFeatures } from '@/core/feature';
import type { AppAction, AppState } from '@/core/store';
import type { NotificationIdentifier } from './labels';

type By<Value> = Partial<Record<NotificationIdentifier, Value>>;

interface Push {
  /** Opens the screen that notifications of a type are about. */
  byType?: By<() => void>;
  /** For the other notifications: chooses by their title what the home screen is to open. */
  byTitle?: By<() => void>;
  /** Gives up the store that a district manager had picked: `byTitle` may be about any of theirs. */
  showAllStores?: () => void;
  /** The figures that a message refreshes without being shown, by its type. */
  silently?: By<{ isBusy: (state: AppState) => boolean; refresh: () => AppAction[] }>;
}

declare module '@/core/feature' {
  interface Feature {
    /** What push messages lead to. */
    push?: Push;
  }
}

/** What a feature has declared for a type or title; these come from outside and may be anything. */
export const findPush = <Kind extends 'byType' | 'byTitle' | 'silently'>(
  kind: Kind,
  identifier = '',
): NonNullable<Push[Kind]>[NotificationIdentifier] => {
  const declares = ({ push }: Feature) => Object.hasOwn(push?.[kind] ?? {}, identifier);
  return getFeatures().find(declares)?.push?.[kind]?.[identifier as NotificationIdentifier];
};
