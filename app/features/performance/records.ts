import type { Sent } from '@/network/request';

/** In percent; "NA" if unknown. */
export type Variance = number | string | null;

export type Metric = Sent<{
  label: string;
  value: string | number;
  variance: Variance;
  description: string;
}>;

export type MetricSection = Sent<{
  title: string;
  data: Metric[];
  /** The details of its figures. */
  relatedMatrics: MetricSection[];
}>;

export type Performance = Sent<{ data: Sent<{ storeType: string; items: MetricSection[] }> }>;

/** The value of a store category, or its number of stores. */
export type CategoryCell = Sent<{
  category: string;
  value: string | number;
  storeIds: string[];
}>;

export type CategoryTotal = Sent<{
  totalVal: string | number;
  varianceVal: Variance;
  data: CategoryCell[];
}>;

export type CategorySummary = Sent<{
  storeSummary: CategoryTotal;
  /** Sales by period. */
  salesFilter: Sent<{ title: string; categories: CategoryTotal[] }>[];
}>;

export type ScoreCard = Sent<{
  title: string;
  scoreCardCategoryDetailsList: Sent<{
    title: string;
    data: Sent<{ value: string | number; variance: Variance }>[];
  }>[];
}>;

/** A person who is responsible for stores. */
export type Manager = Sent<{
  id: string | number;
  name: string;
  role: string;
  employeeCode: string;
  storeIds: string[];
  metricsDetails: Sent<{ label: string; variance: Variance }>[];
  /** One entry per period. */
  scoreCardDetails: ScoreCard[];
}>;
