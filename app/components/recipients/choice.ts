import { getText } from '@/core/texts';
import type { Draft } from '@/state/drafts';
import type { CountryTree, RecipientCriteria, RecipientStore, Region, User } from './records';

/** The levels by which recipients are filtered. Each place contains the next one. */
export type Level = 'role' | 'region' | 'circle' | 'cluster' | 'store';

/** The selected keys of a level; null for all. */
export type Keys = string[] | null;
export type Chosen = Record<Level, Keys>;

export interface RecipientChoice {
  chosen: Chosen;
  /** If people were selected by name, only they are recipients. */
  people: User[];
  /** The selection of roles and places was confirmed. */
  isApplied: boolean;
}

/** The draft of a form with recipients. Drafts with more fields fit, too. */
export type RecipientsDraft = Pick<Draft<{ recipients: RecipientChoice }>, keyof Draft<object>>;

const ALL: Chosen = { role: null, region: null, circle: null, cluster: null, store: null };

export const EVERYBODY: RecipientChoice = { chosen: ALL, people: [], isApplied: false };

/** Everything that can be selected. */
export interface Offer {
  roles: string[];
  regions: Region[];
  stores: RecipientStore[];
}

export interface Entry {
  key: string;
  text: string;
  /** Distinguishes entries with the same name. */
  detail?: string;
  /** The place in the server's list, for test identifiers. */
  position?: number;
}

const BETWEEN = '\n';
/** Includes the parents' names, because two regions may have a circle with the same name. */
const keyOf = (...names: (string | undefined)[]) => names.join(BETWEEN);
const isIn = (keys: Keys, key: string) => keys === null || keys.includes(key);

/** Filters the tree by the selected places. Branches without any are removed. */
export const narrow = (
  regions: Region[],
  { region, circle, cluster }: Pick<Chosen, 'region' | 'circle' | 'cluster'>,
): Region[] =>
  regions
    .filter(({ name }) => isIn(region, keyOf(name)))
    .flatMap((one) => {
      if (!circle && !cluster) return [one];
      const circles = (one.circles ?? [])
        .filter(({ name }) => isIn(circle, keyOf(one.name, name)))
        .flatMap((within) => {
          if (!cluster) return [within];
          const clusters = (within.clusters ?? []).filter(({ name }) =>
            isIn(cluster, keyOf(one.name, within.name, name)),
          );
          return clusters.length ? [{ ...within, clusters }] : [];
        });
      const { id, name, type } = one;
      return circles.length ? [{ id, name, type, circles }] : [];
    });

export const getCountryTree = (regions: Region[], chosen: Chosen): CountryTree => ({
  name: getText('india'),
  type: getText('country'),
  ...(regions.length && { regions: narrow(regions, chosen) }),
});

/** The recipients for the server, besides those selected by name. */
export const getCriteria = (
  { chosen }: RecipientChoice,
  { roles, regions }: Pick<Offer, 'roles' | 'regions'>,
): RecipientCriteria => ({
  roles: chosen.role ?? (roles.length ? roles : null),
  countryTree: getCountryTree(regions, chosen),
  storeIds: chosen.store,
});

/** Selected places may have been removed since. Sending would reach nobody, or everybody. */
export const isLost = (
  { chosen, people }: RecipientChoice,
  { regions, stores }: Pick<Offer, 'regions' | 'stores'>,
) => {
  if (people.length) return false;
  const { region, circle, cluster, store } = chosen;
  const hasPlaces = Boolean(region || circle || cluster);
  return (
    (hasPlaces && narrow(regions, chosen).length === 0) ||
    (store !== null && !stores.some(({ storeId = '' }) => store.includes(storeId)))
  );
};

const placesIn = (regions: Region[], level: 'region' | 'circle' | 'cluster'): string[][] =>
  regions.flatMap(({ name: region = '', circles }) =>
    level === 'region'
      ? [[region]]
      : (circles ?? []).flatMap(({ name: circle = '', clusters }) =>
          level === 'circle'
            ? [[region, circle]]
            : (clusters ?? []).map(({ name: cluster = '' }) => [region, circle, cluster]),
        ),
  );

