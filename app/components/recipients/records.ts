/** The roles that people may address, by the new name of their own role. */
export type RolesHierarchy = Record<string, { role?: string }[]>;

export type Cluster = Partial<{ name: string }>;
export type Circle = Partial<{ name: string; clusters: Cluster[] }>;
export type Region = Partial<{ id: number; name: string; type: string; circles: Circle[] }>;
export type RegionHierarchy = Partial<{ regions: Region[] }>;

/** The part of the country whose stores are meant. */
export interface CountryTree {
  name: string;
  type: string;
  /** Unset while nobody knows them. */
  regions?: Region[];
}

export type RecipientStore = Partial<{ storeId: string; address: string }>;

/** Somebody who may be chosen by name. The staff of a store come with a `recipientId` alone. */
export type User = Partial<{ userId: string; recipientId: string; name: string; role: string }>;

/** Who gets something that isn't sent to people by name. */
export interface RecipientCriteria {
  /** Null: whatever their role. */
  roles: string[] | null;
  countryTree: CountryTree;
  /** Null: all stores of the tree. */
  storeIds: string[] | null;
}
