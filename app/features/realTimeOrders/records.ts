import type { Sent } from '@/network/request';

/** A comment that a customer has added to a rating. */
export type OrderComment = Sent<{
  id: string | number;
  orderId: string | number;
  orderType: string;
  orderDate: string;
  /** The rating, or "NA". */
  csatRating: number | string;
  serviceRating: number | string;
  comment: string;
}>;

/** A problem with an order. */
export type Concern = Sent<{
  id: string | number;
  feedbackId: string | number;
  issueCategory: string;
  issue: string;
  orderId: string | number;
  orderDate: string;
  receivedDate: string;
  /** The person who handles it. */
  assignedTo: string;
  concern: string;
}>;

export type Page<Entry> = Sent<{
  content: Entry[];
  /** Starts at 0. */
  number: number;
  totalPages: number;
  totalElements: number;
}>;