const listEntries = (level: Level, { roles, regions, stores }: Offer, chosen: Chosen): Entry[] => {
  switch (level) {
    case 'role':
      return roles.map((role) => ({ key: role, text: role }));
    case 'store':
      return stores.map(({ storeId = '', address }, index) => ({
        key: storeId,
        text: storeId,
        detail: address ?? '',
        position: index + 1,
      }));
    default: {
      const above = {
        region: level === 'region' ? null : chosen.region,
        circle: level === 'cluster' ? chosen.circle : null,
        cluster: null,
      };
      const places = placesIn(narrow(regions, above), level);
      const counts = new Map<string, number>();
      for (const [name] of places.map((path) => path.slice(-1))) {
        counts.set(name, (counts.get(name) ?? 0) + 1);
      }
      return places.map((path) => {
        const text = path.at(-1) ?? '';
        const isOnlyOne = counts.get(text) === 1;
        return {
          key: keyOf(...path),
          text,
          ...(!isOnlyOne && { detail: path.slice(0, -1).join(', ') }),
        };
      });
    }
  }
};

/** The choices of a level, filtered by the selection in the levels above. */
export const getEntries = (level: Level, offer: Offer, chosen: Chosen): Entry[] => {
  const entries = listEntries(level, offer, chosen).filter(({ text }) => text);
  return [...new Map(entries.map((entry) => [entry.key, entry])).values()];
};

/**
 * Selecting a place resets the levels below it, except for stores: `keepStores` checks those once
 * they are loaded.
 */
export const choose = (held: RecipientChoice, level: Level, keys: Keys): RecipientChoice => ({
  ...held,
  chosen: {
    ...held.chosen,
    ...(level === 'region' && { circle: null, cluster: null }),
    ...(level === 'circle' && { cluster: null }),
    [level]: keys,
  },
});

/**
 * Removes selected stores that lie outside the selected places. If none is left, all stores are
 * selected, but only where people see it: a form would go to more people than they chose.
 */
export const keepStores = (
  held: RecipientChoice,
  stores: RecipientStore[],
  mayReachAll: boolean,
): RecipientChoice => {
  const { store } = held.chosen;
  const inside = store?.filter((key) => stores.some(({ storeId }) => storeId === key));
  if (!inside || inside.length === store?.length) return held;
  if (!inside.length && !(mayReachAll && stores.length)) return held;
  return { ...held, chosen: { ...held.chosen, store: inside.length ? inside : null } };
};

const nameOf = (key: string) => key.split(BETWEEN).at(-1) ?? key;

/** A short text for the selection of a level. */
export const showChosen = ({ chosen }: RecipientChoice, level: Level) => {
  const keys = chosen[level];
  if (!keys) return getText('All');
  if (level === 'role') return keys.join(', ');
  return keys.length > 1 ? getText('multi') : nameOf(keys[0]);
};

export const LEVEL_NAMES: Record<Level, string> = {
  role: getText('role'),
  region: getText('region'),
  circle: getText('circle'),
  cluster: getText('cluster'),
  store: getText('store'),
};

/** The names of the places in routes. */
export const PLACES = {
  region: getText('regions'),
  circle: getText('circles'),
  cluster: getText('clusters'),
};
type Place = keyof typeof PLACES;

export const findPlace = (name?: string): Place =>
  (Object.keys(PLACES) as Place[]).find((place) => PLACES[place] === name) ?? 'cluster';

/** The selected places by name; undefined for all. */
export const showPlaces = ({ chosen, people }: RecipientChoice) =>
  (['region', 'circle', 'cluster', 'store'] as const)
    .filter((level) => chosen[level] && !people.length)
    .map((level) => `${LEVEL_NAMES[level]}: ${chosen[level]?.map(nameOf).join(', ')}`)
    .join('\n');
