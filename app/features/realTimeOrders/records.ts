import type { Sent } from '@/network/request';

/** What a customer wrote with the rating of an order. */
export type OrderComment = Sent<{
  id: string | number;
  orderId: string | number;
  orderType: string;
  orderDate: string;
  /** Stars, or "NA". */
  csatRating: number | string;
  serviceRating: number | string;
  comment: string;
}>;

/** What went wrong with an order. */
export type Concern = Sent<{
  id: string | number;
  feedbackId: string | number;
  issueCategory: string;
  issue: string;
  orderId: string | number;
  orderDate: string;
  receivedDate: string;
  /** Who takes care of it. */
  assignedTo: string;
  concern: string;
}>;

export type Page<Entry> = Sent<{
  content: Entry[];
  /** From 0 on. */
  number: number;
  totalPages: number;
  totalElements: number;
}>;
