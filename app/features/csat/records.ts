/** An average rating, or "NA". */
type Stars = number | string;

/** The ratings of an order type or of a part of the service. */
export interface RatingCard {
  id?: number | string;
  key?: string;
  totalStars?: Stars;
  /** The number of ratings. */
  rating?: number;
}

export interface Ratings {
  overallCardResponse?: { totalstars?: Stars; rating?: number };
  otherCardsResponse?: RatingCard[];
}

export interface RatedRow {
  product?: string;
  storeName?: string;
  orders?: number;
  rating?: Stars;
}

export interface RatedTable {
  tableData?: RatedRow[];
}

export interface ProductGroup {
  filterName?: string;
}

export interface ProductGroups {
  response?: ProductGroup[];
}

/** The tags that customers select with their rating. */
export interface Tags {
  response?: { key?: string; rating?: number }[];
}

/** One field for each category, with its name as the key and its code as the value. */
export interface TagCategories {
  response?: Record<string, string>[];
}

export interface DailyTrend {
  response?: { businessDate?: string; rating?: number; lastWeek?: { rating?: number } }[];
}

/**
 * One entry lists the weeks, newest first. Each other entry has the weekly ratings of the orders
 * named by `key`.
 */
export interface WeeklyTrend {
  response?: {
    key?: string;
    weekRange?: Record<string, string>[];
    [week: string]: unknown;
  }[];
}
