import { getText } from '@/core/texts';
import type { Draft } from '@/state/drafts';
import type { CountryTree, RecipientCriteria, RecipientStore, Region, User } from './records';

/** What recipients are narrowed by. The places stand within each other, the largest first. */
export type Level = 'role' | 'region' | 'circle' | 'cluster' | 'store';

/** The keys of what was chosen of a level; null for all of it. */
export type Keys = string[] | null;
export type Chosen = Record<Level, Keys>;

export interface RecipientChoice {
  chosen: Chosen;
  /** Those who were chosen by name get it, and nobody else. */
  people: User[];
  /** The choice of roles and places is confirmed. */
  isApplied: boolean;
}

/** A form with recipients: they are a field of its draft. By the pick, drafts with more fit, too. */
export type RecipientsDraft = Pick<Draft<{ recipients: RecipientChoice }>, keyof Draft<object>>;

const ALL: Chosen = { role: null, region: null, circle: null, cluster: null, store: null };

export const EVERYBODY: RecipientChoice = { chosen: ALL, people: [], isApplied: false };

/** What recipients can be chosen from. */
export interface Offer {
  roles: string[];
  regions: Region[];
  stores: RecipientStore[];
}

export interface Entry {
  key: string;
  text: string;
  /** What tells it apart from others of its name, or says more. */
  detail?: string;
}

const BETWEEN = '\n';
/** Two regions may have a circle of the same name. */
const keyOf = (...names: (string | undefined)[]) => names.join(BETWEEN);
const isIn = (keys: Keys, key: string) => keys === null || keys.includes(key);

/** The part of the country that was chosen: what holds nothing of it is left out. */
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

/** Who gets it besides those who were chosen by name. */
export const getCriteria = (
  { chosen }: RecipientChoice,
  { roles, regions }: Pick<Offer, 'roles' | 'regions'>,
): RecipientCriteria => ({
  roles: chosen.role ?? (roles.length ? roles : null),
  countryTree: getCountryTree(regions, chosen),
  storeIds: chosen.store,
});

/** Places may have been given up since they were chosen: then nobody would get it. */
export const isLost = ({ chosen, people }: RecipientChoice, regions: Region[]) =>
  !people.length && regions.length > 0 && narrow(regions, chosen).length === 0;

const placesIn = (regions: Region[], level: 'region' | 'circle' | 'cluster'): string[][] =>
  regions.flatMap(({ name: region = '', circles = [] }) =>
    level === 'region'
      ? [[region]]
      : circles.flatMap(({ name: circle = '', clusters = [] }) =>
          level === 'circle'
            ? [[region, circle]]
            : clusters.map(({ name: cluster = '' }) => [region, circle, cluster]),
        ),
  );

const listEntries = (level: Level, { roles, regions, stores }: Offer, chosen: Chosen): Entry[] => {
  switch (level) {
    case 'role':
      return roles.map((role) => ({ key: role, text: role }));
    case 'store':
      return stores.map(({ storeId = '', address }) => ({
        key: storeId,
        text: storeId,
        detail: address,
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

/** What a level has to choose from, within what was chosen of the levels above it. */
export const getEntries = (level: Level, offer: Offer, chosen: Chosen): Entry[] => {
  const entries = listEntries(level, offer, chosen).filter(({ text }) => text);
  return [...new Map(entries.map((entry) => [entry.key, entry])).values()];
};

/** Whoever chooses a place anew chooses anew within it; its stores are known later (`keepStores`). */
export const choose = (held: RecipientChoice, level: Level, keys: Keys): RecipientChoice => ({
  ...held,
  chosen: {
    ...held.chosen,
    ...(level === 'region' && { circle: null, cluster: null }),
    ...(level === 'circle' && { cluster: null }),
    [level]: keys,
  },
});

/** Leaves out chosen stores that lie outside of the places chosen since. */
export const keepStores = (held: RecipientChoice, stores: RecipientStore[]): RecipientChoice => {
  const { store } = held.chosen;
  const inside = store?.filter((key) => stores.some(({ storeId }) => storeId === key));
  if (!inside || inside.length === store?.length) return held;
  return { ...held, chosen: { ...held.chosen, store: inside.length ? inside : null } };
};

const nameOf = (key: string) => key.split(BETWEEN).at(-1) ?? key;

/** What was chosen of a level, in a word or two. */
export const showChosen = ({ chosen }: RecipientChoice, level: Level) => {
  const keys = chosen[level];
  if (!keys) return getText('All');
  if (level === 'role') return keys.join(', ');
  return keys.length > 1 ? 'Multi' : nameOf(keys[0]);
};

export const LEVEL_NAMES: Record<Level, string> = {
  role: 'Role',
  region: 'Region',
  circle: 'Circle',
  cluster: 'Cluster',
  store: 'Store',
};

/** How the routes to the places name them. */
export const PLACES = {
  region: getText('regions'),
  circle: getText('circles'),
  cluster: getText('clusters'),
};
type Place = keyof typeof PLACES;

export const findPlace = (name?: string): Place =>
  (Object.keys(PLACES) as Place[]).find((place) => PLACES[place] === name) ?? 'cluster';

/** The places by their names, for whoever is about to send something there; nothing for all. */
export const showPlaces = ({ chosen, people }: RecipientChoice) =>
  (['region', 'circle', 'cluster', 'store'] as const)
    .filter((level) => chosen[level] && !people.length)
    .map((level) => `${LEVEL_NAMES[level]}: ${chosen[level]?.map(nameOf).join(', ')}`)
    .join('\n');
