/** The roles that people can address, by the new name of their own role. */
export type RolesHierarchy = Record<string, { role?: string }[]>;

export type Cluster = Partial<{ name: string }>;
export type Circle = Partial<{ name: string; clusters: Cluster[] }>;
export type Region = Partial<{ id: number; name: string; type: string; circles: Circle[] }>;
export type RegionHierarchy = Partial<{ regions: Region[] }>;

/** A tree of regions, circles and clusters. */
export interface CountryTree {
  name: string;
  type: string;
  /** Unset until loaded. */
  regions?: Region[];
}

export type RecipientStore = Partial<{ storeId: string; address: string }>;

/** A person who can be selected. The staff of a store only have a `recipientId`. */
export type User = Partial<{ userId: string; recipientId: string; name: string; role: string }>;

/** The recipients if no people were selected by name. */
export interface RecipientCriteria {
  /** Null for all roles. */
  roles: string[] | null;
  countryTree: CountryTree;
  /** Null for all stores of the tree. */
  storeIds: string[] | null;
}
