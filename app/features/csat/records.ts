/** An average of stars, or "NA". */
type Stars = number | string;

/** The ratings of an order type, or of a part of the service. */
export interface RatingCard {
  id?: number | string;
  key?: string;
  totalStars?: Stars;
  /** How many there are. */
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

/** What customers tick beside their stars. */
export interface Tags {
  response?: { key?: string; rating?: number }[];
}

/** A record with one field for each category: its name, and the value that stands for it. */
export interface TagCategories {
  response?: Record<string, string>[];
}

export interface DailyTrend {
  response?: { businessDate?: string; rating?: number; lastWeek?: { rating?: number } }[];
}

/**
 * One record tells the weeks, the newest first; the others hold a rating by week, each for the
 * orders that `key` names.
 */
export interface WeeklyTrend {
  response?: {
    key?: string;
    weekRange?: Record<string, string>[];
    [week: string]: unknown;
  }[];
}
